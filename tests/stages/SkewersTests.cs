using Kitchen.Stages.Barbecue;
using Kitchen.Stages.Skewers;
using Tests.Cooking;

namespace Tests.Stages;

public class SkewersTests
{
    /// <summary>Whatever a child has threaded, piece for piece, is what it grills.</summary>
    [Fact]
    public void TheGrillGetsTheChildsOwnSkewers()
    {
        using var play = Cook.Enter("shaokao", stage: 2);
        play.Until(() => ToothPickStageSubConroller.instance?.WaitingFood != null, atMost: 10);
        var stage = ToothPickStageSubConroller.instance!;
        var camera = play.Find<Camera>();

        // four mushrooms and slices of corn first, as no hand shows it
        foreach (string kind in new[] { "mushroom", "corn", "mushroom", "corn" })
        {
            var piece = stage.WaitingFood!.Children.Last(one => one.Name == kind);
            play.Swipe(Flat(camera.ToScreen(piece.WorldAt)), Flat(camera.ToScreen(stage.Tip)), 0.4f);
        }
        play.CookUntil(() => BarbecueStageSubController.instance is { currentBarbecueTime: > 0 });

        var grill = BarbecueStageSubController.instance!.ingredientParent;
        Assert.Equal(["0", "1", "2", "3", "4"], grill.Children.Select(skewer => skewer.Name));
        Assert.All(grill.Children, skewer => Assert.Equal(4, skewer.Children.Count));
        string[] meshes = [.. grill.Children[0].Children.Select(piece => Food(piece))];
        Assert.Equal(["mushroom", "corn", "mushroom", "corn"], meshes);
        Assert.All( // no piece is still turning as it leaves for the grill
            grill.Children.SelectMany(skewer => skewer.Children),
            piece => Assert.True(Vector3.Distance(Vector3.Transform(Vector3.UnitY, piece.Turn), Vector3.UnitY) < 0.01f)
        );
        Assert.DoesNotContain(Scenes.Active.Objects, thing => thing.Name == "ResultContainer"); // the tray has gone

        static string Food(SceneObject piece) =>
            new[] { "pork", "pepper", "squid", "mushroom", "corn" }.Single(name =>
                Art.Place("skewers/on_stick_" + name).Get<Renderer>()!.Mesh == piece.Get<Renderer>()!.Mesh
            );
    }

    /// <summary>Let go on the way, or pushed towards a full skewer, it lies where it was and can be taken again.</summary>
    [Fact]
    public void APieceThatMissesTheStickGoesBack()
    {
        using var play = Cook.Enter("shaokao", stage: 2);
        play.Until(() => ToothPickStageSubConroller.instance?.WaitingFood != null, atMost: 10);
        var stage = ToothPickStageSubConroller.instance!;
        var camera = play.Find<Camera>();
        var piece = stage.WaitingFood!.Children[0];
        var (place, at) = (piece.WorldAt, Flat(camera.ToScreen(piece.WorldAt)));

        play.Swipe(at, at + new Vector2(40, -60), 0.3f);
        Assert.True(piece.WorldAt.IsNear(place));
        play.Swipe(at, Flat(camera.ToScreen(stage.Tip)), 0.4f);
        Assert.Equal("IngredientParent", piece.Parent!.Name);
    }

    /// <summary>The pieces lie close together. What one sees below the finger is what it takes, or at least the same food.</summary>
    [Fact]
    public void WhoeverReachesForFoodGetsThatKind()
    {
        const int Grid = 10; // pixels
        using var play = Cook.Enter("shaokao", stage: 2);
        play.Until(() => ToothPickStageSubConroller.instance?.WaitingFood != null, atMost: 10);
        var stage = ToothPickStageSubConroller.instance!;
        var camera = play.Find<Camera>();
        (Collider Shape, SceneObject Piece)[] shapes =
        [
            .. stage.WaitingFood!.Children.Select(piece =>
                ((Collider)piece.Children[0].Add(new MeshCollider()), piece)
            ),
        ];
        Dictionary<Vector2, string> seen = [];
        for (int x = 0; x * Grid < Window.Size.X; x++)
        for (int y = 0; y * Grid < Window.Size.Y; y++)
        {
            float nearest = float.MaxValue;
            foreach (var (shape, piece) in shapes)
                if (shape.Hit(camera.Ray(Grid * new Vector2(x, y)), nearest, out var hit))
                    (nearest, seen[new(x, y)]) = (hit.Distance, piece.Name);
        }
        foreach (var (shape, _) in shapes)
            shape.DestroyNow();

        int taken = 0,
            tried = 0;
        foreach (var (place, kind) in seen)
        {
            if (!Sides(place).All(beside => seen.GetValueOrDefault(beside) == kind))
                continue;
            var finger = play.Press(place * Grid);
            tried++;
            taken += stage.draggedIngredient?.Name == kind ? 1 : 0;
            finger.Release();
            play.Step();
        }
        Assert.True(tried > 200);
        Assert.InRange(taken, tried * 0.95f, tried);

        static Vector2[] Sides(Vector2 at) =>
            [at + Vector2.UnitX, at - Vector2.UnitX, at + Vector2.UnitY, at - Vector2.UnitY];
    }

    /// <summary>Quick hands hold the next piece where the stick will be: it is pushed on as that comes.</summary>
    [Fact]
    public void TheNextStickComesToAWaitingPiece()
    {
        using var play = Cook.Enter("shaokao", stage: 2);
        play.Until(() => ToothPickStageSubConroller.instance?.ingredientContainer.IsActive == true, atMost: 10);
        var stage = ToothPickStageSubConroller.instance!;
        Assert.Null(stage.WaitingFood);
        var camera = play.Find<Camera>();
        var piece = stage.ingredientContainer.Children[0];
        var finger = play.Press(Flat(camera.ToScreen(piece.WorldAt))).MoveTo(Flat(camera.ToScreen(stage.Tip)), 0.2f);
        Assert.Null(stage.WaitingFood);
        finger.Rest(2);
        Assert.Equal("IngredientParent", piece.Parent!.Name);
    }

    /// <summary>Two children push a piece onto the stick in the same frame, and it has room for one: the other goes back.</summary>
    [Fact]
    public void AFullStickTakesNoMore()
    {
        using var play = Cook.Enter("shaokao", stage: 2);
        play.Until(() => ToothPickStageSubConroller.instance?.WaitingFood != null, atMost: 10);
        var stage = ToothPickStageSubConroller.instance!;
        var food = stage.WaitingFood!;
        int all = food.Children.Count;
        play.CookUntil(() => food.Children.Count == all - 3);
        var camera = play.Find<Camera>();
        SceneObject[] pieces = [food.Children[0], food.Children[^1]];
        for (int i = 0; i < pieces.Length; i++)
            play.Game.Hand.Press(i + 1, Flat(camera.ToScreen(pieces[i].WorldAt)));
        play.Step(2);
        for (int i = 0; i < pieces.Length; i++)
            play.Game.Hand.Move(i + 1, Flat(camera.ToScreen(stage.Tip)));
        play.Step();
        for (int i = 0; i < pieces.Length; i++)
            play.Game.Hand.Release(i + 1, Flat(camera.ToScreen(stage.Tip)));
        play.Step();

        Assert.Single(pieces, piece => piece.Parent == food);
        play.CookUntil(() => stage.resultContainer.Children.Count == 2);
    }

    private static Vector2 Flat(Vector3 pixel) => new(pixel.X, pixel.Y);
}
