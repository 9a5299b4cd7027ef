using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Noodles;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Noodles;

/// <summary>Brings the station's press to life, for a child that turns the crank itself.</summary>
internal static class NoodlesTemplate
{
    private const float PressTime = 4; // seconds of turning
    private const int Strands = 11;

    private const float Nest = 0.16f; // for a finger
    private const float Lift = 0.13f; // they are carried so high above the worktop, over the rim of their plate

    public static SceneObject Place(SceneObject station)
    {
        var stage = station.Add("noodles stage");
        foreach (string part in PressTemplate.Moving)
            stage.Add(station[part]); // they leave with the stage
        var noodles = stage.Add("noodles_pile_touch", station["noodles_pile"].At);
        var press = new PressActs(stage, noodles, NoodleKind.Spaghetti, Strands);
        var crank = new HandCrank(stage["noodles_handle"])
        {
            Arm = 0.096f,
            Grip = 0.25f,
            HandRadius = 78,
            HandHeight = 0.78f,
        };
        stage.Add(new Animator { States = Acts(press) });

        var plate = stage.Add("plate", station["noodles_plate"].At);
        var dish = plate.Add(Art.Place("plates/plate_coral"));
        var floor = plate.Add("floor", new(0, 0.02f, 0));
        dish.Pose = Pose.None with { Scale = new(1.05f) };
        var region = plate.Add(new BallCollider { Radius = Nest, IsZone = true });

        noodles.Add(new BallCollider { Radius = Nest, IsZone = true });
        noodles.Add(new Wobble { Answer = () => TakeUnlessDragged(noodles) });
        var counter = stage.Add("counter", noodles.At);
        var drag = noodles.Add(
            new CompleteNoodleDrag
            {
                dragArea = counter.Add(BoxCollider.Zone(new(1.4f, 0.01f, 0.6f))),
                targetRegion = region,
            }
        );
        var carry = stage.Add(
            Prompt.Later(Glove.Carry(noodles, plate.WorldAt, new(0, Lift, 0)), Lines.NoodlesOnThePlate)
        );
        stage.Add(
            new NoodlePressingStageController
            {
                anim = stage.Get<Animator>()!,
                dragPlane = stage.Add("plane", noodles.At + new Vector3(0, Lift, 0)),
                spiner = crank.Detect(),
                completeDish = floor.Parent!,
                noodlePieces = press.Strands,
                spinTime = PressTime,
                completeNoodles = drag,
                tour = crank.Hint(stage),
                sfx = stage.Add(new SoundSource { Key = Sfx.NoodlePress }),
                CarryHint = carry,
            }
        );
        return stage;
    }

    /// <summary>A drag has its own sound.</summary>
    private static void TakeUnlessDragged(SceneObject noodles)
    {
        if (!noodles.Get<CompleteNoodleDrag>()!.CanDrag)
            Sounds.Take();
    }

    private static AnimatorStates Acts(PressActs press) =>
        new AnimatorStates()
            .Still("rest")
            .Add(
                new(NoodlePressingStageController.Running, new("press", 1, (_, part) => press.Press(part)))
                {
                    Speed = 0,
                }
            )
            .Add(NoodlePressingStageController.Finish, PressActs.FinishTime, press.Finish);
}
