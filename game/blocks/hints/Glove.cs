using Kitchen.Blocks.Condiments;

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
    private const float BowlHeight = 0.6f; // bowls are seen from the side
    private static readonly Vector2 lifted = new(50, -64); // a finger that doesn't touch

    // a tool that is held over something; seconds
    private const float Fades = 0.2f;
    private const float TakesIt = 0.3f;
    private const float SetsOff = 0.6f;
    private const float GetsThere = 0.9f;
    private const float Pours = 2; // at least
    private const float Paints = 4;
    private const float LetsGo = 0.4f;

    /// <summary>Taps the thing again and again, and each time a ring spreads. `view` sees the thing, if not the main camera.</summary>
    public static SceneObject Tap(SceneObject thing, Vector3 offset = default, Camera? view = null) =>
        Press(GestureKind.Tap, thing, offset, view, seconds: 1.1f, touches: 0.4f, leaves: 0.55f, spread: 1);

    /// <summary>Stays down on the thing, while a ring grows around the finger.</summary>
    public static SceneObject Hold(SceneObject thing, Vector3 offset = default, Camera? view = null) =>
        Press(GestureKind.Hold, thing, offset, view, seconds: 2.6f, touches: 0.2f, leaves: 0.85f, spread: 0.85f);

    /// <summary>
    /// Leaves the thing that it has held, and a ring bursts there. It isn't asked for but always seen, also by whoever has a
    /// finger down: see <see cref="Prompt.LetGo"/>.
    /// </summary>
    public static SceneObject LetGo(SceneObject thing, Vector3 offset = default)
    {
        const float Seconds = 1.5f;
        const float Leaves = 0.35f; // share of the time
        const float High = 1.6f; // a real finger covers half of the hand
        var hint = Create(
            null,
            thing,
            offset,
            Seconds,
            Rest,
            part =>
            {
                float up = Ease.OutQuad.At((part - Leaves) / 0.2f) - Ease.InOutSine.At((part - 0.85f) / 0.15f);
                return new(Press: 1 - up, Lift: High * up);
            }
        );
        AddRing(hint, Seconds, part => Math.Clamp((part - Leaves) / 0.4f, 0, 1));
        return hint;
    }

    /// <summary>
    /// Goes round the thing, clockwise unless told otherwise, `radius` in units of the screen. `height`: share of its width;
    /// 1 for a crank that faces the child.
    /// </summary>
    public static SceneObject Circle(
        SceneObject thing,
        float radius,
        Vector3 offset = default,
        bool isAnticlockwise = false,
        float height = BowlHeight
    ) =>
        Create(
            GestureKind.Circle,
            thing,
            offset,
            seconds: 1.5f,
            part =>
            {
                var (sin, cos) = MathF.SinCos(part * MathF.Tau);
                return new Vector2(isAnticlockwise ? -sin : sin, cos * height) * radius;
            },
            part => new(part)
        );

    /// <summary>Wipes over the thing, `way` long in units of the screen.</summary>
    public static SceneObject Swipe(SceneObject thing, Vector2 way, Vector3 offset = default) =>
        Create(
            GestureKind.Swipe,
            thing,
            offset,
            seconds: 1.6f,
            part => way * (part - 0.5f),
            part =>
                new(
                    Ease.InOutSine.At((part - 0.2f) / 0.5f),
                    Press: part is > 0.15f and < 0.75f ? 1 : 0,
                    Seen: ComesAndGoes(part)
                )
        );

    /// <summary>The same, `way` long in heights of the picture, whatever its shape.</summary>
    public static SceneObject SwipeFar(SceneObject thing, Vector2 way, Vector3 offset = default)
    {
        var hint = Swipe(thing, way, offset);
        hint.Get<OverThing>()!.IsFar = true;
        return hint;
    }

    /// <summary>Rubs to and fro over the thing, `way` long in units of the screen.</summary>
    public static SceneObject Rub(SceneObject thing, Vector2 way, Vector3 offset = default) =>
        Create(GestureKind.Rub, thing, offset, seconds: 1, ToAndFro(way), part => new(part));

    /// <summary>Takes hold of the thing and shakes it, `way` long in units of the screen. Then it rests for a moment.</summary>
    public static SceneObject Shake(SceneObject thing, Vector2 way, Vector3 offset = default)
    {
        const int Times = 3;
        const float Busy = 0.7f; // share of the time
        return Create(
            GestureKind.Shake,
            thing,
            offset,
            seconds: 1.8f,
            ToAndFro(way),
            part => part < Busy ? new(part / Busy * Times % 1) : new(0, Press: 0)
        );
    }

    /// <summary>Takes the thing to a point of the world; a picture of it may show how it will come along.</summary>
    public static SceneObject Carry(SceneObject thing, Vector3 to, Vector3 offset = default, Image? picture = null)
    {
        Picture? load = null;
        var hint = Create(
            GestureKind.Carry,
            thing,
            offset,
            seconds: 2.2f,
            Rest,
            part =>
            {
                bool isHeld = part is > 0.12f and < 0.8f;
                load?.Colour = Colour.White.WithAlpha(isHeld ? LoadAlpha : 0);
                return new(Ease.InOutSine.At((part - 0.2f) / 0.5f), Press: isHeld ? 1 : 0, Seen: ComesAndGoes(part));
            },
            to
        );
        if (picture == null)
            return hint;
        load = hint.Add("load")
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

    /// <summary>Takes a bottle over a point of the world and holds it there until it has poured; a shaker goes up and down.</summary>
    public static SceneObject Pour(SceneObject bottle, Vector3 to, Vector3 offset = default, bool shakes = true)
    {
        const int Times = 5;
        const float Height = 50;
        return HoldOver(
            bottle,
            to,
            offset,
            holds: Math.Max(Pours, bottle.Get<CondimentV2Base>()?.TimeToPour ?? 0),
            part => shakes ? new(0, Height * MathF.Sin(part * Times * MathF.Tau)) : Vector2.Zero
        );
    }

    /// <summary>
    /// Takes a brush to a point of the world and paints around it, `way` long in units of the screen. `bow`: by so much both
    /// ends of the way lie beside its middle.
    /// </summary>
    public static SceneObject Brush(
        SceneObject brush,
        Vector3 to,
        Vector2 way,
        Vector3 offset = default,
        Vector2 bow = default
    )
    {
        const int Times = 4;
        return HoldOver(
            brush,
            to,
            offset,
            Paints,
            part =>
            {
                float side = MathF.Sin(part * Times * MathF.Tau);
                return way * side / 2 + bow * side * side;
            }
        );
    }

    /// <summary>Down and up again. At which share of the time the finger `touches` and `leaves`, and the ring has `spread`.</summary>
    private static SceneObject Press(
        GestureKind kind,
        SceneObject thing,
        Vector3 offset,
        Camera? view,
        float seconds,
        float touches,
        float leaves,
        float spread
    )
    {
        var hint = Create(
            kind,
            thing,
            offset,
            seconds,
            Rest,
            part =>
            {
                float down =
                    part < touches
                        ? Ease.InQuad.At(part / touches)
                        : 1 - Ease.InOutSine.At((part - leaves) / (1 - leaves));
                return new(Press: down, Lift: 1 - down);
            }
        );
        hint.Get<OverThing>()!.View = view;
        AddRing(hint, seconds, part => Math.Clamp((part - touches) / (spread - touches), 0, 1));
        return hint;
    }

    /// <summary>`holds`: so many seconds over the point, with this `move`.</summary>
    private static SceneObject HoldOver(
        SceneObject tool,
        Vector3 to,
        Vector3 offset,
        float holds,
        Func<float, Vector2> move
    )
    {
        float busy = GetsThere + holds,
            seconds = SetsOff + busy + LetsGo,
            there = GetsThere / busy;
        return Create(
            GestureKind.Pour,
            tool,
            offset,
            seconds,
            part => move(Math.Max(part - there, 0) / (1 - there)),
            part =>
            {
                float time = part * seconds;
                return new(
                    Math.Clamp((time - SetsOff) / busy, 0, 1),
                    Press: time > TakesIt && time < SetsOff + busy ? 1 : 0,
                    Seen: Math.Clamp(Math.Min(time, seconds - time) / Fades, 0, 1)
                );
            },
            to,
            part => Ease.InOutSine.At(part / there)
        );
    }

    private static Vector2 Rest(float part) => Vector2.Zero;

    private static Func<float, Vector2> ToAndFro(Vector2 way) => part => way * (MathF.Sin(part * MathF.Tau) / 2);

    /// <summary>So that it doesn't jump from the end of its way back to the beginning.</summary>
    private static float ComesAndGoes(float part) => Math.Clamp(Math.Min(part, 1 - part) / 0.08f, 0, 1);

    private static void AddRing(SceneObject hint, float seconds, Func<float, float> grow)
    {
        var ring = hint.Add("ring").Add(new Picture { Image = Assets.Image("icons/fx/ring"), Size = new(RingSize) });
        ring.Object.Index = 0; // below the hand
        ring.Object.Add(ClipPlayer.Round(seconds, Spread));

        void Spread(float share)
        {
            float part = grow(share);
            ring.Object.Scale = new(Ease.OutQuad.At(part));
            ring.Colour = Colour.White.WithAlpha(1 - part);
        }
    }

    /// <summary>The hand at one moment: its share of the way, how hard it presses, how much of it is seen, how far it is lifted.</summary>
    private readonly record struct Moment(float Way = 0, float Press = 1, float Seen = 1, float Lift = 0);

    /// <summary>
    /// `way`: of its fingertip around the thing, in units of the screen. `play`: what the hand does, from the share of a
    /// round. `there`: how far it then is on its way to the point `to`. Without a `kind` nobody is to do the same.
    /// </summary>
    private static SceneObject Create(
        GestureKind? kind,
        SceneObject thing,
        Vector3 offset,
        float seconds,
        Func<float, Vector2> way,
        Func<float, Moment> play,
        Vector3? to = null,
        Func<float, float>? there = null
    )
    {
        there ??= static part => part;
        var hint = new SceneObject("hint");
        hint.Add(new Element { Size = Vector2.Zero });
        var arm = hint.Add("arm");
        var over = hint.Add(
            new OverThing
            {
                Thing = thing,
                Offset = offset,
                To = to,
                Arm = arm,
            }
        );
        if (kind is { } asked)
        {
            hint.Add(new IndicationUIController { disableObjectWhenDisabled = true });
            hint.Add(new Gesture { Kind = asked, Way = part => over.ToScreen(there(part), way(part)) });
        }

        var hand = arm.Add("glove");
        var picture = hand.Add(
            new Picture
            {
                Image = Assets.Image("icons/ui/glove"),
                Size = new(Size),
                Pivot = Fingertip,
            }
        );
        hand.Add(ClipPlayer.Round(seconds, Pose));
        return hint;

        void Pose(float part)
        {
            var now = play(part);
            over.Share = there(now.Way);
            arm.At = new(way(now.Way) * over.Unit, 0);
            picture.Colour = Colour.White.WithAlpha(now.Seen);
            hand.At = new(lifted * now.Lift, 0);
            hand.Scale = new(1 - (1 - Pressed) * now.Press);
        }
    }
}
