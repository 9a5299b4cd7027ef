using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Book;

/// <summary>What goes into a dish, stuck around its recipe where that has a page for itself.</summary>
public static class Stickers
{
    private const float Size = 132;

    private static readonly (Vector2 At, float Tilt)[] places =
    [
        (new(-140, 206), 10),
        (new(144, -216), -8),
        (new(-144, -214), -12),
    ];

    public static void Put(SceneObject page, string dish)
    {
        string[] food = dish switch
        {
            nameof(DishesType.chaodan) => ["tomato", "fried_egg"],
            nameof(DishesType.ChaoFan) => ["carrot", "spring_onion", "sausage"],
            _ => [],
        };
        for (int i = 0; i < food.Length; i++)
        {
            var sticker = page.Add(new SceneObject("sticker") { Turn = World.Turn(new(0, 0, places[i].Tilt)) });
            sticker.Add(
                new Picture
                {
                    Image = Assets.Image("icons/stickers/" + food[i]),
                    Size = new(Size),
                    Place = places[i].At,
                }
            );
        }
    }
}
