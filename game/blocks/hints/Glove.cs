namespace Kitchen.Blocks.Hints;

/// <summary>The white glove shows what to do: hints for an <see cref="IndicationUISetController"/>, each over a thing of the world or of the screen.</summary>
public static class Glove
{
    public const float Size = 190;
    public static readonly Vector2 Fingertip = new(0.27f, 0.94f); // in the picture

    // units
    private const float RingSize = 150;
    private const float LoadSize = 130;
    private const float LoadAlpha = 0.85f;
    private const float Pressed = 0.92f; // share of its size while it touches

    /// <summary>Taps the thing again and again, and each time a ring spreads. `view` sees the thing, if not the main camera.</summary>
    public static SceneObject Tap(SceneObject thing, Vector3 offset = default, Camera? view = null)
    {
        // the second: a share of the first
        const float Seconds = 1.1f;
        const float Touch = 0.4f;
        var hint = Create(
            thing,
            offset,
            Seconds,
            part =>
            {
                float down =
                    part < Touch ? Ease.InQuad.At(part / Touch) : 1 - Ease.InOutSine.At((part - 0.55f) / 0.45f);
                return (new Vector2(50, -64) * (1 - down), down, 1);
            }
        );
        hint.Get<OverThing>()!.View = view;
        var ring = hint.Add(new SceneObject("ring"))
            .Add(new Picture { Image = Assets.Image("icons/fx/ring"), Size = new(RingSize) });
        ring.Object.Index = 0; // below the hand
        ring.Object.Add(
            new ClipPlayer
            {
                Clip = new("spread", Seconds, Spread) { Loops = true },
                StartsAlone = true,
            }
        );
        return hint;

        void Spread(SceneObject thing, float time)
        {
            float part = Math.Clamp((time / Seconds - Touch) / (1 - Touch), 0, 1);
            thing.Scale = new(Ease.OutQuad.At(part));
            ring.Colour = Colour.White.WithAlpha(1 - part);
        }
    }

    /// <summary>Goes round the thing, `radius` in units of the screen. Bowls are seen from the side.</summary>
    public static SceneObject Circle(SceneObject thing, float radius, Vector3 offset = default) =>
        Create(
            thing,
            offset,
            seconds: 1.5f,
            part =>
            {
                var (sin, cos) = MathF.SinCos(part * MathF.Tau);
                return (new Vector2(sin, cos * 0.6f) * radius, 1, 1);
            }
        );

    /// <summary>Wipes over the thing, `way` long in units of the screen.</summary>
    public static SceneObject Swipe(SceneObject thing, Vector2 way, Vector3 offset = default) =>
        Create(
            thing,
            offset,
            seconds: 1.6f,
            part =>
                (
                    way * (Ease.InOutSine.At((part - 0.2f) / 0.5f) - 0.5f),
                    part is > 0.15f and < 0.75f ? 1 : 0,
                    ComesAndGoes(part)
                )
        );

    /// <summary>Takes the thing to a point of the world; a picture of it may show how it will come along.</summary>
    public static SceneObject Carry(SceneObject thing, Vector3 to, Vector3 offset = default, Image? picture = null)
    {
        OverThing? over = null;
        Picture? load = null;
        var hint = Create(
            thing,
            offset,
            seconds: 2.2f,
            part =>
            {
                over!.Share = Ease.InOutSine.At((part - 0.2f) / 0.5f);
                bool isHeld = part is > 0.12f and < 0.8f;
                if (load != null)
                    (load.Colour, load.Object.WorldTurn) = (
                        Colour.White.WithAlpha(isHeld ? LoadAlpha : 0),
                        Quaternion.Identity
                    );
                return (Vector2.Zero, isHeld ? 1 : 0, ComesAndGoes(part));
            }
        );
        over = hint.Get<OverThing>()!;
        over.To = to;
        if (picture == null)
            return hint;
        load = hint.Add(new SceneObject("load"))
            .Add(
                new Picture
                {
                    Image = picture,
                    Size = new(LoadSize),
                    Colour = Colour.Clear,
                }
            );
        load.Object.Index = 0; // below the hand
        return hint;
    }

    /// <summary>So that it doesn't jump from the end of its way back to the beginning.</summary>
    private static float ComesAndGoes(float part) => Math.Clamp(Math.Min(part, 1 - part) / 0.08f, 0, 1);

    /// <summary>`move`: where its fingertip is, how hard it presses and how much of it is seen, from the share of a round.</summary>
    private static SceneObject Create(
        SceneObject thing,
        Vector3 offset,
        float seconds,
        Func<float, (Vector2 At, float Press, float Seen)> move
    )
    {
        var hint = new SceneObject("hint");
        hint.Add(new Element { Size = Vector2.Zero });
        hint.Add(new OverThing { Thing = thing, Offset = offset });
        hint.Add(new IndicationUIController { disableObjectWhenDisabled = true });

        var hand = hint.Add(new SceneObject("glove"));
        var picture = hand.Add(
            new Picture
            {
                Image = Assets.Image("icons/ui/glove"),
                Size = new(Size),
                Pivot = Fingertip,
            }
        );
        hand.Add(
            new ClipPlayer
            {
                Clip = new("show", seconds, Pose) { Loops = true },
                StartsAlone = true,
            }
        );
        return hint;

        void Pose(SceneObject glove, float time)
        {
            var (at, press, seen) = move(time / seconds);
            picture.Colour = Colour.White.WithAlpha(seen);
            glove.At = new(at, 0);
            glove.Scale = new(1 - (1 - Pressed) * press);
        }
    }
}

/// <summary>Keeps a piece of the interface over a thing, or on the way from there to a point of the world.</summary>
public sealed class OverThing : Component
{
    public const float Lean = 55; // degrees: from below a hand would lie outside the picture

    // shares of the screen's height
    private const float Low = 0.3f;
    private const float Lowest = 0.2f;
    private const float Narrow = 1.3f; // width for each height

    public required SceneObject Thing { get; init; }
    public Vector3 Offset { get; init; }
    public Camera? View { get; set; }
    public Vector3 To { get; set; }
    public float Share { get; set; } // of that way

    protected override void SwitchedOn() => AfterUpdate();

    protected override void AfterUpdate()
    {
        if (Thing == null)
            return;
        var seen = Thing.ToWorld(Offset);
        if (Thing.GetAbove<Canvas>() is not { Kind: CanvasKind.Screen })
        {
            seen = (View ?? Camera).ToScreen(seen);
            if (Object.Scale.X != 0)
                Object.Scale = new(Math.Min(1, Math.Max(Window.Size.X / Window.Size.Y, 1) / Narrow)); // the world is small there
        }
        if (Share != 0)
            seen = Vector3.Lerp(seen, Camera.ToScreen(To), Share);
        Object.WorldAt = new(seen.X, seen.Y, Object.WorldAt.Z);
        float high = seen.Y / Window.Size.Y;
        Object.Turn = World.Turn(new(0, 0, Lean * Math.Clamp((Low - high) / (Low - Lowest), 0, 1)));
    }
}
