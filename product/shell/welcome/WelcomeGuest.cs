using Kitchen.Restaurant.Guests;

namespace Kelvo.Product;

/// <summary>Looks out of the restaurant's window for Pobbi, and is very hungry.</summary>
public sealed class WelcomeGuest : Component, IPressed
{
    private const string Giggle = "giggle";
    private const string Happy = "happy";
    private const float Patience = 4; // seconds

    private static readonly string[] pastimes = ["look_around", "hungry"];

    public required AnimalsType Animal { get; init; }

    private Animator gestures = null!;

    protected override void Created()
    {
        gestures = Object.Get<Animator>()!;
        Every(Patience, () => gestures.Trigger(Chance.Of(pastimes)));
    }

    /// <summary>There he is!</summary>
    public void Cheer() => gestures.Trigger(Happy);

    void IPressed.Pressed(Touch touch)
    {
        if (gestures.State().Name == Giggle)
            return;
        gestures.Trigger(Giggle);
        SoundData.PlayGiggle((int)Animal);
    }
}
