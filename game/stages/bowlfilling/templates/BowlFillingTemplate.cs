using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>The stage's place in the kitchen: a laid mat. Fixed numbers count from `origin_bowl`.</summary>
public static class BowlFillingTemplate
{
    public static readonly KitchenStage Stage = new("bowl", "dough", Place)
    {
        Cooks = (dish, _) => Array.Exists(BowlDish.All, one => one.Name == dish),
        Register = Register,
    };

    private const float CarriedOver = 0.16f; // the worktop: above every bowl's rim
    private static readonly Vector3 onSushi = new(-0.1f, -0.04f, -0.01f);
    private static readonly Vector3 middle = new(-0.4f, 0.45f, 2.4f);
    private static readonly Colour spicy = Colour.Hex(0xF07468);

    private static SceneObject Place(SceneObject station)
    {
        var origin = station["origin_bowl"];
        var plane = origin.Add("dragging plane", middle + Vector3.UnitY * CarriedOver);
        var stage = origin.Add("BowlFillingStage");
        stage.Add(
            new BowlFillingStageController
            {
                centerTransform = stage.Add("center", middle),
                dataModel = new() { dishes = [.. BowlDish.All.Select(dish => dish.Data)] },
                draggingPlane = plane,
            }
        );
        return stage;
    }

    private static void Register()
    {
        foreach (var dish in BowlDish.All)
            dish.Register();
        Templates.Add(ShaLaController.Bottle, () => DressingBottle.Create(onSushi, wide: 0.6f, closer: 0.015f, spicy));
    }
}
