using Kitchen.Foundation.Sound;

namespace Kitchen.Foundation.Interface;

/// <summary>
/// The button with the house. What was begun is lost behind it, and small fingers tap whatever is round and shiny: so the
/// first tap only makes it grow and swing, the next one leaves, unless something else was touched in between.
/// </summary>
public sealed class WayOut : Component
{
    private const float Asking = 3; // seconds that it waits for the second tap
    private const float Grown = 1.25f;
    private const float GrowTime = 0.3f; // seconds
    private const float Swing = 12; // degrees
    private const float Swings = 5; // while it asks

    public required Action Leave { get; init; }

    private Tween? asking;

    public static SceneObject Create(float size, Action leave)
    {
        var button = Pieces.Disc("home", size);
        button.Get<Button>()!.Clicked += button.Add(new WayOut { Leave = leave }).Tapped;
        return button;
    }

    private void Tapped()
    {
        if (asking is { HasEnded: false })
        {
            Leave();
            return;
        }
        Sounds.Tap();
        asking = Tweens.Value(0, Asking, Asking, Ask, Ease.Linear, owner: this);
    }

    /// <summary>Buttons keep their presses for themselves: this one was meant for something else.</summary>
    protected override void Update()
    {
        if (!Pointer.WentDown || asking is not { HasEnded: false })
            return;
        asking.Stop();
        Object.ScaleTo(1, GrowTime);
        Object.TurnTo(Quaternion.Identity, GrowTime);
    }

    private void Ask(float seconds)
    {
        float grown = Math.Clamp(Math.Min(seconds, Asking - seconds) / GrowTime, 0, 1);
        Object.Scale = new(1 + (Grown - 1) * Ease.InOutSine.At(grown));
        Object.Turn = World.Turn(new(0, 0, grown * Swing * MathF.Sin(seconds / Asking * Swings * MathF.Tau)));
    }
}
