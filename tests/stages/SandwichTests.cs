using Kitchen.Foundation.Input;
using Kitchen.Stages.BowlFilling;

namespace Tests.Stages;

public class SandwichTests
{
    /// <summary>One swipe to the right goes through all that the child has laid, whatever lies to one side of the knife only.</summary>
    [Fact]
    public void OneSwipeCutsAllLayers()
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true });
        var table = SceneObject.Create("origin");
        var board = table.Add(new SceneObject("board"));
        var bread = board.Add(Layer("bread", 0, 0.2f));
        bread.Add(Layer("tomato", 0.03f, 0.15f));
        bread.Add(Layer("cheese", 0.06f, 0.15f));
        bread.Add(Layer("crumb", 0.09f, 0.02f)).At += new Vector3(0, 0, 0.08f);
        var finger = bread.Add(new SceneObject("cutter")).Add(new SlideInputReceiver());
        var cutter = finger.Object.Add(
            new CutSanMingZhi
            {
                ingredientTipTransform = board.Add(new SceneObject("tip") { At = new(-0.2f, 0, 0) }),
                ingredientEndTransform = board.Add(new SceneObject("end") { At = new(0.2f, 0, 0) }),
            }
        );

        Slide(-9);
        Assert.False(cutter.isCut);
        Slide(9);
        Slide(9);
        var (left, right) = (play.Named("left"), play.Named("right"));
        Assert.Equal([3, 4], new[] { Pieces(left), Pieces(right) }.Order());
        Assert.Equal(0.014f, MathF.Abs(left.WorldAt.Z - right.WorldAt.Z), 0.0001f);
        Assert.All(bread.AllBelow<Renderer>(withInactive: true), layer => Assert.False(layer.IsActive));

        void Slide(float way)
        {
            finger.OnSlideInputReceived(default, 0, way, finger.Object, 0);
            cutter.OnSliderInputReceived(finger);
        }
    }

    private static int Pieces(SceneObject half) => half.Children.Count(piece => piece.Get<MeshCutter>() != null);

    private static SceneObject Layer(string name, float height, float size)
    {
        var layer = new SceneObject(name) { At = new(0, height, 0) };
        layer.Add(new Renderer { Mesh = Engine.Tests.Shapes.Box(new(size, 0.02f, size)) });
        layer.Add(new MeshCollider());
        layer.Add<CapRegion>();
        layer.Add<MeshCutter>();
        return layer;
    }
}
