/*
 * Makes the mixer stage known to the program and builds it when its template is asked for. Create
 * lets MixerThings lay out the objects, then Machine adds the model controller and ties the button
 * to it. That one controller is shared: the motor asks it whether to run, and the sub-controller's
 * steps switch its heads, button and effects. Register also enters the foods and results, which
 * the steps later fetch by name.
 */
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>The machine with everything that a child does there.</summary>
internal static class MixerTemplate
{
    public const string Path = Folder + "SubController";

    /// <summary>
    /// The same folder as MixerStores.Folder, but with the slash at its end. The two must agree, or
    /// MixerStores.Make will not find what is registered here.
    /// </summary>
    private const string Folder = "Kitchen/MixerStage/";
    private const float GlowSize = 0.17f;
    private const float GlowHeight = 0.008f;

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
        var stage = new SceneObject("SubController");
        var things = new MixerThings(stage);
        // The plate's model has to be the first child: ParkPlate takes Children[0] for the plate
        // itself and destroys what comes after it.
        things.Plate.Add(things.PlateModel).Pose = Pose.None with { At = things.PlateSpot };
        // Comes before the motor and the sub-controller, as both are given this controller.
        var model = Machine(things);
        things.Machine.Add(
            new Motor
            {
                IsRunning = () => model.isMixing,
                Heads = [model.cutHead, model.stirHead],
                Content = things.Jar.Object,
            }
        );
        stage.Add(
            new MixerSubControllerV2
            {
                ingredientDroppingCollider = things.Jar,
                condimentDroppingCollider = things.Opening,
                ingredientDroppingPosition = things.Drop,
                ingredientPlateTransform = things.Plate,
                resultParentTransform = things.Results,
                mixerModelController = model,
            }
        );
        return stage;
    }

    private static MixerModelControllerV2 Machine(MixerThings things)
    {
        var (machine, button) = (things.Machine, things.Button.Object);
        // The two effects are handed over as functions, so each call builds a new glow.
        var model = machine.Add(
            new MixerModelControllerV2
            {
                powerButtonInputDetector = things.ButtonArea,
                powerButtonStandbyEffectPrefab = () => Lure(button),
                powerButtonOnEffectPrefab = () => Glow(running, pulse: 0.1f),
                stirHead = machine["mixer_paddle"],
                cutHead = machine["mixer_blades"],
                modelAnimator = machine.Add(new Animator { States = MixerActs.States(machine) }),
            }
        );
        // Tied here because the callbacks are methods of the model, which has to exist first.
        things.Button.onPointerDownInputRecievedCallBack = model.OnPowerButtonPressDownInputReceiver;
        things.Button.onPointerUpInputReceivedCallBack = model.OnPowerButtonPressUpInputReceiver;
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
        // The light is a child of its own, so its pulsing leaves the scale of the outer object
        // free.
        var light = glow.Add(
            new SceneObject("light")
            {
                At = new(0, 0, GlowHeight),
                Turn = World.Turn(new(90, 0, 0)),
                Scale = new(GlowSize),
            }
        );
        light.Add(FlatPicture.Create("icons/fx/glow")).Material.Colour = colour;
        // Half a sine wave swells and shrinks the ring once per round. With a pulse of 0.35 the
        // size goes from 0.17 to about 0.23 at half time and back to 0.17, so the next round
        // starts without a jump.
        light.Add(ClipPlayer.Round(1, part => light.Scale = new(GlowSize * (1 + pulse * MathF.Sin(part * MathF.PI)))));
        return glow;
    }
}
