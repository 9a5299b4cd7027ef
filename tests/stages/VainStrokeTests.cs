using Kitchen.Foundation.Sound;
using Kitchen.Stages.Boiling;
using Kitchen.Stages.Freeze;
using Kitchen.Stages.Sushi;
using Kitchen.Stages.Wrap;
using Tests.Cooking;

namespace Tests.Stages;

/// <summary>Where only one way counts, the other one is answered: a child that hears nothing thinks that the game is broken.</summary>
public class VainStrokeTests
{
    /// <summary>`Right`: the way that counts, in pixels. The opposite one doesn't.</summary>
    private sealed record Step(string Dish, int Stage, Func<SceneObject?> Thing, Vector2 Right);

    private static readonly Dictionary<string, Step> steps = new()
    {
        ["the wrapper's first fold"] = new(
            "chunjuan",
            4,
            () =>
                WrapSpringRollSubController.instance is { } wrap && wrap.Reminder.Voice == Lines.FoldItOver
                    ? wrap.mianTuanJoint
                    : null,
            new(200, 0)
        ),
        ["the bamboo mat"] = new(
            "shousi",
            4,
            () =>
                First<SuShiRollSubController>() is { } sushi && sushi.RollInput.IsOn
                    ? sushi.zhuqian.Find("shousilian")
                    : null,
            new(150, 100)
        ),
        ["the roll"] = new(
            "shousi",
            4,
            () => First<CutController>() is { Object.IsActive: true } cut ? cut.Object : null,
            new(-100, -140)
        ),
        ["the net"] = new(
            "yidalimian",
            2,
            () =>
                First<BoilingNet>() is { StirComplete: true } net && net.stirCollider.Object.IsActive
                    ? net.Object
                    : null,
            new(0, 150)
        ),
        ["the freezer's tray"] = new(
            "MangGuoMuSi",
            6,
            () => First<FreezerPlate>() is { tour.IsOn: true } tray ? tray.Object : null,
            new(0, 150)
        ),
        ["the cake's ring"] = new(
            "MangGuoMuSi",
            6,
            () => First<MangGuoMuSiProcessPost>() is { tour.IsOn: true } ring ? ring.Object : null,
            new(0, 150)
        ),
    };

    public static TheoryData<string> Steps => new(steps.Keys);

    [Theory]
    [MemberData(nameof(Steps))]
    public void OnlyTheWrongWayIsAnswered(string name)
    {
        var step = steps[name];
        using var play = Cook.Enter(step.Dish, step.Stage);
        play.CookUntil(() => step.Thing() != null);
        play.Wait(1); // the camera comes closer
        foreach (int way in new[] { -1, 1 })
        {
            var middle = Scenes.Active.Camera.ToScreen(step.Thing()!.WorldAt).AsVector2();
            play.Swipe(middle - way * step.Right / 2, middle + way * step.Right / 2);
            play.Step(3);
            Assert.Equal(way < 0, Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble)));
            play.Wait(1);
        }
    }

    /// <summary>Who only taps where more is asked for hears that, too.</summary>
    [Theory]
    [InlineData("chunjuan", 5, "LowerUI", "fryer_basket")]
    [InlineData("chunjuan", 5, "ShakeUI", "fryer_basket")]
    [InlineData("shousi", 4, "InputDetector", "Result")]
    [InlineData("dunfentiao", 1, "InputCanvas", "noodles_handle")]
    public void ATapIsAnswered(string dish, int stage, string area, string thing)
    {
        using var play = Cook.Enter(dish, stage);
        play.CookUntil(() => Scenes.Active.Named(area) is { IsActive: true });
        play.Wait(1);
        play.Press(Scenes.Active.Camera.ToScreen(Scenes.Active.Named(thing)!.WorldAt).AsVector2()).Release();
        play.Step(3);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));
    }

    private static T? First<T>()
        where T : class => Scenes.Active.First<T>(withInactive: true);
}
