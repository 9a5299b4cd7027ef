using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Bake;
using Kitchen.Stages.Boiling;
using Kitchen.Stages.Egg;
using Kitchen.Stages.Freeze;
using Kitchen.Stages.Noodles;
using Kitchen.Stages.Pounding;
using Kitchen.Stages.Stirring;
using Kitchen.Stages.Sushi;
using Tests.Cooking;

namespace Tests.Stages;

/// <summary>Children begin before they are asked, and go on without lifting their finger.</summary>
public class EagerHandsTests
{
    private const float Patience = 14; // seconds

    /// <summary>`IsNear`: here the finger comes down, the step that it means hasn't begun yet. `Thing`: it moves about that.</summary>
    private sealed record Step(
        string Dish,
        int Stage,
        Func<bool> IsNear,
        Func<SceneObject> Thing,
        Vector2 Way, // to and fro; y of a circle only if it is one
        bool Circles,
        Func<bool> IsDone
    );

    private static readonly Dictionary<string, Step> steps = new()
    {
        ["the freezer's crank"] = new(
            "MangGuoMuSi",
            6,
            () => First<Freezer>().Object.Get<Animator>()!.State().Name == "close",
            () => First<Freezer>().spinDetector.Object,
            new(80, 80),
            Circles: true,
            () => First<Freezer>().Progress == 1
        ),
        ["the oven's button, while the door falls shut"] = new(
            "quqi",
            4,
            () => Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.OvenShuts)),
            () => First<Oven>().powerButton.Object,
            new(8, 0),
            Circles: false,
            () => First<Oven>().IsRunning
        ),
        ["the press for glass noodles"] = new(
            "dunfentiao",
            1,
            () => Time.Frame > 2,
            () => Scenes.Active.Named("noodles_handle")!,
            new(80, 80),
            Circles: true,
            () => First<NoodlePressSubController>().isAnimationFinished
        ),
        ["the stew"] = new(
            "dunfentiao",
            4,
            () => First<BoilingCondimentPlate>() is { StepCompleted: true },
            () => First<BoilingPot>().Object,
            new(120, 80),
            Circles: true,
            () => First<BoilingPot>().StirProgress == 1
        ),
        ["the egg's whisk"] = new(
            "chaodan",
            2,
            () => First<EggStirSubController>().isBreakEggAnimationFinished,
            () => First<EggStirSubController>().eggInit,
            new(90, 60),
            Circles: true,
            () => First<EggStirSubController>().eggResult is { IsOn: true, Scale.X: 1 }
        ),
        ["the whisk in the filling"] = new(
            "doufu",
            3,
            () => First<StirStageSubMainController>() is { currentStepIndex: 4 },
            () => First<StirStageSubMainController>().container,
            new(120, 80),
            Circles: true,
            () => First<StirStageSubMainController>().currentStepIndex > 5
        ),
        ["a hammer, up and down"] = new(
            "HeiJiaoNiuPai",
            1,
            () => First<BeatBeefMainController>() is { Things.IsOn: true },
            () => First<BeatBeefMainController>().beef,
            new(0, 100),
            Circles: false,
            () => First<BeatBeefMainController>().sum == 6
        ),
        ["a bag of flour"] = new(
            "MangGuoMuSi",
            1,
            () => First<MixerModelAnimationController>() is { draggable: false },
            () => First<MixerModelAnimationController>().Object,
            new(120, 0),
            Circles: false,
            () => First<MixerModelAnimationController>() is null or { hasAnimationStarted: true }
        ),
        ["rice"] = new(
            "shousi",
            4,
            () => Scenes.Active.Named("MiFan(Clone)") is { } rice && rice.Find("IngredientParent") == null,
            () => Scenes.Active.Named("shousilian")!,
            new(200, 0),
            Circles: false,
            () => First<MiFanInputController>().IsSpread
        ),
        ["the mat, to and fro"] = new(
            "shousi",
            4,
            () => First<SuShiRollSubController>().currentStepIndex == 5,
            () => First<SuShiRollSubController>().zhuqian,
            new(150, 180),
            Circles: false,
            () => First<SuShiRollSubController>().zhuqian.Get<Animator>()!.State().Name == "roll"
        ),
        ["three cuts through the roll"] = new(
            "shousi",
            4,
            () => First<CutController>().Object.IsOn,
            () => First<CutController>().Object,
            new(100, 140),
            Circles: false,
            () => First<CutController>().count == 3
        ),
    };

    public static TheoryData<string> Steps => new(steps.Keys);

    [Theory]
    [MemberData(nameof(Steps))]
    public void WhoIsAlreadyAtItIsHeard(string name)
    {
        var step = steps[name];
        using var play = Cook.Enter(step.Dish, step.Stage);
        play.CookUntil(step.IsNear);
        var finger = play.Press(At(0));
        for (float since = Time.Now; !step.IsDone(); )
        {
            Assert.True(Time.Now - since < Patience, "Nothing comes of it.");
            finger.MoveTo(At(Time.Now - since), 0);
        }

        Vector2 At(float time)
        {
            var (sin, cos) = MathF.SinCos(time * MathF.Tau);
            var middle = Scenes.Active.Camera.ToScreen(step.Thing().WorldAt).AsVector2();
            return middle + step.Way * (new Vector2(sin, step.Circles ? cos : sin));
        }
    }

    private static T First<T>()
        where T : class => Scenes.Active.First<T>(withInactive: true)!;
}
