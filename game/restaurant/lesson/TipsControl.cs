using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Lesson;

/// <summary>
/// Knows how far the child has come in its first lesson: order, book, dish. Saved numbers tell; if one of them is missing
/// the lesson begins anew.
/// </summary>
public sealed partial class TipsControl : KSingleton<TipsControl>
{
    private const string BookOpened = nameof(Guild.FirstVeg);
    private const string DishShown = nameof(Guild.Recipe);
    private const string DishChosen = nameof(Guild.Finsh);
    private const string Over = nameof(Guild.Over);
    private const string Arrow = nameof(KitchGuild.Arrow);
    private const float GlideTime = 1.2f;
    private const float HandDelay = 0.4f;

    private static readonly Vector2 glide = new(64, -8); // units, away from the button and back

    public required Element BookMask { get; init; } // what the light falls on
    public required Element DishesBookTip { get; init; } // where the hand points
    public required SceneObject FlyingWish { get; init; }

    // ---- the first order

    public bool IsGuild() => !Saved.Has(BookOpened);

    public void SetIsGuild() => Saved.Set(BookOpened, 1);

    /// <summary>The order was taken: it counts as learnt.</summary>
    public void EndGuild()
    {
        if (Saved.Whole(BookOpened) == 1)
            Saved.Set(BookOpened, -1);
    }

    // ---- the first look into the book

    public bool RecipeGuild() => IsFirstTime(DishShown);

    /// <summary>A light on a place in the world, as long as the first order is due.</summary>
    public void GuildVegIcon(Vector3 worldPoint, float scale)
    {
        if (IsGuild())
            UMaskControl.Instance.MaskVector3Pos(worldPoint, scale);
    }

    // ---- the first dish

    public bool IsEndGuild() => Saved.Whole(DishChosen) > 0;

    public void SetEndGudie() => Saved.Set(DishChosen, 1);

    // ---- all of it

    public bool IsEndAllGuideReadOnly() => Saved.Has(DishChosen) && Saved.Has(BookOpened) && Saved.Has(DishShown);

    /// <summary>Whether the first lesson is learnt. If a part is missing, all of it begins anew.</summary>
    public bool IsEndAllGuild()
    {
        if (IsEndAllGuideReadOnly())
            return true;
        foreach (string step in (ReadOnlySpan<string>)[BookOpened, DishChosen, DishShown])
            Saved.Remove(step);
        return false;
    }

    // ---- further lessons

    public bool IsEndFinalGuild() => IsFirstTime(Over);

    public bool IsCookiesGuild() => IsFirstTime(Arrow);

    private static bool IsFirstTime(string lesson)
    {
        if (Saved.Has(lesson))
            return false;
        Saved.Set(lesson, 1);
        return true;
    }

    // ---- the hand

    public void ShowUiBookGuild()
    {
        Tips.Instance.UEnterGuild(BookMask, DishesBookTip, glide, GlideTime, HandDelay);
        FlyingWish.IsOn = true;
    }

    public void ExitUiBookGuild()
    {
        Tips.Instance.UExitGuild();
        FlyingWish.IsOn = false;
    }

    protected override void Update()
    {
        if (Game.IsForDevelopers && Keys.WentDown(Key.T))
            ShowUiBookGuild();
    }
}
