using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Noodles;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Noodles;

/// <summary>The press with wide noodles. Places count from `origin_noodles`.</summary>
internal static class PressTemplate
{
    public const string Path = "Kitchen/NoodlePressStage/SubController";

    private const float PressTime = 4.5f; // seconds of cranking
    private const float LastPart = 0.2f; // of it the noodles slide down and curl up
    private const int Strands = 10;
    private const float HandRadius = 78; // units of the screen
    private const float HandHeight = 0.78f;

    // a finger may take hold anywhere around the crank
    private static readonly Vector3 reach = new(0.42f, 0.01f, 0.42f);

    public static readonly string[] Moving =
    [
        "noodles_handle",
        "noodles_dough",
        "noodles_roller_0",
        "noodles_roller_1",
        "noodles_out",
    ];

    public static SceneObject Create()
    {
        var station = Art.Place("stations/noodles");
        var origin = station["origin_noodles"].At;
        var stage = new SceneObject("SubController");
        var things = stage.Add("GeneralParent");

        var machine = things.Add("press", -origin);
        foreach (string part in Moving)
            machine.Add(station[part]);
        var pile = machine.Add("pile", station["noodles_pile"].At);
        var press = new PressActs(machine, pile, NoodleKind.Wide, Strands);
        machine.Add(new Animator { States = Acts(press) });
        machine.Add(new SoundSource { Key = Sfx.NoodlePress, Loop = true });

        var crank = machine["noodles_handle"];
        var input = things.Add("InputCanvas", crank.At - origin);
        var hand = input.Add(
            Prompt.Create(Glove.Circle(crank, HandRadius, height: HandHeight), Lines.TurnItRoundAndRound, speaks: false)
        );
        var detector = input.Add("detector");
        detector.Add(BoxCollider.Zone(reach));
        detector.Add(new SpinInputDetector { spinDirection = SpinDirection.both, rotationLimitation = float.MaxValue });
        var sub = stage.Add(
            new NoodlePressSubController
            {
                uiTemplate = Screen,
                modelController = machine.Add(new NoodlePressModelController()),
                inputDetector = input,
                Hand = hand,
            }
        );
        machine.Add(new Humming { Press = sub });
        input.Add(new NoodlePressSpinInputReceiver { mainController = sub, Crank = crank });
        return stage;
    }

    /// <summary>Nothing lies over this stage's picture but the hand.</summary>
    private static SceneObject Screen()
    {
        var screen = new SceneObject("NoodlePressScreen");
        screen.Add(new Canvas());
        screen.Add(new NoodlePressStageUIMainController());
        return screen;
    }

    private static AnimatorStates Acts(PressActs press) =>
        new AnimatorStates()
            .Add(new("rest", null) { Entered = () => press.Press(0) })
            .Add(
                new Clip("press", PressTime, (_, time) => Press(press, time / PressTime)).At(
                    PressTime,
                    nameof(NoodlePressModelController.OnAnimationFinished)
                )
            )
            .Go(null, "rest", trigger: "Reset")
            .Go(null, "press", trigger: "StartDefaultAnimation");

    private static void Press(PressActs press, float part)
    {
        if (part < 1 - LastPart)
            press.Press(part / (1 - LastPart));
        else
            press.Finish((part - 1 + LastPart) / LastPart);
    }

    /// <summary>The press is heard while it works.</summary>
    private sealed class Humming : Component
    {
        public required NoodlePressSubController Press { get; init; }

        private SoundSource sound = null!;

        protected override void Created() => sound = Object.Get<SoundSource>()!;

        protected override void Update() => sound.PlayWhile(Press.isAnimationPlaying);
    }
}
