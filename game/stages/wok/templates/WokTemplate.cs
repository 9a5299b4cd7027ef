using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>
/// The stove with its pan, as it stands in the kitchen. Who moves the loose food: spatula, fire and pan give it a push
/// (`StirFryStirrer`, `StirFryFoodShake`), then `NoneGetsLost`, `SlidingFood` and at last what hangs on the piece itself
/// (`SideBySide`, `FallsFlat`, `Floats`) set its speed anew, and the last one wins.
/// </summary>
public static class WokTemplate
{
    private const float GlowSize = 0.9f; // of the fire on the hob

    public static SceneObject Place(SceneObject station)
    {
        var stage = station.Add("wok stage");
        var pan = stage.Add("pan");
        pan.WorldAt = StoveSpots.Pan;
        station["wok"].MoveUnder(pan);

        var stove = pan.Add(
            new StirFryController
            {
                panrentObj = pan,
                InitObj = PanContent.Create,
                thingsToHide = [station["spatula"]],
                foodCam = CarriedFood(stage),
                button = Knob(station, pan),
                completeFx = Party(stage),
                sliderPosition = stage.Add("bar").Add(new BarSpot()).Object,
                dishStartPoint = Mark(stage, "dish", StoveSpots.Beside),
                tour = PushLesson(stage, pan),
            }
        );
        pan.Add(new StirFryObjs { MovePoint = Mark(stage, "pushed", StoveSpots.Pan + new Vector3(0, 0.02f, -0.06f)) });
        pan.Add(new Animator { States = new PanActs(pan["wok"]).States() });
        Bounds(pan);
        Shelf.Fill(station);
        stage.Add(new StirFryControllerWrapper { sfc = stove });
        return stage;
    }

    private static SceneObject Mark(SceneObject parent, string name, Vector3 at)
    {
        var mark = parent.Add(name);
        mark.WorldAt = at;
        return mark;
    }

    private static StirFryFireButton Knob(SceneObject station, SceneObject pan)
    {
        var (knob, flames) = (station["knob"], station["flames"]);
        var lure = knob.Add(Prompt.Create(Glove.Tap(knob), "", speaks: false, isUrgent: true));
        lure.IsOn = false;
        lure.Add(new Beckon { Thing = knob });
        knob.Add(new BallCollider { Radius = 0.12f });
        flames.Add(new SoundSource { Key = Sfx.FireBurns, Loop = true });
        var embers = flames.Add(Effects.Embers());
        embers.StartsAlone = false;
        var glow = flames
            .Add(new SceneObject("glow") { At = new(0, 0.004f, 0), Scale = new(GlowSize) })
            .Add(FlatPicture.Create("icons/fx/glow", look: "bright"));
        var heat = new Renderer { Mesh = PanShape.Lining };
        heat.SetMaterial(new("bright") { Image = Assets.Image("icons/fx/glow") });
        pan["wok"].Add("heat").Add(heat);
        flames.Add(new Flames { Glow = glow, Heat = heat });
        return knob.Add(
            new StirFryFireButton
            {
                theSwitch = knob,
                offRotation = knob.WorldAngles,
                onRotation = station["knob_on"].WorldAngles,
                fireParticles = embers,
                switchOffFx = lure,
                Reminder = lure.Get<SpokenReminder>()!,
                switchOnFx = Shine(knob),
                IsOn = false,
            }
        );
    }

    /// <summary>While the fire is on.</summary>
    private static SceneObject Shine(SceneObject knob)
    {
        var shine = knob.Add(new SceneObject("lit") { IsOn = false });
        var glow = FlatPicture.Create("icons/fx/glow");
        glow.Material.Colour = Colour.Hex(0xFFA31F);
        shine.Add(new SceneObject("glow") { At = new(0, 0.03f, 0), Scale = new(0.44f) }).Add(glow);
        return shine;
    }

    private static SceneObject Party(SceneObject stage)
    {
        var party = stage.Add(Celebration.Create(pobbiWaits: true));
        (party.WorldAt, party.IsOn) = (StoveSpots.Pan, false);
        return party;
    }

    /// <summary>Draws what a finger carries over everything else.</summary>
    private static Camera CarriedFood(SceneObject stage)
    {
        var eye = stage.Add(new SceneObject("food camera") { IsOn = false });
        var camera = eye.Add(new Camera { Layers = Layers.Of(Layers.Carried), Order = 1 });
        eye.Add(new SameView());
        return camera;
    }

    private static SceneObject PushLesson(SceneObject stage, SceneObject pan)
    {
        const float Way = 0.16f; // of the picture's height: a push counts after a tenth
        var lesson = stage.Add(
            Prompt.Create(Glove.SwipeFar(pan, new(0, Way), new(0, 0.1f, 0)), Lines.PushThePanUp, isUrgent: true)
        );
        lesson.IsOn = false;
        return lesson;
    }

    private static void Bounds(SceneObject pan)
    {
        const float Reach = 0.27f;
        pan.Add(
            new InvisibleBounds
            {
                left = pan.Add("left", new(Reach, 0, 0)),
                right = pan.Add("right", new(-Reach, 0, 0)),
                up = pan.Add("up", new(0, 0, -Reach)),
                dowm = pan.Add("dowm", new(0, 0, Reach)),
            }
        );
    }
}
