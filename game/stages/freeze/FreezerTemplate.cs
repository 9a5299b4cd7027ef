using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Freeze;

/// <summary>Brings the station's freezer to life.</summary>
internal static class FreezerTemplate
{
    private const float SwipeLength = 260; // units of the screen

    // seconds
    private const float FreezeTime = 4.5f;
    private const float DoorTime = 1.5f;
    private const float FallTime = 0.32f;
    private const float BounceTime = 0.2f;
    private const float Shiver = 0.12f;

    private const float Bounce = 0.05f; // of its way

    private const float Dial = 120; // degrees to either side
    private static readonly Vector3 cavity = new(0.2f, 0.01f, 0.17f); // half of it

    private static readonly string[] moving =
    [
        "freezer_door",
        "freezer_tray",
        "freezer_crank",
        "freezer_dial",
        "freezer_motor",
    ];

    public static SceneObject Place(SceneObject station)
    {
        var stage = station.Add("freezer stage");
        foreach (string part in moving)
            stage.Add(station[part]); // they leave with the stage
        var (tray, door) = (stage["freezer_tray"], stage["freezer_door"]);
        var glass = door["freezer_glass"];
        var crank = new HandCrank(stage["freezer_crank"])
        {
            Arm = 0.08f,
            Grip = 0.18f,
            HandRadius = 112,
            HandHeight = 0.85f,
        };
        stage.Add(new Animator { States = Acts(stage, station["freezer_door_open"].Pose) });
        var freezer = stage.Add(
            new Freezer
            {
                freezeTime = FreezeTime,
                indicator = stage["freezer_dial"]
                    .Add(
                        new FreezerIndicator
                        {
                            axis = FreezerIndicator.Axis.Y,
                            minRot = -Dial,
                            maxRot = Dial,
                        }
                    ),
                spinDetector = crank.Detect(),
                spinTour = crank.Hint(stage),
                runningFx = Effects.Over(stage, stage["freezer_motor"].At, Snow()),
                plate = Tray(stage, tray, station["freezer_tray_out"].At),
                openFx = Effects.Over(stage, tray.At, ColdAir()),
                freezeFx = Effects.Over(glass, default, Glitter()),
                runngingSfx = stage.Add(new SoundSource { Key = Sfx.FreezerHums }),
            }
        );
        door["freezer_frost"].Add(new Frost { Freezer = freezer });
        glass.Add("frost flowers").Add(new FrostFlowers { Freezer = freezer });
        stage.Add(
            new FreezingStageController
            {
                freezer = freezer,
                completeFx = Effects.Over(tray, new(0, 0.15f, 0), Effects.Sparkles()),
            }
        );
        return stage;
    }

    private static AnimatorStates Acts(SceneObject stage, Pose open)
    {
        var door = stage["freezer_door"];
        var shut = door.Pose;
        var motor = stage["freezer_motor"];
        var states = new AnimatorStates()
            .Add(new Clip("shut", 1, (_, _) => door.Pose = shut))
            .Add(Freezer.OpenState, DoorTime, Turn)
            .Add("close", FallTime + BounceTime, Fall)
            .Add(new("work", new("work", Shiver, Work) { Loops = true }) { SpeedFrom = Freezer.RunSpeed }, layer: 1);
        return states.Go(
            new(Freezer.OpenState, "close") { When = animator => !animator.IsSet(Freezer.IsOpen), Fade = 0 }
        );

        void Turn(float part) => door.Pose = Pose.Blend(shut, open, Ease.InOutQuad.At(part));

        // it is heard as it lands
        void Fall(float part)
        {
            float time = part * (FallTime + BounceTime),
                fallen = Math.Min(time / FallTime, 1),
                bounce = Math.Max(time - FallTime, 0) / BounceTime;
            door.Pose = Pose.Blend(shut, open, 1 - fallen * fallen + Bounce * 4 * bounce * (1 - bounce));
        }

        void Work(SceneObject _, float time)
        {
            float shake = 0.015f * MathF.Sin(time / Shiver * MathF.Tau);
            motor.Scale = new(1 + shake, 1 - shake, 1 + shake);
        }
    }

    private static FreezerPlate Tray(SceneObject stage, SceneObject tray, Vector3 outside)
    {
        tray.Add(new BoxCollider());
        var hand = stage.Add(Prompt.Later(Glove.Swipe(tray, new(0, SwipeLength)), Lines.PushTheCakeIn));
        return tray.Add(new FreezerPlate { tour = hand, outLocalPos = outside });
    }

    /// <summary>The air glitters, more and more.</summary>
    private static Particles Glitter()
    {
        var glitter = Effects.Sparkles();
        (glitter.Burst, glitter.Rate, glitter.Loops, glitter.Life) = (0, 26, true, (3, 4));
        glitter.Seed = 1; // it only grows more
        (glitter.Source, glitter.Speed, glitter.Size) = (cavity, (0, 0.001f), (0.012f, 0.026f));
        glitter.Colours = [Colour.White, Colour.Hex(0xD9F3FC)];
        (glitter.From, glitter.SizeOverLife) = (Colour.White, Curve.Through((0, 0), (0.15f, 1), (1, 1)));
        return glitter;
    }

    private static Particles Snow()
    {
        var snow = Effects.Sparkles();
        (snow.Burst, snow.Rate, snow.Loops) = (0, 14, true);
        (snow.Source, snow.Size, snow.Speed) = (new(0.1f, 0.08f, 0.2f), (0.015f, 0.035f), (0.1f, 0.3f));
        return snow;
    }

    private static Particles ColdAir()
    {
        var air = Effects.Puff();
        (air.Burst, air.Spread, air.Source) = (16, 85, new(0.19f, 0.03f, 0.12f));
        (air.From, air.To) = (Colour.White, Colour.Hex(0xD9F3FC, 0));
        return air;
    }
}
