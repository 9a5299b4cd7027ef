using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>A wooden spoon full of sliced garlic. The slices that fall are others, hidden until then.</summary>
internal static class GarlicSpoon
{
    private const int Slices = 6;
    private const int Models = 4;
    private const float Room = 0.032f; // for their middles, on the spoon
    private const float Scatter = 2.6f; // so much farther apart they fall
    private const float Lean = 500; // degrees for each metre from the middle
    private const float Layer = 0.007f; // one lies so much higher than the one before
    private const float Floats = 0.009f; // so much thicker it is for the bowl: sauce doesn't cover it
    private const float TipTime = 0.4f;
    private static readonly Quaternion flat = World.Turn(new(0, 0, 90));

    public static SceneObject Create()
    {
        var whole = new SceneObject("garlic");
        var spoon = whole.Add("mushaozi", new(0, 0.06f, 0));
        var wood = spoon.Add(Art.Model("spoon/spoon", size: 1.3f));
        var load = wood.Add("load", new(0, 0.015f, 0));
        var falling = whole.Add("falling");
        for (int i = 0; i < Slices; i++)
        {
            var spot = Sunflower.Seed(Slices - 1 - i, Slices);
            var at = new Vector3(spot.X * Room, Layer * i, spot.Y * Room);
            Slice(load, i, at);
            var slice = Slice(falling, i, at * Scatter);
            slice.Add(new BoxCollider { Size = slice.Get<Renderer>()!.Mesh.Bounds.Size + Floats * Vector3.UnitX });
            slice.Add(new Body());
            slice.IsOn = false;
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

    /// <summary>It lies flat, or nearly so.</summary>
    internal static SceneObject Slice(SceneObject parent, int number, Vector3 at)
    {
        var slice = parent.Add(Art.Place($"garlic_slices/garlic_slice_{number % Models}"));
        var lean = World.Turn(new(at.Z * Lean, number * 70, -at.X * Lean));
        slice.Pose = new(at, lean * flat, Vector3.One);
        return slice;
    }

    private static AnimatorStates States() => new AnimatorStates().Still("rest").Add(new Clip("Pour", TipTime, Tip));

    private static void Tip(SceneObject spoon, float time)
    {
        var wood = spoon.Children[0];
        wood.Turn = World.Turn(new(0, 0, 55 * Ease.InOutSine.At(time / TipTime)));
        wood["load"].IsOn = time < TipTime;
    }
}
