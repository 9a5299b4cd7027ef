namespace Kitchen;

/// <summary>
/// Knows how far the child has come in its first lesson: order, book, dish. Saved numbers tell; if one of them is missing
/// the lesson begins anew.
/// </summary>
public sealed class TipsControl : KSingleton<TipsControl>
{
    private const string BookOpened = "FirstVeg", DishShown = "Recipe", DishChosen = "Finsh";
    private const float GlideTime = 1.2f, HandDelay = 0.4f;

    private static readonly Vector2 glide = new(34, 34); // units, away from the button and back

    public required Element BookMask { get; init; }      // what the light falls on
    public required Element DishesBookTip { get; init; } // where the hand points

    // ---- the first order

    public bool IsGuild() => !Saved.Has(BookOpened);
    public void SetIsGuild() => Saved.Set(BookOpened, 1);

    // ---- the first look into the book

    /// <summary>True once.</summary>
    public bool RecipeGuild()
    {
        if (Saved.Has(DishShown)) return false;
        Saved.Set(DishShown, 1);
        return true;
    }

    // ---- the first dish

    public bool IsEndGuild() => Saved.Whole(DishChosen) > 0;
    public void SetEndGudie() => Saved.Set(DishChosen, 1);

    // ---- all of it

    public bool IsEndAllGuideReadOnly() => Saved.Has(DishChosen) && Saved.Has(BookOpened) && Saved.Has(DishShown);

    /// <summary>Half a lesson is none: it is forgotten.</summary>
    public bool IsEndAllGuild()
    {
        if (IsEndAllGuideReadOnly()) return true;
        foreach (string step in (ReadOnlySpan<string>)[BookOpened, DishChosen, DishShown]) Saved.Remove(step);
        return false;
    }

    public void ShowUiBookGuild() => Tips.Instance.UEnterGuild(BookMask, DishesBookTip, glide, GlideTime, HandDelay);
    public void ExitUiBookGuild() => Tips.Instance.UExitGuild();
}
