using System.Globalization;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Book;

/// <summary>What fingers do on its cards: only a tap that is meant chooses one, and a swipe turns the leaf.</summary>
public sealed partial class RecipeBook
{
    private const float Slip = 0.1f; // part of the window's shorter side: small fingers slip so far while they tap

    // seconds
    private const float Drumming = 0.6f; // at most, from one tap of a drumming hand to the next
    private const float Surprise = 3; // a drumming hand needs to see that the book has opened
    private const float Delight = 1; // over a new recipe: meanwhile no tap chooses another

    private readonly Dictionary<int, RecipeItem?> held = []; // by each finger, until that turns a leaf
    private bool isDrumming; // since the book wasn't open yet
    private float lastTap,
        openSince,
        boughtAt = float.NegativeInfinity;

    /// <summary>A recipe was just bought: a second finger, or a second tap, doesn't mean another one.</summary>
    public bool IsBusy => Time.Now - boughtAt < Delight;

    public void RecipeWasBought() => boughtAt = Time.Now;

    void IPressed.Pressed(Touch touch)
    {
        NoteTap();
        (held[touch.Finger] = ItemBelow(touch))?.Dip(true);
    }

    /// <summary>The leaf goes with the finger, once. Where there is none, that is said when it lifts.</summary>
    void IDragged.Dragged(Touch touch)
    {
        if (!held.TryGetValue(touch.Finger, out var item) || !IsSwipe(touch) || !CanTurn || IsBusy)
            return;
        TurnBy(touch.At - touch.PressedAt);
        if (!isTurning)
            return;
        item?.Dip(false);
        held.Remove(touch.Finger);
    }

    void IReleased.Released(Touch touch)
    {
        if (!held.TryGetValue(touch.Finger, out var item))
            return;
        item?.Dip(false);
        if (touch.WasLifted && IsSwipe(touch) && CanTurn && !IsBusy)
            Swipe(touch.At - touch.PressedAt, item);
    }

    void IClicked.Clicked(Touch touch) => OnPointerClick(touch);

    public void OnPointerClick(Touch touch)
    {
        if (IsSwipe(touch) || isDrumming || IsBusy)
            return;
        if (ItemBelow(touch) is { } item && item == held.GetValueOrDefault(touch.Finger))
            item.Click(); // the leaf may have been turned meanwhile
    }

    private static bool IsSwipe(Touch touch) =>
        Vector2.Distance(touch.At, touch.PressedAt) > Slip * Math.Min(Window.Size.X, Window.Size.Y);

    /// <summary>Sideways it turns the leaf. Where there is none, or somebody pulls at a picture, the hand shows what counts.</summary>
    private void Swipe(Vector2 way, RecipeItem? pulled)
    {
        TurnBy(way);
        if (isTurning)
            return;
        Sounds.Wobble();
        pulled?.ShakeItsHead();
        HelpingHand.TriedInVain();
    }

    private void TurnBy(Vector2 way)
    {
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            Turn(-MathF.Sign(way.X));
    }

    /// <summary>Who taps on and on where a guest's bubble was doesn't mean the card that lies there now.</summary>
    private void NoteTap()
    {
        isDrumming = !IsReady || (isDrumming && Time.Now - lastTap < Drumming && Time.Now - openSince < Surprise);
        lastTap = Time.Now;
    }

    /// <summary>Places are called box0 to box7.</summary>
    private RecipeItem? ItemBelow(Touch touch)
    {
        if (!CanTurn || !int.TryParse(touch.Object.Name.AsSpan(3), CultureInfo.InvariantCulture, out int place))
            return null;
        return GetPage(PageIndex * Spread + place / RecipePage.Places)?.ItemAt(place % RecipePage.Places);
    }
}
