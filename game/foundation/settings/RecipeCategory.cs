namespace Kitchen.Foundation.Settings;

public enum RecipeCategory
{
    ChineseFood,
    WesternFood,
    Dessert,
}
