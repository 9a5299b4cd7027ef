/*
 * Turns the flat menu's leaf between two sides and shows the dishes that belong to the side on
 * top. The arrows and `FlipToAimIcon` both end in `Flip`, which starts the animation, hides the
 * cards and brings them back after a delay. `FlipState` decides which turn is allowed and which
 * entry of `PageMesList` is shown.
 */
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Book;

/// <summary>An older, flat menu: one leaf with dishes on both sides. The game opens the <see cref="RecipeBook"/>.</summary>
public sealed class BookButton : Component
{
    // seconds
    private const float FlipTime = 0.7f;
    private const float OpenTime = 0.1f;
    private const float LightDelay = 1;
    private const float CloseTime = 0.8f;

    private const float LightSize = 0.3f;
    private static readonly Vector3 beside = new(0.2f, 0, 0);

    public required Animator bookButAnim { get; init; } // triggers "逆翻" and "正翻"
    public required PageMesList pageMesList { get; init; }
    public required List<SceneObject> arrayList { get; init; } // a page's dishes
    public List<DishesType> VegList { get; init; } = [];

    public RePlaceBState FlipState { get; private set; }

    public void FlipLOver()
    {
        if (FlipState == RePlaceBState.Middle)
            Flip("逆翻", RePlaceBState.Left);
    }

    public void FlipROver()
    {
        if (FlipState == RePlaceBState.Left)
            Flip("正翻", RePlaceBState.Middle);
    }

    private void Flip(string trigger, RePlaceBState state)
    {
        bookButAnim.Trigger(trigger);
        HidePropButList();
        // Changes at once, not when the leaf has landed: a second tap on the same arrow does
        // nothing, and the delayed call below already reads the new side.
        FlipState = state;
        Tweens.Call(FlipTime, AppearPropButList, this);
    }

    public void AppearPropButList()
    {
        foreach (var dish in arrayList)
            dish.IsOn = true;
        // The state's number is the index: `Middle` shows entry 0, `Left` entry 1, so the list
        // needs both.
        pageMesList.FlipInitAimPage((int)FlipState);
    }

    public void HidePropButList()
    {
        foreach (var dish in arrayList)
            dish.IsOn = false;
    }

    /// <summary>Shows a page and, in the first lesson, where its dish is.</summary>
    public void FlipToAimIcon(BookPage page, SceneObject target)
    {
        // `CookBookManage` can work out a page beyond the second, for instance 3 for the dish at
        // index 10; then nothing opens.
        if (page is not (BookPage.第一页 or BookPage.第二页))
            return;
        Tweens.Call(
            OpenTime,
            () =>
            {
                // For the second page the turn hides these cards again, and they return at about
                // 0.1 + 0.7 = 0.8 seconds. The light is timed from the same start and comes at 1
                // second, after them.
                AppearPropButList();
                if (page == BookPage.第二页)
                    FlipLOver();
            },
            this
        );
        Tweens.Call(LightDelay, () => TipsControl.Instance.GuildVegIcon(target.WorldAt + beside, LightSize), this);
    }

    public void CloseMenu() => Tweens.Call(CloseTime, () => Object.Destroy(), this);
}
