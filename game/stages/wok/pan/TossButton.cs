namespace Kitchen.Stages.Wok;

/// <summary>The big button with the jumping pan. It is there as long as the pan may be tossed, and hops when nobody uses it.</summary>
public sealed class TossButton : Component
{
    public static readonly Vector2 Place = new(-100, 104); // from the lower right corner

    private const float Size = 132;
    private const float PopTime = 0.35f;
    private const float HopEvery = 2.4f;
    private const float HopTime = 0.5f;
    private const float HopHeight = 16;

    public required SceneObject Disc { get; init; }

    private StirFryController stove = null!;
    private float time;

    public static SceneObject Create()
    {
        var canvas = new SceneObject("toss button");
        canvas.Add(new Canvas { Order = 20 });
        var place = canvas.Add(new SceneObject("place") { Scale = Vector3.Zero });
        place.Add(new Element { Size = Vector2.Zero }).PutAt(Align.BottomRight, Place);
        var disc = place.Add(Pieces.Disc("toss", Size));
        disc.Add(new TossesAtOnce());
        canvas.Add(new TossButton { Disc = disc });
        return canvas;
    }

    protected override void FirstFrame() => stove = Scene.First<StirFryController>()!;

    protected override void Update()
    {
        var place = Disc.Parent!;
        bool isWanted = !stove.moveDisabled && stove.button.reOpenFireHint; // until the dish is done
        float size = Math.Clamp(place.Scale.X + (isWanted ? Time.Delta : -Time.Delta) / PopTime, 0, 1);
        place.Scale = new(size);
        time = Pointer.IsDown ? 0 : (time + Time.Delta) % HopEvery;
        float hop = Math.Max(time - HopEvery + HopTime, 0) / HopTime;
        Disc.At = new(0, HopHeight * MathF.Sin(hop * MathF.PI), 0);
    }

    /// <summary>However the finger goes on: its arrow lets many a child push it up.</summary>
    private sealed class TossesAtOnce : Component, IPressed
    {
        void IPressed.Pressed(Touch touch) => Pointer.Toss();
    }
}
