using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

/// <summary>The pot on its fire, with water, net and spoon.</summary>
internal static class BoilTemplate
{
    private const float StirTime = 3.5f; // seconds until a stew is done

    // of the pot, from its foot
    private const float Rim = 0.174f;
    private static readonly PanWater.Level empty = new(0.072f, 0.245f), // or a blue ring would stay around a stew's broth
        full = new(0.125f, 0.242f);
    private static readonly Vector2[] inside = [new(0.2f, 0.076f), new(0.222f, 0.1f), new(0.235f, 0.165f)]; // food swims
    private static readonly Vector2 sky = new(0.3f, 0.5f);

    // for fingers: small hands draw large circles
    public static readonly Vector3 Opening = new(0.5f, 0.14f, 0.5f),
        Generous = new(0.72f, 0.01f, 0.62f);
    public const float HandRadius = 120; // units of the screen

    private static readonly Vector3 dishNearer = new(0.05f, 0.043f, 0); // half on the stove's frame: also seen in narrow windows
    private static readonly Colour clear = Colour.Hex(0x8FDDEA, 0.72f),
        bubble = Colour.Hex(0xE6FBFF);

    public static SceneObject Place(SceneObject station)
    {
        var foot = station["pot"].At;
        var rim = foot + new Vector3(0, Rim, 0);
        station["pot/pot_water"].IsOn = false;
        var stage = station.Add("boiling stage");
        stage.Add(Fire(station["pot_flames"]));
        var progress = stage.Add("progress");
        progress.Add<BarSpot>();
        stage.Add(
            new BoilingStageController
            {
                pot = Pot(stage, foot),
                net = NetTemplate.Create(
                    stage,
                    station["pot/for_boil/pot_net"],
                    foot,
                    up: station["pot/for_boil/pot_net_up"].At.Y
                ),
                dishTrans = stage.Add("dish", station["pot_dish"].At + dishNearer),
                dragPlaneObj = stage.Add("plane", rim + new Vector3(0, 0.04f, 0)),
                progressPos = progress,
                completeFx = Effects.Over(stage, rim, Effects.Sparkles()),
                config = BoilDishes.Config,
            }
        );
        return stage;
    }

    /// <summary>For what is touched in the water.</summary>
    public static WaterSplash SplashAt(SceneObject stage, Vector3 foot) =>
        new() { Drops = Effects.Over(stage, foot, Effects.Splash(bubble)) };

    private static BoilingPot Pot(SceneObject stage, Vector3 foot)
    {
        var pot = stage.Add("boiling pot", foot);
        pot.Add(SplashAt(stage, foot));
        pot.Add(VesselWalls.Round(inside, sky));
        var food = pot.Add("food", new(0, inside[0].Y, 0));
        var drop = food.Add(BoxCollider.Zone(Opening, at: new(0, Rim, 0)));
        var surface = pot.Add(new SceneObject("surface") { At = new(0, 0.08f, 0), Layer = Layers.Number("Water") });
        var spoon = PanContent.StirringTool(pot, Art.Place("spoon"));
        spoon.Get<StirFryStirrer>()!.parent = food;
        spoon.Add(new StaysInPot { Pot = pot, Radius = inside[0].X });
        pot.Add(
            new BoilingPotStirer
            {
                targetCollider = surface.Add(BoxCollider.Zone(Generous)),
                stick = spoon.Get<Collider>()!,
                stirTime = StirTime,
            }
        );
        var hint = stage.Add(Prompt.Create(Glove.Circle(surface, HandRadius), Lines.StirThePot));
        return pot.Add(
            new BoilingPot
            {
                dropCollider = drop,
                water = Water(pot),
                tour = stage.Add("tour").Add(new TourObj { targetObj = hint, activateDelay = TourObj.Soon }),
            }
        );
    }

    private static StirFryWater Water(SceneObject pot)
    {
        var bubbles = PanWater.Bubbles(34);
        (bubbles.From, bubbles.To) = (bubble, bubble);
        var water = PanWater.Surface(pot.Add("water"), empty, full, bubbles);
        water.renderer.Material.Colour = clear;
        var steam = bubbles.Object.Add("steam").Add(Effects.Steam());
        (steam.Source, steam.Rate) = (new(0.6f, 0, 0.6f), 5);
        return water;
    }

    private static SceneObject Fire(SceneObject flames)
    {
        const float Flicker = 0.9f; // seconds
        const float Low = 0.66f; // or they would lick through the pot
        var fire = new SceneObject("fire");
        fire.Add(flames);
        flames.Scale = new(1, Low, 1);
        fire.Add(
            ClipPlayer.Round(
                Flicker,
                part => flames.Get<Renderer>()!.SetShape("flicker", 50 + 50 * MathF.Sin(part * MathF.Tau))
            )
        );
        return fire;
    }
}
