namespace Kitchen.Blocks.Hints;

public enum GestureKind
{
    Tap,
    Hold,
    Swipe,
    Carry,
    Pour, // carry over something and hold there
    Rub, // to and fro
    Circle,
    Shake, // quickly to and fro
}

/// <summary>
/// What a hint asks for, as data: whoever does just this has done what the hand shows. Without a hint it says what a finger
/// can do as long as its object is on.
/// </summary>
public sealed class Gesture : Component
{
    public required GestureKind Kind { get; init; }

    /// <summary>The finger's way in pixels, from 0, its beginning, to 1. It goes where the things are now.</summary>
    public required Func<float, Vector2> Way { get; init; }

    /// <summary>It goes on until the child has done enough.</summary>
    public bool Lasts => Kind is GestureKind.Hold or GestureKind.Rub or GestureKind.Circle or GestureKind.Shake;

    /// <summary>In which a calm hand goes the whole way.</summary>
    public float Seconds =>
        Kind switch
        {
            GestureKind.Tap => 0,
            GestureKind.Swipe => 0.8f,
            GestureKind.Carry => 1.1f,
            GestureKind.Pour => 4,
            GestureKind.Circle => 1.5f,
            GestureKind.Shake => 0.4f,
            _ => 1,
        };
}
