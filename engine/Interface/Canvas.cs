namespace Engine;

public enum CanvasKind
{
    Screen,
    BeforeCamera,
    World,
}

/// <summary>
/// Holds a piece of interface. Screen canvases measure 1366 x 768 units, scaled to the window's height: in a wider window
/// there is more at the sides. In one that is taller than wide they are 768 units wide, with more above and below. Its
/// elements are the objects below it. Unless it stands in the world it places its own object: on the screen a point of the
/// world is a pixel.
/// </summary>
[Order(int.MinValue)]
public sealed class Canvas : Component
{
    public const float Width = 1366;
    public const float Height = 768;

    private static readonly PerGame<List<Canvas>> shown = new(() => []);

    private Vector2 pixels = new(1280, 720); // what it fills
    private bool hasFitted;
    private Camera? main;

    public CanvasKind Kind
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    /// <summary>Before which it stands, or whose finger it takes; null: the main one.</summary>
    public Camera? View
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }
    public float Distance
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = 1;
    public Vector2 Units
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = new(Width, Height);

    /// <summary>Higher ones lie on top.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (IsActive)
                Line();
        }
    }

    /// <summary>Its size in units, now.</summary>
    public Vector2 Size => Kind == CanvasKind.World ? Units : pixels / PixelsForUnit;
    internal Area Area => new(-Size / 2, Size);
    private float PixelsForUnit => Math.Min(pixels.X, pixels.Y) / Units.Y;

    /// <summary>Pixels for one unit; in the world, as its camera sees the canvas's middle.</summary>
    public float Scale
    {
        get
        {
            if (Kind != CanvasKind.World)
                return PixelsForUnit;
            return Eye is { } eye ? Object.WorldScale.Y * PixelsAt(eye, Object.WorldAt) : 1;
        }
    }

    /// <summary>Those that are on, lowest first.</summary>
    internal static List<Canvas> Shown => shown.Value;

    internal Camera? Eye =>
        View.Alive() ?? (main = main.Alive() ?? (Scene.HasCamera || Scenes.Active.HasCamera ? Scene.Camera : null));

    /// <summary>One in the world is there for all cameras that look at its layer.</summary>
    internal bool IsSeenBy(Camera camera) =>
        Kind == CanvasKind.BeforeCamera ? camera == Eye : Layers.Has(camera.Layers, Object.Layer);

    protected override void Created()
    {
        Window.Resized += Fit;
        Fit();
        Run(Follow(), pauses: true);
    }

    protected override void SwitchedOn() => Line();

    protected override void SwitchedOff() => Shown.Remove(this);

    protected override void Destroyed() => Window.Resized -= Fit;

    /// <summary>When all have moved: its camera, or what it hangs below.</summary>
    private Routine Follow()
    {
        for (; ; Fit())
            yield return Wait.EndOfFrame;
    }

    // ---- between pixels and the world, for elements with or without a canvas

    internal static Ray RayAt(Canvas? canvas, Vector2 pixel) =>
        canvas is { Kind: not CanvasKind.Screen } && canvas.Eye is { } eye
            ? eye.Ray(pixel)
            : new(new(pixel, -10000), Vector3.UnitZ);

    internal static Vector2 ToPixel(Canvas? canvas, Vector3 point)
    {
        if (canvas is { Kind: not CanvasKind.Screen } && canvas.Eye is { } eye)
            point = eye.ToScreen(point);
        return new(point.X, point.Y);
    }

    /// <summary>Pixels for one unit of the world.</summary>
    internal static float PixelsAt(Camera eye, Vector3 point) =>
        eye.Size.Y / 2 * eye.Projection.M22 / (eye.HalfHeight is null ? Math.Max(eye.ToScreen(point).Z, eye.Near) : 1);

    // ---- inside

    internal override void Hung(bool keptPlace) => Object.Get<Element>()?.Settle();

    private void Fit()
    {
        if (!IsCreated)
            return;
        var before = Size;
        if (Kind == CanvasKind.Screen)
        {
            pixels = Window.Size;
            Stand(new(new(pixels / 2, 0), Quaternion.Identity, new(PixelsForUnit)));
        }
        else if (Kind == CanvasKind.BeforeCamera && Eye is { } eye)
        {
            pixels = eye.Size;
            var at = eye.Object.WorldAt + Distance * eye.Object.Forward;
            Stand(new(at, eye.Object.WorldTurn, new(PixelsForUnit / PixelsAt(eye, at))));
        }
        if (Size == before && hasFitted)
            return;
        hasFitted = true;
        if (Object.Get<Element>() is { } whole)
            whole.Settle();
        else
            Element.SettleBelow(Object);
    }

    private void Stand(Pose place)
    {
        if (Object.Place != place)
            Object.Place = place;
    }

    private void Line()
    {
        Shown.Remove(this);
        int at = Shown.Count;
        while (at > 0 && (Shown[at - 1].Order, Shown[at - 1].Born).CompareTo((Order, Born)) > 0)
            at--;
        Shown.Insert(at, this);
    }
}
