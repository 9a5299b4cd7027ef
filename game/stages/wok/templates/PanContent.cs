using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>What is in the pan, made anew for each dish.</summary>
internal static class PanContent
{
    private const float StirForce = 60;
    private const float Pause = 4; // seconds of free play without a touch, then Pobbi speaks: it seldom lasts longer than 8
    private const float Generous = 1.2f; // so much larger than it looks is the pan for a finger
    private static readonly Colour hotFat = Colour.Hex(0xFFE08A);

    public static SceneObject Create()
    {
        var content = new SceneObject("pan content") { At = StoveSpots.Pan };
        var food = content.Add("foodParent");
        food.Add(new StirFryFoodCooking { smokeEffects = [content.Add("steam", new(0, 0.08f, 0)).Add(Steam())] });

        food.Add<NoneGetsLost>();

        var above = content.Add("above", new(0, 0.09f, 0));
        above.Add(new BallCollider { Radius = 0.22f, IsZone = true });
        content.Add(PanShape.Walls());
        var water = content.Add(PanWater.Create()).GetBelow<StirFryWater>()!;

        var surface = content.Add("surface");
        surface.Add(new MeshCollider { Mesh = PanShape.Surface, IsZone = true });
        var finger = surface.Add(new DragPan { colliderObj = Spatula(content), meshCollider = Grip(content) });
        surface.Add(new PanShake { Pan = finger });
        var sliding = food.Add(new SlidingFood());
        var mingles = food.Add(new Mingles { Finger = finger, Sliding = sliding });
        food.Add(
            new ShowsSlices
            {
                Finger = finger,
                Sliding = sliding,
                Places = mingles,
            }
        );

        content.Add("fat", new(0, 0.06f, 0)).Add(Fat()).Object.Add(new Splutter { Food = food, Water = water });
        content.Add(TossButton.Create());
        content.Add(new TossCheer());
        var timer = content.Add(new StirFryTimeControl());
        content.Add(
            new FreePlay
            {
                Timer = timer,
                Hint = StirHint(content, above),
                Food = food,
            }
        );
        content.Add(
            new StirFryDragFoodIndex
            {
                timer = timer,
                config = StirFryControllerWrapper.Procedures!,
                foodParent = food,
                foodCollider = above,
            }
        );
        return content;
    }

    /// <summary>The pan with its handle: it is pushed and shaken wherever a hand takes hold of it.</summary>
    private static SceneObject Grip(SceneObject content)
    {
        var wok = Art.Place("stations/wok/wok");
        var grip = content.Add(new SceneObject("grip") { Turn = wok.Turn, Scale = new(Generous) });
        grip.Add(new MeshCollider { Mesh = wok.Get<Renderer>()!.Mesh, IsZone = true });
        return grip;
    }

    /// <summary>Little of it: so near, large wisps would take as long to draw as the whole kitchen.</summary>
    public static Particles Steam()
    {
        var steam = Effects.Steam();
        (steam.Rate, steam.Size) = (4, (0.1f, 0.16f));
        (steam.StartsAlone, steam.Picture) = (false, Assets.Image("icons/fx/steam")); // no clouds: food must be seen
        return steam;
    }

    private static Particles Fat()
    {
        var fat = Effects.Splash(hotFat);
        (fat.Burst, fat.Speed, fat.Spread, fat.Size, fat.Source) = (
            22,
            (0.7f, 1.2f),
            50,
            (0.01f, 0.024f),
            new(0.1f, 0, 0.1f)
        );
        return fat;
    }

    private static SceneObject StirHint(SceneObject content, SceneObject above)
    {
        var hint = content.Add(Prompt.Create(Glove.Circle(above, 130), Lines.MixItUp, waits: TourObj.Soon));
        hint.Get<SpokenReminder>()!.Patience = Pause;
        hint.IsOn = false;
        return hint;
    }

    private static SceneObject Spatula(SceneObject content)
    {
        var spatula = Art.Place("stations/wok/spatula");
        return StirringTool(content, spatula, new PanBlade(spatula));
    }

    /// <summary>It pushes the food aside as a finger leads it; `model` is what is seen of it.</summary>
    public static SceneObject StirringTool(SceneObject parent, SceneObject model, PanBlade? blade = null)
    {
        var tool = parent.Add("stirrer");
        tool.Add(new BallCollider { Radius = 0.07f, IsZone = true });
        tool.Add(new StirFryStirrer { ingredientForceMultiplier = StirForce });
        tool.Add(new Scraping());
        parent.Add(model).Add(new Spatula { Tool = tool, Blade = blade });
        return tool;
    }
}
