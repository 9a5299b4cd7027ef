namespace Kitchen;

/// <summary>The white glove shows what to do: hints for an <see cref="IndicationUISetController"/>, each over a thing of the world or of the screen.</summary>
public static class Glove
{
    private const float Size = 190, RingSize = 150, Pressed = 0.92f; // units; share of its size while it touches
    private static readonly Vector2 fingertip = new(0.27f, 0.94f); // in the picture

    /// <summary>Taps the thing again and again, and each time a ring spreads.</summary>
    public static SceneObject Tap(SceneObject thing, Vector3 offset = default)
    {
        const float Seconds = 1.1f, Touch = 0.4f; // the second: a share of the first
        var hint = Create(thing, offset, Seconds, part =>
        {
            float down = part < Touch ? Ease.InQuad.At(part / Touch) : 1 - Ease.InOutSine.At((part - 0.55f) / 0.45f);
            return (new Vector2(50, -64) * (1 - down), down);
        });
        var ring = hint.Add(new SceneObject("ring")).Add(new Picture { Image = Assets.Image("icons/fx/ring"), Size = new(RingSize) });
        ring.Object.Index = 0; // below the hand
        ring.Object.Add(new ClipPlayer { Clip = new("spread", Seconds, Spread) { Loops = true }, StartsAlone = true });
        return hint;

        void Spread(SceneObject thing, float time)
        {
            float part = Math.Clamp((time / Seconds - Touch) / (1 - Touch), 0, 1);
            thing.Scale = new(Ease.OutQuad.At(part));
            ring.Colour = Colour.White.WithAlpha(1 - part);
        }
    }

    /// <summary>Goes round the thing, `radius` in units of the screen. Bowls are seen from the side.</summary>
    public static SceneObject Circle(SceneObject thing, float radius, Vector3 offset = default) => Create(thing, offset, seconds: 1.5f, part =>
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau);
        return (new Vector2(sin, cos * 0.6f) * radius, 1);
    });

    /// <summary>Wipes over the thing, `way` long in units of the screen.</summary>
    public static SceneObject Swipe(SceneObject thing, Vector2 way, Vector3 offset = default) => Create(thing, offset, seconds: 1.6f, part =>
        (way * (Ease.InOutSine.At((part - 0.2f) / 0.5f) - 0.5f), part is > 0.15f and < 0.75f ? 1 : 0));

    /// <summary>Takes the thing to a point of the world.</summary>
    public static SceneObject Carry(SceneObject thing, Vector3 to, Vector3 offset = default)
    {
        OverThing? over = null;
        var hint = Create(thing, offset, seconds: 2.2f, part =>
        {
            over!.Share = Ease.InOutSine.At((part - 0.2f) / 0.5f);
            return (Vector2.Zero, part is > 0.12f and < 0.8f ? 1 : 0);
        });
        over = hint.Get<OverThing>()!;
        over.To = to;
        return hint;
    }

    /// <summary>`move`: where its fingertip is and how hard it presses, from the share of a round.</summary>
    private static SceneObject Create(SceneObject thing, Vector3 offset, float seconds, Func<float, (Vector2 At, float Press)> move)
    {
        var hint = new SceneObject("hint");
        hint.Add(new Element { Size = Vector2.Zero });
        hint.Add(new OverThing { Thing = thing, Offset = offset });
        hint.Add(new IndicationUIController { disableObjectWhenDisabled = true });

        var hand = hint.Add(new SceneObject("glove"));
        hand.Add(new Picture { Image = Assets.Image("icons/ui/glove"), Size = new(Size), Pivot = fingertip });
        hand.Add(new ClipPlayer { Clip = new("show", seconds, Pose) { Loops = true }, StartsAlone = true });
        return hint;

        void Pose(SceneObject glove, float time)
        {
            var (at, press) = move(time / seconds);
            glove.At = new(at, 0);
            glove.Scale = new(1 - (1 - Pressed) * press);
        }
    }
}

/// <summary>Keeps a piece of the interface over a thing, or on the way from there to a point of the world.</summary>
public sealed class OverThing : Component
{
    private const float Low = 0.3f, Lowest = 0.2f, Lean = 55; // shares of the screen's height; degrees

    public required SceneObject Thing { get; init; }
    public Vector3 Offset { get; init; }
    public Vector3 To { get; set; }
    public float Share { get; set; } // of that way

    protected override void SwitchedOn() => AfterUpdate();

    protected override void AfterUpdate()
    {
        if (Thing == null) return;
        var seen = Thing.ToWorld(Offset);
        if (Thing.GetAbove<Canvas>() is not { Kind: CanvasKind.Screen }) seen = Camera.ToScreen(seen);
        if (Share != 0) seen = Vector3.Lerp(seen, Camera.ToScreen(To), Share);
        Object.WorldAt = new(seen.X, seen.Y, Object.WorldAt.Z);
        float high = seen.Y / Window.Size.Y;
        Object.Turn = World.Turn(new(0, 0, Lean * Math.Clamp((Low - high) / (Low - Lowest), 0, 1))); // a hand from below would lie outside
    }
}
