/*
 * Registers a maker for each food that the mixer's procedures name, below the folder it is given.
 * Loose food from `plates` goes through Serve, which lays a Heap on a plate and gives its pieces
 * bodies; egg, flour and coconut come from makers of their own.
 */
using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Egg;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Mixer;

/// <summary>All that comes to the mixer, by the names that its procedures use.</summary>
internal static class MixerFoods
{
    private const float PlateRadius = 0.095f;
    private const float Bottom = 0.012f; // of the plate

    /// <summary>Loose food, as large as its plate wants it.</summary>
    private static readonly (string Name, PanFood Food)[] plates =
    [
        ("ZhuRou", PanFoods.Pork with { Size = 0.62f }),
        ("BaiCai", PanFoods.Cabbage with { Size = 0.55f }),
        ("HuangYou", new("butter", 3, "butter") { Size = 0.8f, Browns = false }),
        ("BingGan", new("biscuit", 6, "biscuit") { Browns = false }),
    ];

    public static void Register(string folder)
    {
        foreach (var (name, food) in plates)
            Templates.Add(folder + name, () => Serve(food));
        Templates.Add(folder + "JiDan", EggToCrack.OverJar);
        Templates.Add(folder + "MianFen", () => Bags.Flour(Lines.FlourInTheMixer));
        Templates.Add(folder + "YeRong", () => Bags.Coconut(Lines.CoconutInTheMixer));
    }

    private static SceneObject Serve(PanFood food)
    {
        var plate = new SceneObject("plate of food");
        plate.Add(
            new BallCollider
            {
                Radius = 0.12f,
                Middle = new(0, 0.03f, 0),
                IsZone = true,
            }
        );
        var pieces = plate.Add(SlidingTray.Food, new(0, Bottom, 0));
        pieces.Add(new Heap { Food = [food], Radius = PlateRadius });
        // Has to come after the Heap, whose pieces it looks for when it is created.
        pieces.Add(new Loose());
        return plate;
    }

    /// <summary>Its pieces can fall as soon as somebody lets them.</summary>
    private sealed class Loose : Component
    {
        protected override void Created()
        {
            // Only children that are there now get a body. MixerIngredientController.Drop lets
            // pieces fall by their Body and puts a child without one out of sight, so a piece that
            // is missed here would never fall into the jar.
            foreach (var piece in Object.Children)
                piece.Add(new Body { IsHeld = true });
        }
    }
}
