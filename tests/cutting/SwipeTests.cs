using Kitchen.Foundation.Sound;
using Tests.Cooking;

namespace Tests.Cutting;

public class SwipeTests
{
    /// <summary>Along a line of 400 pixels straight down.</summary>
    [Theory]
    [InlineData(0, 400, true)]
    [InlineData(15, 400, true)]
    [InlineData(-15, 400, true)]
    [InlineData(15.1f, 400, false)]
    [InlineData(180, 400, false)]
    [InlineData(0, 500, true)]
    [InlineData(0, 520, false)]
    [InlineData(0, 4, true)]
    [InlineData(0, 0, false)] // a tap leads nowhere
    public void ASwipeFollowsTheLine(float degreesOff, float length, bool follows)
    {
        using var child = new Child(DishesType.chaodan);
        child.Play.Step();
        var (sin, cos) = MathF.SinCos(degreesOff * MathF.PI / 180);
        var from = new Vector2(600, 600);
        Assert.Equal(
            follows,
            child
                .Play.Find<CuttingBoardSubController>()
                .CutLineValidationCheck(new(300, 500), new(300, 100), from, from - length * new Vector2(sin, cos))
        );
    }

    /// <summary>Places are those of the line: 0 is its beginning, 1 its end, and as far to the side.</summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 0.15f, true)]
    [InlineData(0, 0.2f, 0, 0.6f, 0.15f, true)] // small hands
    [InlineData(0, -0.4f, 0, 1.5f, 0.3f, true)] // from above the food far beyond it
    [InlineData(0, -0.4f, 0, 1.5f, 0.02f, true)] // a flick, in one or two frames
    [InlineData(0, -0.1f, 0, 1.1f, 3, true)] // slowly
    [InlineData(0.1f, 0, -0.1f, 1, 0.2f, true)] // a little askew
    [InlineData(-0.4f, 0, 0.4f, 1, 0.2f, false)] // across
    [InlineData(-0.5f, 0.5f, 0.5f, 0.5f, 0.2f, false)]
    [InlineData(0, 1, 0, 0, 0.2f, false)] // backwards
    [InlineData(0, 0.5f, 0, 0.5f, 0.1f, false)] // a tap
    [InlineData(0.6f, 0, 0.6f, 1, 0.2f, false)] // beside it
    public void AFingerCutsWhereTheLineIs(
        float fromAside,
        float fromAlong,
        float toAside,
        float toAlong,
        float seconds,
        bool cuts
    )
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        int first = Carrots();
        child.Play.Swipe(child.At(fromAside, fromAlong), child.At(toAside, toAlong), seconds);
        child.Play.Step(2);
        Assert.Equal(cuts ? first + 1 : first, Carrots());

        child.Play.Wait(0.6f); // whatever it was, the next try counts
        child.Cut();
        child.Play.Step(2);
        Assert.True(Carrots() > first);
    }

    private static int Carrots() => Scenes.Active.All<Juice>().Count;

    /// <summary>Full screen and back while the line is there.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(700, 900)]
    public void TheLineFollowsTheWindow(int width, int height)
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        int first = Carrots();
        Window.Size = new(width, height);
        child.Play.Wait(0.2f);
        child.Cut();
        child.Play.Step(2);
        Assert.Equal(first + 1, Carrots());
    }

    /// <summary>Whatever isn't a cut gets a friendly shake of the food's head.</summary>
    [Theory]
    [InlineData(0, 0.5f, 0, 0.5f)] // a tap on the line
    [InlineData(0.6f, 0.5f, 0.6f, 0.5f)] // one beside it
    [InlineData(0.6f, 0, 0.6f, 1)]
    [InlineData(-0.5f, 0.5f, 0.5f, 0.5f)]
    [InlineData(0, 1, 0, 0)] // backwards
    public void AWrongTouchIsAnswered(float fromAside, float fromAlong, float toAside, float toAlong)
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        child.Play.Wait(0.6f);
        var food = child.Play.Named("CurrentIngredient");
        var before = food.WorldTurn;
        child.Play.Swipe(child.At(fromAside, fromAlong), child.At(toAside, toAlong), 0.1f);
        child.Play.Step(3);
        Assert.NotEqual(before, food.WorldTurn);
        child.Play.Wait(0.6f);
        Assert.Equal(before, food.WorldTurn);
    }

    /// <summary>A slice hops when it is tapped: the rest needn't shake its head as well.</summary>
    [Fact]
    public void WhatAnswersIsEnough()
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        for (int cut = 0; cut < 2; cut++)
        {
            child.Cut();
            child.Play.Wait(1.5f);
        }
        var (food, slice) = (child.Play.Named("CurrentIngredient(Clone)(Clone)"), child.Pieces[0]);
        var (before, lay) = (food.WorldTurn, slice.WorldAt);
        var at = Scenes.Active.Camera.ToScreen(slice.Middle).AsVector2();
        child.Play.Swipe(at, at, 0);
        child.Play.Step(4);
        Assert.NotEqual(lay, slice.WorldAt);
        Assert.Equal(before, food.WorldTurn);
    }

    /// <summary>The child sees it being cut, not only that it has been. Too far askew it closes again.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0.2f, false)]
    public void FoodOpensBehindTheKnife(float aside, bool cuts)
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        var food = child.Play.Named("CurrentIngredient");
        var finger = child.Play.Press(child.At(-aside, 0)).MoveTo(child.At(0, 0.3f), 0.1f);
        float first = Gap();
        finger.MoveTo(child.At(aside, 0.6f), 0.1f);
        Assert.True(first > 0 && Gap() > 2 * first);
        Assert.False(food.Get<Renderer>()!.IsOn);

        finger.Release();
        child.Play.Step(2);
        Assert.Empty(child.Play.Named("Opening").Children);
        Assert.Equal(cuts ? null : food, food.Alive());
        Assert.All(Scenes.Active.All<Juice>(), piece => Assert.True(piece.Object.Get<Renderer>()!.IsOn));

        float Gap() =>
            child.Play.Named("Opening").Children is [var loose, var rest]
                ? Vector3.Distance(loose.WorldAt, rest.WorldAt)
                : 0;
    }

    /// <summary>Also in ribs, which consist of slices already.</summary>
    [Theory]
    [InlineData("chaodan")]
    [InlineData("TangCuPaiGu")]
    public void TheKnifeIsHeardInTheFood(string dish)
    {
        using var play = Cook.Enter(dish, 1);
        play.Until(() => Scenes.Active.First<CutStrip>() != null);
        play.Wait(0.5f);
        var strip = Scenes.Active.First<CutStrip>()!.Object.Get<Element>()!;
        play.Press(strip.ToScreen(new(0, strip.Area.Size.Y / 2))).MoveTo(strip.ToScreen(Vector2.Zero), 0.2f);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.KnifeSaws));
    }

    /// <summary>Garlic is chopped by taps: a finger that saws on cuts once.</summary>
    [Fact]
    public void WhoSawsIsToldToTap()
    {
        using var play = Cook.Enter("SuanNiBaiRou", 1);
        play.CookUntil(() => Scenes.Active.First<CuttingBoardKnifeModelController>() != null);
        play.Wait(1);
        var finger = play.Press(Window.Size / 2);
        for (int i = 0; i < 6; i++)
            finger.MoveTo(Window.Size * new Vector2(0.5f, i % 2 == 0 ? 0.4f : 0.6f));
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name.EndsWith(Lines.TapTap));
    }

    /// <summary>To and fro without lifting, over so much of the line: each stroke down cuts.</summary>
    [Theory]
    [InlineData(-0.2f, 1.2f, 0.15f)]
    [InlineData(0.1f, 0.9f, 0.3f)]
    [InlineData(0.4f, 0.6f, 0.1f)]
    [InlineData(0.9f, 0.2f, 0.2f)] // begun upwards
    public void ASawNeedsNotLeaveTheFood(float from, float to, float seconds)
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        var finger = child.Play.Press(child.At(0, from));
        for (int stroke = 0; stroke < 4; stroke++)
            foreach (float end in new[] { to, from })
                finger.MoveTo(child.At(0, end), seconds).MoveTo(child.At(0, end), 0.1f); // the next line is a little farther on
        finger.Release();
        Assert.Equal(3, child.Pieces.Count); // the first stroke took off the leaves
    }

    /// <summary>One hand holds the board.</summary>
    [Theory]
    [InlineData(0, 0.5f, 0.5f, 0.2f)]
    [InlineData(-0.8f, 1.2f, 0.5f, 0.2f)]
    [InlineData(-0.8f, 1.2f, 0.05f, 0.6f)] // both come at once
    public void TheOtherHandCuts(float aside, float along, float alone, float seconds)
    {
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        int first = Carrots();
        var thumb = child.Play.Press(child.At(aside, along)).Rest(alone);
        child.Cut(seconds);
        child.Play.Wait(0.5f);
        Assert.Equal(first + 1, Carrots());
        child.Cut(0.2f);
        thumb.Release();
        child.Play.Step(2);
        Assert.Equal(first + 2, Carrots());
    }

    /// <summary>Side by side, one of them perhaps a few frames later: the one on the line has the knife.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 1)]
    [InlineData(2, 0)]
    public void OfTwoFingersTheOneOnTheLineCuts(int onLine, int beside)
    {
        const int Frames = 16;
        using var child = new Child(DishesType.ChaoFan);
        child.WaitForLine();
        int first = Carrots();
        var way = child.At(0, 1) - child.At(0, 0);
        (int Comes, Vector2 From)[] fingers = [(onLine, child.At(0, 0)), (beside, child.At(0.25f, 0))];
        for (int frame = 0; frame < Frames + 4; frame++, child.Play.Step())
        for (int finger = 0; finger < fingers.Length; finger++)
        {
            var (comes, from) = fingers[finger];
            if (frame == comes)
                child.Play.Game.Hand.Press(finger + 1, from);
            else if (frame > comes)
                child.Play.Game.Hand.Move(finger + 1, from + way * (frame - comes) / Frames);
        }
        Assert.Equal(first + 1, Carrots());
    }

    /// <summary>Or its next slice would be askew.</summary>
    [Fact]
    public void HalfATomatoRollsOverAndStandsUprightBelowTheKnife()
    {
        using var child = new Child(DishesType.chaodan);
        child.WaitForLine();
        child.Play.Wait(0.6f);
        var upright = child.Play.Named("CurrentIngredient").WorldTurn;
        child.Cut();
        child.Play.Wait(1.2f);
        var half = Assert.Single(Scenes.Active.All<Juice>()).Object;
        Assert.NotEqual(upright, half.WorldTurn);
        child.Play.Press(child.At(0, 0.1f)).MoveTo(child.At(0, 0.3f), 0.1f);
        Assert.Equal(upright, half.WorldTurn);
    }
}
