using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Bake;
using Kitchen.Stages.Bake.Dishes;
using Kitchen.Stages.Boiling;
using Kitchen.Stages.BowlFilling;
using Kitchen.Stages.Cookies;
using Kitchen.Stages.Freeze;
using Kitchen.Stages.Mould;
using Kitchen.Stages.Shape;
using Kitchen.Stages.Sushi;
using Kitchen.Stages.Wrap;
using Tests.Cooking;

namespace Tests.Stages;

/// <summary>Where only one way counts, the other one is answered: a child that hears nothing thinks that the game is broken.</summary>
public class StrokesInVainTests
{
    /// <summary>`Place`: the stroke's middle in the picture, as soon as the child is asked for it. `Right`: the way that counts.</summary>
    private sealed record Step(string Dish, int Stage, Func<Vector2?> Place, Vector2 Right)
    {
        public Vector2 Wrong { get; init; } = -Right;
        public Vector2 Aside { get; init; } // there it goes the wrong way
    }

    private static readonly Dictionary<string, Step> steps = new()
    {
        ["the wrapper's first fold"] = new(
            "chunjuan",
            4,
            () =>
                On(
                    WrapSpringRollSubController.instance is { Reminder.Voice: Lines.FoldItOver } wrap
                        ? wrap.mianTuanJoint
                        : null
                ),
            new(200, 0)
        ),
        ["the bamboo mat"] = new(
            "shousi",
            4,
            () =>
                On(
                    First<SuShiRollSubController>() is { RollInput.IsOn: true } sushi
                        ? sushi.zhuqian["shousilian"]
                        : null
                ),
            new(150, 100)
        ),
        ["the roll"] = new(
            "shousi",
            4,
            () => On(First<CutController>() is { Object.IsActive: true } cut ? cut.Object : null),
            new(-100, -140)
        ),
        ["the net"] = new(
            "yidalimian",
            2,
            () =>
                On(
                    First<BoilingNet>() is { StirComplete: true, stirCollider.Object.IsActive: true } net
                        ? net.Object
                        : null
                ),
            new(0, 150)
        ),
        ["the freezer's tray"] = new(
            "MangGuoMuSi",
            6,
            () => On(First<FreezerPlate>() is { tour.IsOn: true } tray ? tray.Object : null),
            new(0, 150)
        ),
        ["the cake's ring"] = new(
            "MangGuoMuSi",
            6,
            () => On(First<MangGuoMuSiProcessPost>() is { tour.IsOn: true } ring ? ring.Object : null),
            new(0, 150)
        ),
        ["the sandwich's cut"] = new(
            "SanMingZhi",
            4,
            () => InTheMiddle(First<CutSanMingZhi>() is { Object.IsActive: true }),
            new(300, 0)
        ),
        ["the dressing, tapped"] = new(
            "SanMingZhi",
            4,
            () => InTheMiddle(First<PutShaLaController>() is { IsOperating: true }),
            new(0, 200)
        )
        {
            Wrong = default,
        },
        ["the pancake's first fold"] = new(
            "BeiJingKaoYa",
            5,
            () => InTheMiddle(First<DoughBeiJingKaoYa>() is { Folder.Asked: 0 }),
            new(300, 0)
        ),
        ["the slice of pork"] = new(
            "SuanNiBaiRou",
            5,
            () => InTheMiddle(First<DoughMeatRoller>() is { IsWaiting: true }),
            new(-300, 0)
        ),
        ["the bowl of batter"] = new(
            "TianTianQuan",
            2,
            () => On(First<TianTianQuanMoldFilling>()?.fillingBowl),
            new(-150, -150)
        ),
        ["the cut through the coconut dough"] = new(
            "yerongqiu",
            2,
            () =>
                On(
                    First<LongDoughChopping>() is { IsOperating: true, guideLine.Object.IsOn: true } roll
                        ? roll.guideLine.Object
                        : null
                ),
            new(0, -200)
        )
        {
            Wrong = new(0, -200),
            Aside = new(170, 0),
        },
        ["the bowl of cookie dough"] = new(
            "quqi",
            3,
            () => On(First<DragCondiment6>() is { isDragOver: false } bowl ? bowl.Object : null),
            new(300, 0)
        )
        {
            Wrong = new(0, -200),
        },
        ["the bowl of cookie dough, tapped"] = new(
            "quqi",
            3,
            () => On(First<DragCondiment6>() is { isDragOver: false } bowl ? bowl.Object : null),
            new(300, 0)
        )
        {
            Wrong = default,
        },
        ["the piping bag"] = new(
            "quqi",
            3,
            () => On(First<ClickBiaoHuaqi>()?.Object) + new Vector2(0, 100), // it hangs from there
            new(0, -170)
        )
        {
            Wrong = new(200, 0),
        },
        ["the tin, pulled to its batter"] = new(
            "MangGuoMuSi",
            2,
            () =>
                First<MangGuoMuSiPreBake>() is { Hand.IsOn: true } cake
                    ? (On(cake.bowl.Object) + On(cake.Tin)) / 2
                    : null,
            new(-300, 0)
        ),
        ["the freezer's crank, tapped"] = new(
            "MangGuoMuSi",
            6,
            () => On(First<Freezer>() is { spinDetector.IsOn: true } freezer ? freezer.spinDetector.Object : null),
            new(200, 0)
        )
        {
            Wrong = default,
        },
        ["the oven's door"] = new("quqi", 4, () => InTheMiddle(First<Oven>() is { IsOperating: true }), new(0, 200)),
        ["the oven's door, tapped"] = new(
            "quqi",
            4,
            () => InTheMiddle(First<Oven>() is { IsOperating: true }),
            new(0, 200)
        )
        {
            Wrong = default,
        },
        ["the oven, beside its button"] = new(
            "quqi",
            4,
            () => InTheMiddle(First<Oven>() is { powerButton.IsWaiting: true }),
            new(0, -200)
        )
        {
            Wrong = default,
        },
    };

    public static TheoryData<string> Steps => new(steps.Keys);

    [Theory]
    [MemberData(nameof(Steps))]
    public void OnlyTheWrongWayIsAnswered(string name)
    {
        var step = steps[name];
        using var play = Cook.Enter(step.Dish, step.Stage);
        play.CookUntil(() => step.Place() != null);
        play.Wait(1); // the camera comes closer
        Assert.True(IsAnswered(step.Wrong, step.Aside));
        Assert.False(IsAnswered(step.Right, default));

        bool IsAnswered(Vector2 way, Vector2 aside)
        {
            var middle = step.Place()!.Value + aside;
            play.Swipe(middle - way / 2, middle + way / 2);
            bool isHeard = HearsAnswer(play);
            play.Wait(1);
            return isHeard;
        }
    }

    /// <summary>
    /// Filling is to be carried to the wrapper. Tapping that, pulling it to the bowl or pulling at an empty tray answers, too;
    /// playing on the table doesn't.
    /// </summary>
    [Theory]
    [InlineData("mianTuan", null, true)]
    [InlineData("mianTuan", "rouJiang", true)]
    [InlineData("result", "mianTuan", true)]
    [InlineData("result", null, false)]
    public void AnEmptyHandIsShownWhatToCarry(string from, string? to, bool isAnswered)
    {
        using var play = Cook.Enter("chunjuan", 4);
        play.CookUntil(() => WrapSpringRollSubController.instance is { rouJiangController.IsOn: true });
        play.Wait(1);
        var finger = play.Press(At(from));
        if (to != null)
            finger.MoveTo(At(to));
        finger.Release();
        Assert.Equal(isAnswered, HearsAnswer(play));

        Vector2 At(string thing) => On(play.Named(thing))!.Value;
    }

    private static bool HearsAnswer(Playthrough play)
    {
        bool isHeard = false;
        for (int i = 0; i < 6; i++)
        {
            play.Step();
            isHeard |= Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));
        }
        return isHeard;
    }

    /// <summary>Who only taps where more is asked for hears that, too.</summary>
    [Theory]
    [InlineData("chunjuan", 5, "DragUI", "herbs_decor")] // it only stands about, below what feels the finger
    [InlineData("chunjuan", 5, "LowerUI", "fryer_basket")]
    [InlineData("chunjuan", 5, "ShakeUI", "fryer_basket")]
    [InlineData("shousi", 4, "InputDetector", "Result")]
    [InlineData("dunfentiao", 1, "InputCanvas", "noodles_handle")]
    [InlineData("dunfentiao", 4, "surface", "boiling pot")]
    [InlineData("yidalimian", 1, "noodles_handle", "noodles_handle")]
    [InlineData("shaokao", 2, "ToothpickModel(Clone)", "mushroom")]
    [InlineData("shaokao", 3, "smoke small", "2")]
    [InlineData("shaokao", 3, "glitter(Clone)", "brush(Clone)")]
    public void ATapIsAnswered(string dish, int stage, string area, string thing)
    {
        using var play = Cook.Enter(dish, stage);
        play.CookUntil(() => Scenes.Active.Named(area) is { IsActive: true });
        play.Wait(1);
        play.Press(Scenes.Active.Camera.ToScreen(Scenes.Active.Named(thing)!.WorldAt).AsVector2()).Release();
        play.Step(3);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));
    }

    /// <summary>It is back on its place, and one hears that nothing has come of it.</summary>
    [Theory]
    [InlineData("doufu", 2, Lines.MeatInTheMixer)]
    [InlineData("quqi", 1, Lines.SugarInTheMixer)]
    [InlineData("yerongqiu", 1, Lines.PourInTheMilk)]
    [InlineData("doufu", 3, Lines.AddTheSpringOnion)]
    [InlineData("doufu", 3, Lines.ALittleSoySauce)]
    [InlineData("TianTianQuan", 1, Lines.EggInTheBowl)]
    [InlineData("SuanNiBaiRou", 4, Lines.PutInTheGarlic)]
    [InlineData("HeiJiaoNiuPai", 2, Lines.PourInTheOil)]
    [InlineData("HeiJiaoNiuPai", 3, Lines.TurnTheButter)]
    [InlineData("chaodan", 3, Lines.PutInTheTomatoes)]
    [InlineData("chaodan", 3, Lines.ALittleSalt)]
    public void WhatIsOnlyTappedIsHeard(string dish, int stage, string line)
    {
        using var play = Cook.Enter(dish, stage);
        Gesture? asked = null;
        play.CookUntil(() => (asked = Asked()) != null);
        play.Wait(1.5f);
        for (int i = 0; i < 2; i++)
        {
            asked = Asked() ?? asked!; // some hands rest after a touch
            play.Press(asked.Way(0)).Release();
            play.Step(3);
            Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));
            play.Wait(1.5f);
        }

        Gesture? Asked() =>
            Scenes
                .Active.All<SpokenReminder>()
                .Find(one => one.Voice == line)
                ?.Object.GetBelow<Gesture>(withInactive: true);
    }

    private static Vector2? On(SceneObject? thing) =>
        thing == null ? null : Scenes.Active.Camera.ToScreen(thing.WorldAt).AsVector2();

    private static Vector2? InTheMiddle(bool isAsked) => isAsked ? Window.Size / 2 : null;

    private static T? First<T>()
        where T : class => Scenes.Active.First<T>(withInactive: true);
}
