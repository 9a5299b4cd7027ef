/*
 * Assembles the flat menu before the given camera: a leaf, five cards that both sides share, and
 * one group of dish pictures for each side. `BookButton` turns the leaf and switches cards and
 * sides, `PageMesList` holds the sides, and `CookBookManage` finds a dish's page. All three must
 * agree on five dishes a side and on the order of the same list.
 */
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Book;

/// <summary>The older, flat menu with ten dishes, five on each side of its leaf. The game makes the `RecipeBookTemplate`.</summary>
internal static class FlatMenuTemplate
{
    private const int Sides = 2;
    private const int DishesOnASide = 5;
    private const float Distance = 8;
    /// <summary>
    /// Shorter than the 0.7 seconds that `BookButton` waits, so the leaf lies flat before the cards
    /// return.
    /// </summary>
    private const float FlipTime = 0.6f;

    // units
    private const float Step = 196;
    private const float CardHeight = 240;
    private const float DishSize = 168;
    private const float ArrowSize = 96;
    private static readonly Vector2 leaf = new(1040, 380);

    public static SceneObject Create(Camera eye)
    {
        var menu = new SceneObject("flat menu");
        menu.Add(
            new Canvas
            {
                Kind = CanvasKind.BeforeCamera,
                View = eye,
                Distance = Distance,
            }
        );
        var paper = menu.Add("leaf");
        paper.Add(
            new Picture
            {
                Image = Assets.Image("icons/ui/panel"),
                Size = leaf,
                Edge = 60,
            }
        );
        // Values of zero and below are left out, and the first ten of the rest are taken in the
        // enum's order.
        List<DishesType> dishes = [.. Enum.GetValues<DishesType>().Where(dish => dish > 0).Take(Sides * DishesOnASide)];
        List<SceneObject> cards = [.. Enumerable.Range(0, DishesOnASide).Select(Card)];
        // Ten dishes give two groups of five; their order is the one that `FlipState` counts in.
        List<SceneObject> sides = [.. dishes.Chunk(DishesOnASide).Select(Side)];

        var texts = menu.Add(new PageMesList { pageMesList = sides });
        var button = menu.Add(
            new BookButton
            {
                bookButAnim = paper.Add(new Animator { States = States }),
                pageMesList = texts,
                arrayList = cards,
                VegList = dishes,
            }
        );
        // The light's target is the first card, whichever dish is looked for.
        menu.Add(
            new CookBookManage
            {
                VegList = dishes,
                bookButton = button,
                guildPos = cards[0],
            }
        );
        // The left arrow goes back to the first side and the right one on to the second; at either
        // end `BookButton` ignores the tap.
        Control("arrow_left", Align.Left, new(68, 0), button.FlipROver);
        Control("arrow_right", Align.Right, new(-68, 0), button.FlipLOver);
        Control("close", Align.TopRight, new(-68, -68), button.CloseMenu);
        return menu;

        SceneObject Card(int place)
        {
            // Cards and dish pictures are children of the leaf, so they would shrink and tilt
            // along with it. The cards start switched off until `AppearPropButList` shows them.
            var card = paper.Add(Pieces.Icon($"card_{place}", 1));
            (card.IsOn, card.Get<Picture>()!.Size) = (false, new(Step, CardHeight));
            card.Get<Element>()!.Place = At(place);
            card.Add<Button>();
            return card;
        }

        SceneObject Side(DishesType[] dishes)
        {
            var side = paper.Add("dishes");
            for (int i = 0; i < dishes.Length; i++)
                side.Add($"{dishes[i]}")
                    .Add(
                        new Picture
                        {
                            Image = Assets.Image($"icons/dishes/{dishes[i]}"),
                            Size = new(DishSize),
                            Place = At(i),
                        }
                    );
            return side;
        }

        void Control(string icon, Align spot, Vector2 place, Action clicked) =>
            menu.Add(Pieces.Disc(icon, ArrowSize, clicked)).Get<Element>()!.PutAt(spot, place);
    }

    /// <summary>
    /// Counts from the middle card: places 0 to 4 stand at -392, -196, 0, 196 and 392. Cards and
    /// dishes both use it, which keeps each picture on its card.
    /// </summary>
    private static Vector2 At(int place) => new((place - (DishesOnASide - 1) / 2f) * Step, 0);

    /// <summary>
    /// The trigger names must be the very ones that `BookButton` passes to `Trigger`.
    /// </summary>
    private static AnimatorStates States =>
        new AnimatorStates()
            .Still("lies")
            .Add(new("逆翻", Flip("left", 1)))
            .Add(new("正翻", Flip("right", -1)))
            .Go(null, "逆翻", trigger: "逆翻")
            .Go(null, "正翻", trigger: "正翻");

    /// <summary>Narrow in the middle of the way, and a little aslant.</summary>
    private static Clip Flip(string name, int way) =>
        new(
            name,
            FlipTime,
            (leaf, time) =>
            {
                // `part` runs from 0 to 1. At half time, 0.3 seconds, the width is 0 and the tilt
                // 6 times `way`; at both ends the width is 1 and the tilt 0. Without `Abs` the
                // cosine would leave the leaf mirrored in the second half.
                float part = Ease.InOutSine.At(time / FlipTime);
                leaf.Scale = new(MathF.Abs(MathF.Cos(part * MathF.PI)), 1, 1);
                leaf.Angles = new(0, 0, way * 6 * MathF.Sin(part * MathF.PI));
            }
        );
}
