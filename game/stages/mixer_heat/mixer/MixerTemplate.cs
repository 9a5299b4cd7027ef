using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>The machine with everything that a child does there. Its frame looks as the child does: x to the right, z away.</summary>
internal static class MixerTemplate
{
    public const string Path = Folder + "SubController";

    private const string Folder = "Kitchen/MixerStage/";
    private const float SlideTime = 0.5f;
    private const float DropHeight = 0.38f; // above the jar's bottom
    private const float Rim = 0.18f;
    private const float GlowSize = 0.17f;
    private const float GlowHeight = 0.008f;

    /// <summary>The jar's inside: radius and height.</summary>
    private static readonly Vector2[] glass = [new(0.12f, 0), new(0.14f, 0.03f), new(0.164f, 0.12f), new(0.172f, Rim)];
    private static readonly Vector2 sky = new(0.1f, 0.9f);
    private static readonly Quaternion child = World.Turn(new(0, 240, 0)); // so the camera looks
    private static readonly Vector3 onPlate = new(0, 0, 0.09f);
    private static readonly Colour ready = Colour.Hex(0xFFF2A8),
        running = Colour.Hex(0xFFFFFF);

    public static void Register()
    {
        StageProcedure.Register(MixerSubControllerV2.Procedure);
        Templates.Add(Path, Create);
        MixerFoods.Register(Folder);
        MixerResults.Register(Folder);
    }

    private static SceneObject Create()
    {
        var station = Art.Place("stations/mixer");
        var corner = station["origin_mixer"].At + MixerMainController.Corner;
        var stage = new SceneObject("SubController");
        var things = stage.Add(new SceneObject("GeneralParent"));
        var (machine, plateModel) = (station["mixer"], station["mixer_plate"]);
        var (here, away) = (plateModel.At, station["mixer_plate_away"].At);
        var foot = machine.At;
        things.Add(machine).At -= corner;

        var frame = things.Add(new SceneObject("frame") { At = machine.At, Turn = child });
        var bottom = machine["mixer_food"].At;
        var inside = frame.Add(new SceneObject("inside") { At = bottom });
        inside.Add(VesselWalls.Round(glass, sky));
        var jar = inside.Add(new SceneObject("jar"));
        var opening = inside.Add(new SceneObject("opening") { At = new(0, Rim, 0) });

        var plate = frame.Add(new SceneObject("plate"));
        plate.Add(plateModel).Pose = Pose.None with { At = onPlate };
        plate.Add(
            new QPVMTweenPosition
            {
                fromValue = Within(away - foot) - onPlate,
                toValue = Within(here - foot) - onPlate,
                duration = SlideTime,
            }
        );

        var model = Machine(machine);
        machine.Add(
            new Motor
            {
                Mixer = model,
                Heads = [model.cutHead, model.stirHead],
                Content = jar,
            }
        );
        stage.Add(
            new MixerSubControllerV2
            {
                ingredientDroppingCollider = jar.Add(
                    new BallCollider
                    {
                        Middle = new(0, Rim, 0),
                        Radius = 0.23f,
                        IsZone = true,
                    }
                ),
                condimentDroppingCollider = opening.Add(new BallCollider { Radius = 0.23f, IsZone = true }),
                ingredientDroppingPosition = inside.Add(new SceneObject("drop") { At = new(0, DropHeight, 0) }),
                ingredientPlateTransform = plate,
                resultParentTransform = inside.Add(new SceneObject("results")),
                mixerModelController = model,
            }
        );
        return stage;
    }

    private static Vector3 Within(Vector3 way) => Vector3.Transform(way, Quaternion.Conjugate(child));

    private static MixerModelControllerV2 Machine(SceneObject machine)
    {
        machine["mixer_paddle"].IsOn = machine["mixer_blades"].IsOn = false; // each dish has its own put in
        var button = machine["mixer_button"];
        var receiver = button.Add(new MixerButtonPressReceiver());
        var detector = button.Add(new SceneObject("detector"));
        detector.Add(new BallCollider { Radius = 0.085f, IsZone = true });
        detector.Add<SlideInputDetector>();
        var model = machine.Add(
            new MixerModelControllerV2
            {
                powerButtonInputDetector = detector,
                powerButtonStandbyEffectPrefab = () => Lure(button),
                powerButtonOnEffectPrefab = () => Glow(running, pulse: 0.1f),
                stirHead = machine["mixer_paddle"],
                cutHead = machine["mixer_blades"],
                modelAnimator = machine.Add(new Animator { States = MixerActs.States(machine) }),
            }
        );
        receiver.onPointerDownInputRecievedCallBack = model.OnPowerButtonPressDownInputReceiver;
        receiver.onPointerUpInputReceivedCallBack = model.OnPowerButtonPressUpInputReceiver;
        return model;
    }

    /// <summary>It waits: press me!</summary>
    private static SceneObject Lure(SceneObject button)
    {
        var lure = Glow(ready, pulse: 0.35f);
        lure.Add(new Beckon { Thing = button });
        return lure;
    }

    /// <summary>A ring of light around the button.</summary>
    private static SceneObject Glow(Colour colour, float pulse)
    {
        var glow = new SceneObject("glow");
        var light = glow.Add(
            new SceneObject("light")
            {
                At = new(0, 0, GlowHeight),
                Turn = World.Turn(new(90, 0, 0)),
                Scale = new(GlowSize),
            }
        );
        light.Add(FlatPicture.Create("icons/fx/glow")).Material.Colour = colour;
        light.Add(
            new ClipPlayer
            {
                Clip = new(
                    "pulse",
                    1,
                    (thing, time) => thing.Scale = new(GlowSize * (1 + pulse * MathF.Sin(time * MathF.PI)))
                )
                {
                    Loops = true,
                },
                StartsAlone = true,
            }
        );
        return glow;
    }
}
