using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Stage;

namespace Kitchen.Dishes;

/// <summary>Spaghetti with tomato sauce and meatballs.</summary>
internal static class Spaghetti
{
    public static readonly Dish Dish = new(DishesType.yidalimian, RecipeCategory.WesternFood)
    {
        Page = 2,
        Recipe = 60,
        Earns = 55,
        Likes = 4,
        Stages = [new("noodles"), new("boil"), new("cut"), new("wok")],
    };
}
