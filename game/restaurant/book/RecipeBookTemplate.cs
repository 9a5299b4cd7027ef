using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;

namespace Kitchen.Restaurant.Book;

/// <summary>The recipe book, far from the room, before a camera of its own that draws it over the picture.</summary>
public static class RecipeBookTemplate
{
    private const float OpenTime = 0.5f;
    private const float TurnTime = 0.6f;
    private const float TwinkleSize = 0.5f;
    private static readonly Vector3 hall = new(0, -20, 0),
        pages = new(40, -20, 0);
    private static readonly Vector3 button = new(0.95f, 0, 0.6f),
        halfway = new(0.6f, 0, 0.04f);

    public static SceneObject Create(BookManage buttons, Group buttonLayer)
    {
        var model = Art.Place("recipe_book");
        var hall = new SceneObject("recipe book") { At = RecipeBookTemplate.hall };
        var eye = hall.Add(model["camera_book"]).Get<Camera>()!;
        (eye.IsOn, eye.Casts, eye.Order) = (true, true, 2);

        var book = hall.Add(model["book"]);
        var places = book.Add(new SceneObject("places") { IsOn = false });
        SceneObject[] boxes = [.. Enumerable.Range(0, 2 * RecipePage.Places).Select(i => places.Add(book[$"box{i}"]))];
        foreach (var box in boxes)
            box.Add(new BoxCollider { Size = new(0.32f, 0.02f, 0.43f) }); // no gap between them: a large card is hit in its middle

        book.Add("paper", new(-0.03f, 0.07f, 0)).Add(new BoxCollider { Size = new(1.43f, 0.005f, 0.95f) }); // below the dishes
        book.Add(
            new Twinkle
            {
                Sparkles = hall.Add(new SceneObject("twinkle") { Scale = new(TwinkleSize) }).Add(Effects.Sparkles()),
            }
        );

        book.Add(new Animator { States = States(book) });
        book.Add(
            new RecipeBook
            {
                pageRenderers =
                [
                    .. new[]
                    {
                        "book_left/page_left",
                        "leaf/leaf_front",
                        "leaf/leaf_back",
                        "book_right/page_right",
                    }.Select(side => book[side].Get<Renderer>()!),
                ],
                pageTemplate = RecipePageTemplate.Create,
                pageContainer = hall.Add("pages", pages),
                defaultTexture = Assets.Image("icons/ui/panel"),
                uiCanvas = buttonLayer,
                _btnManager = buttons,
                collidersParent = places,
                colliders = boxes,
                unlockFx = hall.Add("confetti").Add(Effects.Confetti()),
                flyPositions = [default, halfway, book.At],
                endPos = button,
            }
        );
        return hall;
    }

    /// <summary>It opens, and a leaf turns, forwards or backwards.</summary>
    internal static AnimatorStates States(SceneObject book) =>
        new AnimatorStates()
            .Add(new("open", new("open", OpenTime, Unfold(book))) { SpeedFrom = "open_flag" })
            .Add(new("turn", new("turn", TurnTime, Leaf(book))) { SpeedFrom = "turn_flag" });

    private static Action<SceneObject, float> Unfold(SceneObject book)
    {
        var open = book["book_left"].Turn;
        return (thing, time) =>
            thing["book_left"].Turn = open * World.Turn(new(0, 0, 180 * (1 - Ease.InOutSine.At(time / OpenTime)))); // over the top, not through the pages
    }

    /// <summary>Over to the other side, bent most in the middle.</summary>
    private static Action<SceneObject, float> Leaf(SceneObject book)
    {
        return (thing, time) =>
        {
            float part = Ease.InOutSine.At(time / TurnTime);
            var leaf = thing["leaf"];
            leaf.Angles = new(0, 0, -180 * part);
            foreach (var side in leaf.Children)
                side.Get<Renderer>()!.SetShape("curl", 100 * MathF.Sin(part * MathF.PI));
        };
    }
}
