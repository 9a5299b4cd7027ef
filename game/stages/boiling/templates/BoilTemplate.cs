using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

/// <summary>The pot on its fire, with water, net and spoon.</summary>
internal static class BoilTemplate
{
    private const string StirThePot = "30471";
    private const string StirTheNoodles = "30871";
    private const string PullTheNetUp = "30872";

    // seconds
    private const float NetStirTime = 4;
    private const float PotStirTime = 3.5f;

    // of the pot, from its foot
    private const float Rim = 0.174f;
    private static readonly PanWater.Level empty = new(0, 0.21f),
        full = new(0.125f, 0.242f);
    private static readonly Vector2[] inside = [new(0.2f, 0.02f), new(0.232f, 0.05f), new(0.244f, 0.165f)];
    private static readonly Vector2 sky = new(0.3f, 0.5f);

    // for fingers: small hands draw large circles
    private static readonly Vector3 opening = new(0.5f, 0.14f, 0.5f),
        generous = new(0.72f, 0.01f, 0.62f);

    private const float HandRadius = 120; // units of the screen
    private const float StrokeLength = 240;

    private const float DishNearer = 0.05f; // also seen in narrow windows
    private static readonly Colour clear = Colour.Hex(0x8FDDEA, 0.72f),
        bubble = Colour.Hex(0xE6FBFF);

    public static SceneObject Place(SceneObject station)
    {
        var foot = station["pot"].At;
        station["pot/pot_water"].IsOn = false;
        var stage = station.Add(new SceneObject("boiling stage"));
        stage.Add(Fire(station["pot_flames"]));
        var progress = stage.Add(new SceneObject("progress"));
        progress.Add<BarSpot>();
        stage.Add(
            new BoilingStageController
            {
                pot = Pot(stage, foot),
                net = Net(stage, station["pot/for_boil/pot_net"], foot, station["pot/for_boil/pot_net_up"].At.Y),
                dishTrans = stage.Add(
                    new SceneObject("dish") { At = station["pot_dish"].At + new Vector3(DishNearer, 0, 0) }
                ),
                dragPlaneObj = stage.Add(new SceneObject("plane") { At = foot + new Vector3(0, Rim + 0.04f, 0) }),
                progressPos = progress,
                completeFx = Effects.Over(stage, foot + new Vector3(0, Rim, 0), Effects.Sparkles()),
                config = BoilDishes.Config,
            }
        );
        return stage;
    }

    // ---- the pot

    private static BoilingPot Pot(SceneObject stage, Vector3 foot)
    {
        var pot = stage.Add(new SceneObject("boiling pot") { At = foot });
        pot.Add(new WaterSplash { Drops = Effects.Over(stage, foot, Effects.Splash(bubble)) });
        pot.Add(VesselWalls.Round(inside, sky));
        var food = pot.Add(new SceneObject("food") { At = new(0, inside[0].Y, 0) });
        var drop = food.Add(
            new BoxCollider
            {
                Middle = new(0, Rim, 0),
                Size = opening,
                IsZone = true,
            }
        );
        var surface = pot.Add(new SceneObject("surface") { At = new(0, 0.08f, 0), Layer = Layers.Number("Water") });
        var spoon = PanContent.StirringTool(pot, Art.Place("spoon"));
        spoon.Get<StirFryStirrer>()!.parent = food;
        spoon.Add(new StaysInPot { Pot = pot, Radius = inside[0].X });
        pot.Add(
            new BoilingPotStirer
            {
                targetCollider = surface.Add(new BoxCollider { Size = generous, IsZone = true }),
                stick = spoon.Get<Collider>()!,
                stirTime = PotStirTime,
            }
        );
        var hint = stage.Add(Prompt.Create(Glove.Circle(surface, HandRadius), StirThePot));
        return pot.Add(
            new BoilingPot
            {
                dropCollider = drop,
                water = Water(pot),
                tour = stage
                    .Add(new SceneObject("tour"))
                    .Add(new TourObj { targetObj = hint, activateDelay = TourObj.Soon }),
            }
        );
    }

    private static StirFryWater Water(SceneObject pot)
    {
        var bubbles = PanWater.Bubbles(34);
        (bubbles.From, bubbles.To) = (bubble, bubble);
        var water = PanWater.Surface(pot.Add(new SceneObject("water")), empty, full, bubbles);
        water.renderer.Material.Colour = clear;
        bubbles.Object.Add(new SceneObject("steam")).Add(Steam());
        return water;
    }

    private static Particles Steam()
    {
        var steam = Effects.Steam();
        (steam.Source, steam.Rate) = (new(0.6f, 0, 0.6f), 5);
        return steam;
    }

    private static SceneObject Fire(SceneObject flames)
    {
        const float Flicker = 0.9f; // seconds
        const float Low = 0.66f; // or they would lick through the pot
        var fire = new SceneObject("fire");
        fire.Add(flames);
        flames.Scale = new(1, Low, 1);
        fire.Add(
            new ClipPlayer
            {
                Clip = new(
                    "flicker",
                    Flicker,
                    (_, time) =>
                        flames.Get<Renderer>()!.SetShape("flicker", 50 + 50 * MathF.Sin(time / Flicker * MathF.Tau))
                )
                {
                    Loops = true,
                },
                StartsAlone = true,
            }
        );
        return fire;
    }

    // ---- the net

    private static BoilingNet Net(SceneObject stage, SceneObject net, Vector3 foot, float up)
    {
        const float Ring = 0.155f; // of the net, from the pot's foot
        const float Depth = 0.058f;
        stage.Add(net);
        var low = net.Pose with { At = foot + new Vector3(0, Ring, 0) };
        var high = low with { At = foot + new Vector3(0, up, 0) };
        net.Pose = low;
        var content = net.Add(new SceneObject("content") { At = new(0, -Depth, 0) });
        var touch = net.Add(new SceneObject("touch") { Layer = Layers.Number("Water") });
        var drips = content.Add(new SceneObject("drips")).Add(Drips());
        net.Add(new WaterSplash { Drops = Effects.Over(stage, foot, Effects.Splash(bubble)) });
        net.Add(new Animator { States = NetActs(net, low, high, drips) });
        return net.Add(
            new BoilingNet
            {
                contentRoot = content,
                dropCollider = content.Add(
                    new BoxCollider
                    {
                        Middle = new(0, 0.1f, 0),
                        Size = opening,
                        IsZone = true,
                    }
                ),
                stirCollider = touch.Add(new BoxCollider { Size = generous, IsZone = true }),
                stirTime = NetStirTime,
                tourDisplayTime = 0.5f,
                spinTour = stage.Add(Prompt.Later(Glove.Circle(net, HandRadius), StirTheNoodles)),
                pullUpTour = stage.Add(Prompt.Later(Glove.Swipe(net, new(0, StrokeLength)), PullTheNetUp)),
            }
        );
    }

    private static AnimatorStates NetActs(SceneObject net, Pose low, Pose high, Particles drips)
    {
        const float StirTime = 0.7f;
        const float UpTime = 1.1f;
        return new AnimatorStates()
            .Add(new(BoilingNet.AtRest, null))
            .Add(
                new(
                    "stirs",
                    new Clip("stirs", StirTime, (_, time) => Swing(time / StirTime)).At(
                        0,
                        nameof(BoilingNet.PlaySound),
                        BoilingNet.StirTrigger
                    )
                )
            )
            .Add(
                new(
                    "comes up",
                    new Clip(
                        "comes up",
                        UpTime,
                        (_, time) => net.Pose = Pose.Blend(low, high, Ease.OutBack.At(time / UpTime))
                    )
                        .At(0, nameof(BoilingNet.PlaySound), BoilingNet.PullSound)
                        .At(0.1f, _ => drips.Play())
                )
            )
            .Go(new(BoilingNet.AtRest, "stirs") { Trigger = BoilingNet.StirTrigger, Fade = 0 })
            .Go(new("stirs", BoilingNet.AtRest) { AtEnd = true, Fade = 0 })
            .Go(new(null, "comes up") { Trigger = BoilingNet.UpTrigger, Fade = 0 });

        void Swing(float part)
        {
            const float Way = 0.008f;
            const float Tilt = 3;
            var (sin, cos) = MathF.SinCos(part * MathF.Tau);
            float strength = MathF.Sin(part * MathF.PI);
            net.At = low.At + new Vector3(sin, 0, cos) * Way * strength;
            net.Turn = World.Turn(new(Tilt * sin * strength, 0, Tilt * cos * strength)) * low.Turn;
        }
    }

    /// <summary>Water runs off, then drops fall.</summary>
    private static Particles Drips()
    {
        var drips = Effects.Splash(Colour.Hex(0xBDEFF2));
        (drips.StartsAlone, drips.Loops, drips.Duration) = (false, false, 2.6f);
        (drips.Burst, drips.Rate, drips.Source) = (40, 60, new(0.13f, 0, 0.13f));
        (drips.Speed, drips.Spread, drips.Life, drips.Size) = ((0, 0.1f), 180, (0.3f, 0.4f), (0.012f, 0.026f));
        return drips;
    }
}
