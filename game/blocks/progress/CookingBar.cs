using Kitchen.Foundation.Stage;

namespace Kitchen.Blocks.Progress;

/// <summary>The kitchen's <see cref="ProgressBar"/>: a little flame runs along it towards the finished dish.</summary>
public sealed class CookingBar : Component
{
    public const float Size = 0.85f; // so it has room beside the strip of six stages

    private const float Width = 400;
    private const float Height = 62;
    private const float Edge = 40;
    private const float DishSize = 104;
    private const float FlameSize = 62;
    private const float Rim = 12;

    public required Element Flame { get; init; }
    public required Picture Fill { get; init; }
    public required Picture Dish { get; init; }

    public static SceneObject Create()
    {
        var canvas = new SceneObject("cooking bar");
        canvas.Add(new Canvas { Order = 5 });
        var place = canvas.Add("place");
        place.Add(new Element { Size = Vector2.Zero });
        var whole = place.Add("whole");
        var room = whole.Add(new SceneObject("room") { Scale = new(Size) });
        room.Add(new Element { Size = new(Width + DishSize, Height) });
        Piece("bar", "ui/bar", new(Width, Height), 0);
        var fill = Piece("fill", "ui/bar_fill", new(Width, Height), 0);
        (fill.Fill, fill.Filled) = (Engine.Fill.Right, 0);
        var dish = Piece("dish", "ui/blank", new(DishSize), Width / 2 - 18);
        var flame = Piece("flame", "fx/flame", new(FlameSize), 0);
        whole.Add(
            new CookingBar
            {
                Flame = flame,
                Fill = fill,
                Dish = dish,
            }
        );
        place.Add(new ProgressBar { rectTransfrom = flame });
        return canvas;

        Picture Piece(string name, string image, Vector2 size, float x)
        {
            var picture = room.Add(name)
                .Add(
                    new Picture
                    {
                        Image = Assets.Image("icons/" + image),
                        Size = size,
                        Place = new(x, 0),
                    }
                );
            if (size.X != size.Y)
                picture.Edge = Edge;
            return picture;
        }
    }

    public void LeadTo(DishesType dish) => Dish.Image = Assets.Image($"icons/dishes/{dish}");

    protected override void AfterUpdate() => Fill.Filled = (Flame.Place.X + Rim) / Width + 0.5f;
}
