/*
 * Decorates a page of exactly three dishes with up to two tilted pictures, taken from the dishes'
 * own sticker names; `RecipePage.SetData` calls it once its cards are made.
 */
using Kitchen.Dishes;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>On a page with three dishes there is room beside the last one: something is stuck there that goes into them.</summary>
public static class Stickers
{
    private const float Size = 98;

    private static readonly (Vector2 At, float Tilt)[] places = [(new(-154, -196), 12), (new(153, -196), -10)];

    public static void Put(SceneObject page, RecipeConfigPageItem[] recipes)
    {
        if (recipes.Length != 3)
            return;
        // Dishes that aren't found or have no sticker drop out, and a sticker that two dishes
        // share counts once. A name outside `DishesType` throws.
        var food = recipes
            .Select(recipe => AllDishes.Find(Enum.Parse<DishesType>(recipe.dishName))?.Sticker)
            .OfType<string>()
            .Distinct();
        // `Zip` stops at the shorter list: a third sticker is left out, and a single one goes to
        // the left.
        foreach (var ((at, tilt), name) in places.Zip(food))
            page.Add(new SceneObject("sticker") { Turn = World.Turn(new(0, 0, tilt)) })
                .Add(
                    new Picture
                    {
                        Image = Assets.Image("icons/stickers/" + name),
                        Size = new(Size),
                        Place = at,
                    }
                );
    }
}
