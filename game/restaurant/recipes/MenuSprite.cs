using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Recipes;

/// <summary>The dishes' pictures, and the thumb that praises them.</summary>
public static class MenuSprite
{
    public const string Thumb = "dianzan";

    private const string Folder = "DiningHall/MenuSprite/";

    public static Image? Of(string dish) => Assets.Data<Image>(Folder + dish);

    internal static void Register()
    {
        foreach (string dish in Enum.GetNames<DishesType>())
            Assets.Add(Folder + dish, () => Assets.Image("icons/dishes/" + dish));
        Assets.Add(Folder + Thumb, () => Assets.Image("icons/ui/like"));
    }
}
