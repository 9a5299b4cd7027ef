using System.Globalization;

namespace Kitchen.Restaurant.Book;

/// <summary>Fingers on the recipes. Small ones often tap without meaning a card: nothing is bought or cooked by that.</summary>
public sealed partial class RecipeBook : IPressed, IReleased, IClicked
{
    private const float Slip = 0.1f; // of the window's shorter side: a longer way is no tap

    // seconds
    private const float Drumming = 0.6f; // between two taps of a hand that taps on and on, at most
    private const float Delight = 1; // until the next tap counts after a recipe was bought

    /// <summary>A recipe was just bought: a second finger, or a second tap, doesn't mean another one.</summary>
    public bool IsBusy => Time.Now - boughtAt < Delight;

    private readonly Dictionary<int, RecipeItem?> held = []; // by each finger
    private bool isDrumming; // since the book wasn't open yet
    private float lastTap,
        boughtAt = float.NegativeInfinity;

    void IPressed.Pressed(Touch touch)
    {
        NoteTap();
        (held[touch.Finger] = ItemBelow(touch))?.Dip(true);
    }

    void IReleased.Released(Touch touch) => held.GetValueOrDefault(touch.Finger)?.Dip(false);

    void IClicked.Clicked(Touch touch) => OnPointerClick(touch);

    public void OnPointerClick(Touch touch)
    {
        float slip = Vector2.Distance(touch.At, touch.PressedAt) / Math.Min(Window.Size.X, Window.Size.Y);
        if (slip > Slip || isDrumming || IsBusy)
            return;
        if (ItemBelow(touch) is { } item && item == held[touch.Finger])
            item.Click(); // the leaf may have been turned meanwhile
    }

    /// <summary>Who taps on and on where a guest's bubble was doesn't mean the card that lies there now.</summary>
    private void NoteTap()
    {
        isDrumming = !IsReady || (isDrumming && Time.Now - lastTap < Drumming);
        lastTap = Time.Now;
    }

    public void RecipeWasBought() => boughtAt = Time.Now;

    /// <summary>Places are called box0 to box7.</summary>
    private RecipeItem? ItemBelow(Touch touch)
    {
        if (!CanTurn || !int.TryParse(touch.Object.Name.AsSpan(3), CultureInfo.InvariantCulture, out int place))
            return null;
        return GetPage(PageIndex * Spread + place / RecipePage.Places)?.ItemAt(place % RecipePage.Places);
    }
}
