using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Bake;

/// <summary>Brings the station's oven to life.</summary>
internal static class OvenTemplate
{
    internal const float BakeTime = 6; // seconds
    private const float SwipeLength = 0.3f; // of the picture's height

    // how the light breathes
    private const float Breath = 0.12f;
    private const float BreathSpeed = 2.6f;

    private static readonly Vector3 cavity = new(0.55f, 0.02f, 0.35f);
    private static readonly Colour green = Colour.Hex(0x8FE05A);

    public static SceneObject Place(SceneObject station)
    {
        var stage = station.Add("oven stage");
        var food = station["oven_tray/oven_food"];
        var rim = station["oven_rim"];
        stage.Add(BoxCollider.Zone(cavity, at: food.At));
        stage.Add(new Animator { States = Door(station) });
        var oven = stage.Add(
            new Oven
            {
                powerButton = Button(station),
                indicator = Marker(station),
                tray = food,
                Door = station["oven_door"],
                fx = Light(station["oven_glow"], station["oven_tray"]),
                bakeTime = BakeTime,
                autoOpenWhenDone = true,
                closeTour = stage.Add(Prompt.Later(Glove.SwipeFar(rim, new(0, SwipeLength)), Lines.CloseTheDoor)),
                openTour = stage.Add(Prompt.Later(Glove.SwipeFar(rim, new(0, -SwipeLength)), Lines.OpenTheDoor)),
                finishFx = Above(food, 0.08f, HotAir()),
            }
        );
        stage.Add(new BakeStageControl { oven = oven, completeFx = Above(food, 0.12f, Effects.Sparkles()) });
        return stage;
    }

    private static AnimatorStates Door(SceneObject station)
    {
        var door = station["oven_door"];
        var (shut, open) = (door.Pose, station["oven_door_open"].Pose);
        return new AnimatorStates().Add(
            new(Oven.DoorState, new("open", Oven.DoorTime, Pose)) { SpeedFrom = Oven.DoorWay }
        );

        // it gives way to the hand at once, and comes gently to rest
        void Pose(SceneObject stage, float time)
        {
            float part = time / Oven.DoorTime;
            bool opens = stage.Get<Animator>()!.Real(Oven.DoorWay) > 0;
            door.Pose = Engine.Pose.Blend(shut, open, opens ? Ease.OutQuad.At(part) : Ease.InQuad.At(part));
        }
    }

    private static OvenPowerButton Button(SceneObject station)
    {
        var button = station["oven_button"];
        button.Add(new BallCollider { Radius = 0.1f }); // larger than it looks
        var hand = button.Parent!.Add(Prompt.Later(Glove.Tap(button), Lines.PressTheButton));
        hand.Add(new Beckon { Thing = button });
        return button.Add(
            new OvenPowerButton
            {
                inTransform = station["oven_button_in"],
                offFx = Effects.Over(button, default, Glimmer(Colour.White)),
                onFx = Effects.Over(button, default, Glimmer(green)),
                Hand = hand,
            }
        );
    }

    private static OvenIndicator Marker(SceneObject station)
    {
        var marker = station["oven_marker"];
        return marker.Add(
            new OvenIndicator
            {
                maxTrans = station["oven_marker_end"],
                fx = Effects.Over(marker, default, Glimmer(Colour.Hex(0xFFD36B))),
            }
        );
    }

    private static OvenRunningFx Light(SceneObject glow, SceneObject tray)
    {
        var seen = glow.Get<Renderer>()!;
        seen.SetLook("bright");
        seen.Material.Set(LookValue.Tint, Colour.White.WithAlpha(0));
        seen.HasShadow = false;
        tray.Add(new Heated { Light = seen.Material });
        var embers = glow.Add(Effects.Embers());
        (embers.StartsAlone, embers.Source) = (false, new(0.25f, 0, 0.15f));
        return glow.Add(new OvenRunningFx { flashValue = Breath, flashIntensity = BreathSpeed });
    }

    /// <summary>In the oven's light cold steel looks warm.</summary>
    private sealed class Heated : Component
    {
        public required Material Light { get; init; }

        private static readonly Colour hot = Colour.Hex(0xB86A48);

        private Material steel = null!;
        private float shown;

        protected override void Created() => steel = Object.Get<Renderer>()!.Material;

        protected override void Update()
        {
            float strength = 2 * Light.GetColour(LookValue.Tint).A;
            if (strength == shown)
                return;
            shown = strength;
            steel.Colour = Colour.Blend(Colour.White, hot, strength);
        }
    }

    private static Particles Above(SceneObject thing, float high, Particles effect) =>
        Effects.Over(thing.Parent!, thing.At + Vector3.UnitY * high, effect);

    /// <summary>The door opens, and it smells good.</summary>
    private static Particles HotAir()
    {
        var air = Effects.Steam();
        (air.Source, air.Rate, air.Size) = (new(0.16f, 0.01f, 0.08f), 9, (0.08f, 0.15f));
        return air;
    }

    private static Particles Glimmer(Colour colour)
    {
        var sparks = Effects.Sparkles();
        (sparks.Burst, sparks.Rate, sparks.Loops) = (0, 7, true);
        (sparks.Source, sparks.Size, sparks.Speed) = (new(0.03f, 0.01f, 0.02f), (0.014f, 0.03f), (0.03f, 0.1f));
        sparks.Colours = [colour];
        return sparks;
    }
}
