using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>A wooden spoon full of garlic. The bits that fall are others, hidden until then.</summary>
internal static class GarlicSpoon
{
    private const int Bits = 10;
    private const float TipTime = 0.4f;

    public static SceneObject Create()
    {
        var whole = new SceneObject("garlic");
        var spoon = whole.Add("mushaozi", new(0, 0.06f, 0));
        var wood = spoon.Add(Art.Model("spoon/spoon", size: 1.3f));
        var load = wood.Add("load", new(0, 0.015f, 0));
        var falling = whole.Add("falling");
        for (int i = 0; i < Bits; i++)
        {
            var spot = Sunflower.Seed(i, Bits) * 0.026f;
            var at = new Vector3(spot.X, 0.004f * (i % 3), spot.Y);
            Bit(load, at);
            var bit = Bit(falling, at * 2);
            bit.Add(new BallCollider { Radius = 0.014f });
            bit.Add(new Body());
            bit.IsOn = false;
        }
        var drag = spoon.Add(new IngredientDragDropArea());
        spoon.Add(BoxCollider.Zone(new(0.4f, 0.35f, 0.2f), at: new(0.05f, 0.1f, 0)));
        spoon.Add(new Animator { States = States() });
        spoon.Add(new SuanRongSpoon());
        whole.Add(
            new StirStageCommonStepSuanRong
            {
                ingredientContainer = falling,
                spoon = drag,
                Voice = Lines.PutInTheGarlic,
            }
        );
        return whole;
    }

    private static SceneObject Bit(SceneObject parent, Vector3 at)
    {
        var bit = parent.Add(Art.Model("garlic_crumb/garlic_crumb", at));
        return bit;
    }

    private static AnimatorStates States() => new AnimatorStates().Still("rest").Add(new Clip("Pour", TipTime, Tip));

    private static void Tip(SceneObject spoon, float time)
    {
        var wood = spoon.Children[0];
        wood.Turn = World.Turn(new(0, 0, 55 * Ease.InOutSine.At(time / TipTime)));
        wood["load"].IsOn = time < TipTime;
    }
}
