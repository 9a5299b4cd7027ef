/*
 * Builds in code what the pot stage works with. Register makes the procedure and the templates
 * known; Create then assembles pot, water, lid, spoon, tap, fire and steam and hands them to
 * PotStageSubController, while Serve makes a plate with one piece of food. Models are taken out of
 * the placed station and hung under new objects, so that a step can turn an effect on or off with
 * one switch. Small components at the end watch these switches and clips and move or sound
 * accordingly.
 */
using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Pot;

/// <summary>The pot with all that belongs to it, and the plates of food for it. It stands as the station's own pot does.</summary>
internal static class PotTemplate
{
    /// <summary>
    /// PotStageMainController asks for the stage by this path.
    /// </summary>
    public const string Path = Folder + "SubController";

    private const string Folder = "Kitchen/PotStage/";
    private const float Turns = 3; // of the spoon
    /// <summary>
    /// AddWater grows the water to the same number, so change both together.
    /// </summary>
    private const float WaterSize = 0.03f; // the surface grows to it: its model is enlarged
    /// <summary>
    /// The waits in AddIngredientStep must stay longer than this.
    /// </summary>
    private const float SlideTime = 0.6f;
    private const float DishSize = 0.88f;

    // from the middle of the pot; degrees
    private const float SpoonReach = 0.185f;
    private const float SpoonHeight = 0.035f;
    private const float SpoonTurn = -45;

    // seconds
    private const float LidTime = 0.9f;
    private const float RattleTime = 0.5f;

    /// <summary>
    /// Names the clip and is also what Clatters compares with.
    /// </summary>
    private const string Dancing = "boils"; // what the lid does then

    // the plate with food stands half on the stove's frame: also a narrow window shows it
    private static readonly Vector3 onTheStove = new(0.058f, 0.043f, -0.005f);

    private static readonly Vector2[] inside = [new(0.2f, 0.046f), new(0.232f, 0.06f), new(0.244f, 0.165f)];
    private static readonly Vector2 sky = new(0.3f, 0.5f);
    private static readonly Colour bubble = Colour.Hex(0xE6FBFF);

    /// <summary>
    /// Create and Serve run only when a template is asked for. The names after Folder are what a
    /// procedure writes as "prefab".
    /// </summary>
    public static void Register()
    {
        StageProcedure.Register(PotStageSubController.Procedure);
        Templates.Add(Path, Create);
        Templates.Add(
            Folder + "BaiRou",
            () => Serve("BaiRou", "pork/pork", 1.05f, new(0.26f, 0.11f, 0.177f), -0.058f, 0xF4E2B6)
        );
        // The two kinds lie side by side in the pot. Pork, 0.177 deep around -0.058, ends at about
        // 0.03 towards the child; scallions, 0.105 deep around 0.1, begin at about 0.048.
        Templates.Add(
            Folder + "Cong",
            () => Serve("Cong", "scallions", 1.35f, new(0.28f, 0.06f, 0.105f), 0.1f, 0xA9C774)
        );
    }

    private static SceneObject Create()
    {
        var station = Art.Place("stations/pot");
        // Read before PotWithLid clears the pose of this model; the other things are placed by it.
        var pot = station["pot"].At;
        var stage = new SceneObject("SubController");
        var things = stage.Add("GeneralParent");

        var parent = things.Add("PotParent", pot);
        // The water is fetched while the pot still hangs in the station. Once PotWithLid has moved
        // the pot, this path would no longer lead to it.
        var water = parent.Add(Water(station["pot/pot_water"]));
        var drop = parent.Add("DropPosition", new(0, 0.2f, 0));
        var food = parent.Add(SlidingTray.Food);
        parent.Add(VesselWalls.Round(inside, sky));
        stage.Add(
            new PotStageSubController
            {
                uiTemplate = PotScreen.Create,
                stirRotationLimit = Turns * 360,
                Water = water,
                DropPosition = drop,
                resultingIngredientParentTR = food.Add(
                    new QPVMTweenRotation { toValue = new(0, -360, 0), duration = 2 }
                ),
                potModelAnimator = PotWithLid(station, things.Add("PotModel", pot)),
                stirrerParent = things.Add(Spoon(things, pot)),
                dropIngredientRaycastTarget = things.Add(Opening(pot)),
                potIngredientParent = things.Add(
                    PlateBeside(station["pot_dish"].At + onTheStove, station["pot_dish_outside"].At + onTheStove)
                ),
                Middle = parent.Add("middle", new(0, 0.09f, 0)),
                addWaterEffect = things.Add(Tap(things, station, pot)),
                fireEffect = things.Add(Fire(station["pot_flames"])),
                smallBoilEffect = parent.Add(Bubbles("small boil", 28, 0.022f, null)),
                bigBoilEffect = parent.Add(Bubbles("big boil", 70, 0.026f, Sfx.Boiling)),
                steamEffect = parent.Add(Steam()),
                stirEffect = parent.Add("stir effect"),
            }
        );
        return stage;
    }

    private static Animator PotWithLid(SceneObject station, SceneObject model)
    {
        // Lid and resting pose are looked up before the pot is moved, because both paths lead
        // through it.
        var lid = station["pot/for_pot/pot_lid"];
        var aside = station["pot/for_pot/pot_lid_up"].Pose;
        var body = model.Add(station["pot"]);
        body.Pose = Pose.None;
        foreach (string part in (string[])["for_boil", "for_pot"])
            body[part].IsOn = false;
        // The lid hangs in "for_pot", which was just turned off, so it must move to the model to
        // be seen.
        model.Add(lid);
        lid.Add(new SoundSource { Key = Sfx.PotLidDances, Loop = true });
        // At this moment the lid still covers the pot. Its pose is read for the call before
        // LidActs lays it aside.
        var acts = model.Add(new Animator { States = LidActs(lid, lid.Pose, aside) });
        lid.Add(new Clatters { Acts = acts });
        return acts;
    }

    /// <summary>Where food is dropped.</summary>
    private static SceneObject Opening(Vector3 pot)
    {
        // Off until GrabIngredient turns it on. The ray through the carried food must pass this
        // thin slab over the rim.
        var opening = new SceneObject("IngredientRaycastTarget") { At = pot + new Vector3(0, 0.16f, 0), IsOn = false };
        opening.Add(BoxCollider.Zone(new(0.52f, 0.02f, 0.52f)));
        return opening;
    }

    /// <summary>
    /// The plate begins outside, and the tween holds the way from there to its place on the stove.
    /// </summary>
    private static SceneObject PlateBeside(Vector3 place, Vector3 outside)
    {
        var plate = new SceneObject("PotIngredientParent") { At = outside };
        plate.Add(
            new QPVMTweenPosition
            {
                fromValue = outside,
                toValue = place,
                duration = SlideTime,
            }
        );
        return plate;
    }

    private static SceneObject Water(SceneObject model)
    {
        var water = new SceneObject("Water");
        // The tweens stay without values here, because AddWater gives them their ways by Init.
        water.Add<QPVMTweenPosition>();
        water.Add<QPVMTweenRotation>();
        water.Add<QPVMTweenScale>();
        water.Add(model);
        // About 33 times larger, which makes up for the parent's final scale of 0.03.
        model.Pose = Pose.None with { Scale = new(1 / WaterSize) };
        var seen = model.Get<Renderer>()!;
        seen.SetLook("liquid");
        water.Add(new Whirls { Look = seen.Material });
        return water;
    }

    /// <summary>It goes around the food, along the wall.</summary>
    private static SceneObject Spoon(SceneObject things, Vector3 pot)
    {
        var stirrer = new SceneObject("StirrerParent") { At = pot, IsOn = false };
        // The spoon is not a child of the stirrer, so it does not inherit its turning. Only the
        // tip circles, 0.185 from the middle, and the spoon is given that tip as its tool.
        var spoon = things.Add(Art.Place("spoon"));
        spoon.Turn = World.Turn(new(0, SpoonTurn, 0)); // its handle points away from the child
        spoon.Add(new Spatula { Tool = stirrer.Add("tip", new(SpoonReach, SpoonHeight, 0)) });
        return stirrer;
    }

    // ---- the lid: it waits beside the pot, covers it, and dances on the steam

    private static AnimatorStates LidActs(SceneObject lid, Pose on, Pose aside)
    {
        lid.Pose = aside;
        // The triggers must be those that CloseTop, OpenTop and Boil fire.
        return new AnimatorStates()
            .Still("open")
            .Add(new Clip("closes", LidTime, (_, time) => Fly(aside, on, time)))
            .Add(new Clip("opens", LidTime, (_, time) => Fly(on, aside, time)))
            .Add(new Clip(Dancing, RattleTime, Rattle) { Loops = true })
            .Go(null, "closes", trigger: "CloseTop")
            .Go(null, "opens", trigger: "OpenTop")
            .Go(null, Dancing, trigger: "FeiTeng");

        void Fly(Pose from, Pose to, float time)
        {
            const float Height = 0.16f;
            // Time past the end counts as 1, so the lid rests exactly on its goal. The arc adds
            // nothing at either end and is highest halfway: after 0.45 of 0.9 seconds the part is
            // 0.5 and the lid is 0.16 above the straight way.
            float part = Ease.InOutSine.At(Math.Min(time / LidTime, 1));
            lid.Pose = Pose.Blend(from, to, part);
            lid.At += new Vector3(0, Height * MathF.Sin(part * MathF.PI), 0);
        }

        void Rattle(SceneObject thing, float time)
        {
            const float Lift = 0.014f;
            const float Tilt = 4;
            // One clip is one full beat, so its end meets its start without a jerk. The lid hops
            // four times in it: at 0.0625 seconds the beat is a quarter of pi and the lift reaches
            // its full 0.014.
            float beat = time / RattleTime * MathF.Tau;
            lid.At = on.At + new Vector3(0, Lift * MathF.Abs(MathF.Sin(2 * beat)), 0);
            // Place and turn are reckoned from the covering pose each time, so small errors do not
            // add up.
            lid.Turn = World.Turn(new(Tilt * MathF.Sin(beat), 0, Tilt * MathF.Sin(2 * beat + 1))) * on.Turn;
        }
    }

    // ---- water, fire, steam

    /// <summary>What is there only while the water runs.</summary>
    private static SceneObject Tap(SceneObject things, SceneObject station, Vector3 pot)
    {
        var running = new SceneObject("running water") { IsOn = false };
        var aside = station["for_pot_too/pot_tap_aside"].Turn;
        var tap = things.Add(station["for_pot_too/pot_tap"]);
        var jet = tap["pot_jet"];
        jet.Scale = new(1, 1.55f, 1);
        // This sits on the tap and not on the running water, since it has to act when that goes
        // off.
        tap.Add(
            new SwingsAside
            {
                Water = running,
                Jet = jet,
                Aside = aside,
            }
        );
        var splashes = Effects.Splash(bubble);
        (splashes.Burst, splashes.Rate, splashes.Loops, splashes.StartsAlone) = (0, 40, true, true);
        running.Add("splashes", pot + new Vector3(0, 0.08f, 0)).Add(splashes);
        running.Add(Loop(Sfx.TapRuns));
        return running;
    }

    private static SceneObject Fire(SceneObject flames)
    {
        var fire = new SceneObject("fire") { IsOn = false };
        fire.Add(flames);
        // The flames' height swings between 0.84 and 1.16 and is 1 at both ends of the clip, so
        // the loop does not jump.
        fire.Add(ClipPlayer.Round(0.9f, part => flames.Scale = new(1, 1 + 0.16f * MathF.Sin(part * MathF.Tau), 1)));
        fire.Add(Loop(Sfx.FireBurns));
        return fire;
    }

    /// <summary>
    /// Beads measure from half of `size` to all of it. Without a sound key the boil is silent, as
    /// the small one is.
    /// </summary>
    private static SceneObject Bubbles(string name, float rate, float size, string? sound)
    {
        // Just above the 0.078 to which AddWater raises the surface.
        var boil = new SceneObject(name) { At = new(0, 0.085f, 0), IsOn = false };
        var beads = Effects.Sizzle();
        (beads.Rate, beads.Size, beads.Speed) = (rate, (size * 0.5f, size), (0.03f, 0.2f));
        (beads.Source, beads.From, beads.To) = (new(0.19f, 0, 0.19f), bubble, bubble);
        boil.Add(beads);
        if (sound != null)
            boil.Add(Loop(sound));
        return boil;
    }

    private static SceneObject Steam()
    {
        var steam = new SceneObject("steam") { At = new(0, 0.2f, 0), IsOn = false };
        var clouds = Effects.Steam();
        (clouds.Source, clouds.Rate) = (new(0.2f, 0, 0.2f), 9);
        steam.Add(clouds);
        return steam;
    }

    /// <summary>As long as its thing is there.</summary>
    private static SoundSource Loop(string key) =>
        new()
        {
            Key = key,
            Loop = true,
            StartsAlone = true,
        };

    // ---- what goes in

    /// <summary>`near`: how far it lies towards the child in the pot.</summary>
    private static SceneObject Serve(string name, string model, float size, Vector3 thick, float near, int boiled)
    {
        var plate = new SceneObject(name);
        // The collider that PotDragUIController tests when a finger goes down.
        plate.Add(BoxCollider.StandingZone(new(0.4f, 0.16f, 0.34f)));
        var dish = plate.Add(Art.Place("container"));
        dish.Scale = new(DishSize);
        // AddIngredientStep finds the food by this name, and the plate counts as empty when the
        // node has no children.
        var food = plate.Add(SlidingTray.Food);
        // Half the thickness lifts the piece so that its underside is at 0.02: pork, 0.11 thick,
        // has its middle at 0.075.
        var piece = food.Add("piece", new(0, 0.02f + thick.Y / 2, 0));
        piece.Add(new InThePot { Near = near });
        var seen = piece.Add(Art.Place(model));
        var renderer = seen.Get<Renderer>()!;
        // Moves the middle of the mesh to the piece's origin, where the collider is centred too.
        // The shift is scaled along: a middle at height 0.1 with size 1.05 needs -0.105.
        seen.Pose = new(-renderer.Mesh.Bounds.Middle * size, Quaternion.Identity, new(size));
        renderer.SetLook(Material.Food);
        // The colour of boiled food is set here; Boil later raises Degree on the same material.
        renderer.Material.Set(LookValue.Coat1, Colour.Hex(boiled, 0.64f));
        piece.Add(new BoxCollider { Size = thick });
        // Held until DropIngredient lets it go.
        piece.Add(new Body { IsHeld = true });
        return plate;
    }

    /// <summary>Streaks of foam show how the water turns as it runs in. Then it is still.</summary>
    private sealed class Whirls : Component
    {
        private const float Most = 0.4f; // of the foam is seen
        private static readonly Colour foam = Colour.Hex(0xF2FEFF);

        public required Material Look { get; init; }

        /// <summary>
        /// No share of a tween is negative, so the first Update sets the material.
        /// </summary>
        private float shown = -1;

        protected override void Update()
        {
            float share = Object.Get<QPVMTweenRotation>()!.GetCurrentPercentage();
            // The foam is clear at the start and the end of the turning and strongest, 0.4,
            // halfway. The material is written only when the share has changed.
            if (share != shown)
                Look.Set(LookValue.StirredIn, foam.WithAlpha(Most * MathF.Sin((shown = share) * MathF.PI)));
        }
    }

    /// <summary>The lid is heard while it dances on the steam.</summary>
    private sealed class Clatters : Component
    {
        public required Animator Acts { get; init; }

        protected override void Update() => Object.Get<SoundSource>()!.PlayWhile(Acts.State().Name == Dancing);
    }

    /// <summary>The tap makes room as soon as the pot is full.</summary>
    private sealed class SwingsAside : Component
    {
        private const float SwingTime = 0.6f;

        public required SceneObject Water { get; init; } // on while it runs
        public required SceneObject Jet { get; init; }
        public required Quaternion Aside { get; init; }

        private bool hasRun;

        protected override void Update()
        {
            // The jet still shows the state of the last frame, so jet on and water off means that
            // the water has just stopped. `hasRun` keeps the tap from swinging in the first frame,
            // when the jet may be on although no water ran. The jet is matched last, so the swing
            // starts once.
            if (Jet.IsOn && !Water.IsOn && hasRun)
                Object.TurnTo(Aside, SwingTime, Ease.InOutSine);
            hasRun |= Water.IsOn;
            Jet.IsOn = Water.IsOn;
        }
    }
}
