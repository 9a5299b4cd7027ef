namespace Kitchen.Blocks.Transition;

public enum UVAnimaType
{
    In = 0,
    Out = 1,
}

/// <summary>The round window that closes on one place and opens on the next, over everything else on the screen.</summary>
public sealed class ControlUV : Component
{
    // seconds
    private const float MoveTime = 0.5f;
    private const float Darkness = 0.5f;

    private static readonly PerGame<ControlUV?> ins = new();

    public required Picture plane { get; init; } // it has the hole
    public required SceneObject blackPanel { get; init; }
    public required SceneObject Afterglow { get; init; } // of the loading screen

    /// <summary>The hole's share of the picture.</summary>
    public required float HoleSize { get; init; }

    /// <summary>How often the picture fits into the view while that is open: at 1 the hole reaches the corners of whatever window this is.</summary>
    public Vector2 outTargetVector2 { get; init; } = new(0.1f);

    /// <summary>The same while the view is closed.</summary>
    public Vector2 inTargetVector2 { get; init; } = new(100);

    /// <summary>What the child shall see last: the view closes around it. Without it, around its middle.</summary>
    public Vector3? Last { get; set; }
    public Camera? LastSeenBy { get; set; } // if not by the main camera

    /// <summary>The newest one. A scene without it changes at once.</summary>
    public static ControlUV? Ins => ins.Value.Alive();

    /// <summary>Seconds until the child sees where it has come to.</summary>
    public float TimeInTheDark { get; private set; }

    private Vector2 middle, // of the closing hole, from the canvas's
        shown = new(float.MaxValue); // its size just now
    private bool isLeaving,
        onlyCloses;

    protected override void Created()
    {
        Ins?.Object.Destroy();
        ins.Value = this;
        if (ZanboSceneLoader.NextSceneName != null)
            StartNukaAnima(UVAnimaType.Out); // the loading screen was as dark
    }

    /// <summary>The child is on its way to another place: once the view closes, or if it is dark already, nothing opens it again.</summary>
    public void Leave() => (isLeaving, onlyCloses) = (true, onlyCloses || blackPanel.IsOn);

    /// <summary>`In` closes the view and then calls back; `Out` stays dark for a moment, then opens it.</summary>
    public void StartNukaAnima(UVAnimaType type, Action? complete = null)
    {
        onlyCloses |= isLeaving;
        plane.Object.IsOn = true;
        middle = type == UVAnimaType.In && Last is { } last ? FromMiddle(last) : default;
        if (type == UVAnimaType.In)
            DOAnimation(outTargetVector2, inTargetVector2)
                .With(ended: () =>
                {
                    blackPanel.IsOn = true;
                    complete?.Invoke();
                });
        else
        {
            blackPanel.IsOn = Afterglow.IsOn = true;
            TimeInTheDark = Darkness + MoveTime / 2;
            Tweens.Call(Darkness / 2, Game.Tidy, this);
            DOAnimation(inTargetVector2, outTargetVector2)
                .With(
                    delay: Darkness,
                    started: () => blackPanel.IsOn = onlyCloses,
                    ended: () =>
                    {
                        plane.Object.IsOn = onlyCloses;
                        complete?.Invoke();
                    }
                );
        }
    }

    public bool IsRenderExit() => plane != null;

    public bool IsBlackPlaneExit() => blackPanel != null;

    /// <summary>The hole's size changes evenly: a scale that did so would shut it within a frame.</summary>
    private Tween DOAnimation(Vector2 from, Vector2 to)
    {
        Open(Vector2.One / from); // the tween may begin a frame later
        return Tweens.Value(
            0,
            1,
            MoveTime,
            part => Open(Vector2.Lerp(Vector2.One / from, Vector2.One / to, part)),
            Ease.Linear,
            owner: this
        );
    }

    private void Open(Vector2 part)
    {
        shown = part = onlyCloses ? Vector2.Min(part, shown) : part;
        plane.Size = part * plane.Canvas!.Size.Length() / HoleSize;
        plane.Place = middle * (1 - part.X);
    }

    private Vector2 FromMiddle(Vector3 point) =>
        ((LastSeenBy.Alive() ?? Camera).ToViewport(point).AsVector2() - new Vector2(0.5f)) * plane.Canvas!.Size;
}
