using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Book;

/// <summary>Finds a dish in the flat menu. The game's <see cref="RecipeManager"/> opens the recipe book at it.</summary>
public sealed class CookBookManage : Component
{
    private const int DishesOnAPage = 5;

    public required List<DishesType> VegList { get; init; }
    public required BookButton bookButton { get; init; }
    public required SceneObject guildPos { get; init; } // for the first lesson's light
    public bool isGuiild { get; init; }

    public void FlipOverToIcon(DishesType dish)
    {
        int place = VegList.IndexOf(dish);
        if (place < 0)
            ULog.Debug("Your VegName Exitence Fault");
        else
            bookButton.FlipToAimIcon((BookPage)(place / DishesOnAPage + 1), guildPos);
    }
}
