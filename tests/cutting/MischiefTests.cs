using Tests.Cooking;

namespace Tests.Cutting;

public class MischiefTests
{
    /// <summary>Swipes anywhere, taps, a second finger, half a cut, a window that changes: nothing gets stuck, nothing gets lost.</summary>
    [Theory]
    [InlineData(DishesType.chaodan, 1)]
    [InlineData(DishesType.ChaoFan, 2)]
    [InlineData(DishesType.BeiJingKaoYa, 3)]
    public void WhateverAChildHasDoneItCanGoOn(DishesType dish, int seed)
    {
        using var child = new Child(dish);
        var chance = new Random(seed);
        for (int i = 0; child.Completed == 0; i++)
        {
            Assert.True(i < 600, "It never ends.");
            for (int k = chance.Next(3); k > 0; k--)
                BeNaughty(child, chance);
            child.DoNext();
        }
    }

    /// <summary>The same for all that isn't cut along a line: afterwards the hand leads on.</summary>
    [Theory]
    [InlineData("HuangGuaDing", DishesType.YaoGuoXiaRen)]
    [InlineData("XiaPlate", DishesType.YaoGuoXiaRen)]
    [InlineData("YouYu", DishesType.shaokao)]
    [InlineData("BaiCai", DishesType.chunjuan)]
    [InlineData("HuLuoBoSi", DishesType.chunjuan)]
    [InlineData("NaiLao", DishesType.YuMiPian)]
    [InlineData("BaiRou", DishesType.SuanNiBaiRou, 1)]
    [InlineData("KaoYa", DishesType.BeiJingKaoYa, 1)]
    public void AfterWildHandsTheHandLeadsOn(string food, DishesType dish, int earlierVisits = 0)
    {
        using var child = Child.With(food, dish, earlierVisits);
        var chance = new Random(food.Length);
        child.Play.Wait(2);
        for (int i = 0; i < 25; i++)
            BeNaughty(child, chance);
        child.FollowTheHand();
    }

    /// <summary>A quick child still reaches for the food as the last of it falls into the bowl.</summary>
    [Fact]
    public void WhoHasFilledTheBowlIsNotScolded()
    {
        using var play = Cook.Enter("SuanNiBaiRou", 1);
        play.FrameTime = 1 / 30f;
        using var heard = play.Game.Mixer.Record(isMixed: false);
        play.CookUntil(() => heard.Sounds.Any(one => one.Name == Sounds.BareKey(Sfx.Yippee)));
        Assert.DoesNotContain(heard.Sounds, one => one.Name == Sounds.BareKey(Sfx.Wobble));
    }

    private static void BeNaughty(Child child, Random chance)
    {
        var finger = child.Play.Press(Anywhere());
        switch (chance.Next(6))
        {
            case 0:
                finger.MoveTo(Anywhere(), 0.1f).MoveTo(Anywhere(), 0.1f);
                break;
            case 1:
                child.Play.Swipe(Anywhere(), Anywhere(), 0.1f); // with another finger
                break;
            case 2:
                finger.Rest(0.3f);
                break;
            case 3:
                finger.MoveTo(Anywhere(), 0.1f);
                Window.Size = chance.Next(2) == 0 ? new(1280, 720) : new(1000, 800);
                finger.MoveTo(Anywhere(), 0.1f);
                break;
            case 4:
                child.Play.Game.Hand.LoseFocus();
                break;
        }
        finger.Release();
        child.Play.Wait(0.4f); // until what has hopped lies still again

        Vector2 Anywhere() => new Vector2(chance.NextSingle(), chance.NextSingle()) * Window.Size;
    }
}
