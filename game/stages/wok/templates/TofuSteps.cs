using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Mince, bean paste and tofu.</summary>
internal static class TofuSteps
{
    private static readonly Colour sauce = Colour.Hex(0xD8401E, 0.82f);

    /// <summary>It will turn red.</summary>
    public static SceneObject Oil()
    {
        var step = OilStep.Create();
        RedOil.Prepare(step.GetBelow<OilColor>(withInactive: true)!.rend);
        return step;
    }

    /// <summary>What one carries is the heap; what falls into the pan are its crumbs.</summary>
    public static SceneObject Mince()
    {
        var dish = Art.Model("plates/plate_leaf");
        var heap = dish.Add("mince", new(0, 0.02f, 0));
        heap.Add(Art.Model("mince/mince_heap"));
        heap.Add("onions").Add(new Strewn { Food = PanFoods.OnionInMince });
        heap.Add(new DragNiuRou());
        var step = DishSteps.Serve(dish, heap, Lines.PutInTheMeat);
        var food = step.Add("food");
        food.Add(new Heap { Food = [PanFoods.Mince, PanFoods.OnionInMince], Radius = 0.12f });
        food.Add(new Waits());
        step.Add(new SoaksUp());
        return step;
    }

    /// <summary>A jar, and the spoon in it: the finger takes the spoon.</summary>
    public static SceneObject BeanPaste()
    {
        var spoon = new SceneObject("spoon") { At = new(0.03f, 0.03f, 0) };
        spoon.Add(new BallCollider { Radius = 0.17f, IsZone = true });
        var model = spoon.Add("model");
        model.Add(Art.Place("bean_paste/paste_spoon")).Pose = Pose.None with { Turn = World.Turn(new(0, 180, 0)) };
        var load = model.Add(Art.Place("bean_paste/paste_on_spoon"));
        load.Pose = Pose.None with { Scale = Vector3.Zero };
        var paste = spoon.Add("douban");
        foreach (var blob in Art.Place("bean_paste").Children.Where(one => one.Name.StartsWith("douban")).ToArray())
            paste.Add(blob).IsOn = false;
        spoon.Add(new Animator { States = new PasteSpoonActs(model, load).States() });
        var carried = spoon.Add(new DragCondiment4 { doubanjiang = paste });
        spoon.Add(new RedOil { Spoon = carried, Sauce = sauce });

        var tray = CondimentSteps.Tray(spoon, StoveSpots.AbovePan + 0.14f * Vector3.UnitY, Lines.AddTheBeanPaste);
        var jar = tray.Add(Art.Model("bean_paste/paste_jar", new(0, -0.1f, 0)));
        jar.Index = 1; // it leaves when the spoon has dropped all
        return tray;
    }

    /// <summary>A plate leans over the pan, and the cubes tumble in.</summary>
    public static SceneObject Tofu()
    {
        var step = new SceneObject("tofu") { At = StoveSpots.Pan };
        var plate = step.Add(Art.Place("plates/plate_coral"));
        plate.Pose = new(new(-0.24f, 0.34f, 0), World.Turn(new(0, 0, -50)), Vector3.One);
        var food = plate.Add("food", new(0, 0.02f, 0));
        food.Add(new Heap { Food = [PanFoods.Tofu] });
        step.Add(new MaPoDouFu { food = food });
        step.Add(new Leaves { Plate = plate, Food = food });
        return step;
    }

    /// <summary>It turns red, and the bean paste dissolves in it.</summary>
    public static SceneObject Water()
    {
        var hides = new StirFryHideObjects
        {
            objsToHide = [],
            mode = StirFryHideObjects.HideMode.ScaleAndDestroy,
            transitionDuration = 1.5f,
        };
        return CondimentSteps.Jug(
            0x9FD8F0,
            Lines.PourInTheWater,
            new MaPoDouFuWater
            {
                hides = hides,
                level = 0.5f,
                color = sauce,
                foodColor = Colour.Hex(0xFFDFC2), // tofu soaks it up
                changeTime = 2,
                stopPanMoving = true,
                oilAlpha = 0,
            },
            hides,
            new SauceSettles { Food = PanFoods.Tofu }
        );
    }
}

/// <summary>Pieces that stick in a heap of mince. They are only seen.</summary>
internal sealed class Strewn : Component
{
    private const float Room = 0.08f; // from the middle
    private const float Top = 0.052f;
    private const float Falls = 0.028f; // so much lower it is at the edge

    public required PanFood Food { get; init; }

    protected override void Created()
    {
        var pieces = Food.Make(Object);
        for (int i = 0; i < pieces.Count; i++)
        {
            var spot = Sunflower.Seed(i, pieces.Count);
            pieces[i].Get<Collider>()?.DestroyNow();
            pieces[i].At = new(spot.X * Room, Top - Falls * spot.LengthSquared(), spot.Y * Room);
            pieces[i].Turn = World.Turn(new(spot.Y * 50, i * 70, 90 - spot.X * 50));
        }
    }
}

/// <summary>Its pieces are not there yet.</summary>
[Order(1)] // when they have been made
internal sealed class Waits : Component
{
    protected override void FirstFrame()
    {
        foreach (var piece in Object.Children)
            piece.IsOn = false;
    }
}

/// <summary>Once it has left its dish it draws the oil in the pan together, and drinks some of it.</summary>
internal sealed class SoaksUp : Component
{
    private const float Left = 0.78f; // of the pool's width
    private const float Delay = 0.4f;
    private const float Seconds = 2;

    protected override void FirstFrame() =>
        Object.GetBelow<DragNiuRou>()!.OnPour += (_, _) =>
            Scene.First<OilColor>()?.Object.ScaleTo(Left, Seconds).With(delay: Delay);
}

/// <summary>An empty plate rises out of the picture.</summary>
internal sealed class Leaves : Component
{
    private const float Delay = 0.8f; // seconds at least
    private const float Seconds = 0.6f;

    public required SceneObject Plate { get; init; }
    public required SceneObject Food { get; init; } // on it

    protected override void FirstFrame() => Run(Leave());

    private Routine Leave()
    {
        yield return Wait.Seconds(Delay);
        yield return Wait.Until(() => Food.Children.Count == 0);
        yield return Plate.MoveTo(Plate.WorldAt + Vector3.UnitY, Seconds, Ease.InQuad);
        Plate.Destroy();
    }
}
