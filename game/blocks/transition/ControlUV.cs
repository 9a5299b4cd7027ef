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

    /// <summary>The newest one. A scene without it changes at once.</summary>
    public static ControlUV? Ins => ins.Value.Alive();

    /// <summary>Seconds until the child sees where it has come to.</summary>
    public float TimeInTheDark { get; private set; }

    protected override void Created()
    {
        Ins?.Object.Destroy();
        ins.Value = this;
        if (ZanboSceneLoader.NextSceneName != null)
            StartNukaAnima(UVAnimaType.Out); // the loading screen was as dark
    }

    /// <summary>`In` closes the view and then calls back; `Out` stays dark for a moment, then opens it.</summary>
    public void StartNukaAnima(UVAnimaType type, Action? complete = null)
    {
        plane.Object.IsOn = true;
        if (type == UVAnimaType.In)
            DOAnimation(1, 0)
                .With(ended: () =>
                {
                    blackPanel.IsOn = true;
                    complete?.Invoke();
                });
        else
        {
            blackPanel.IsOn = Afterglow.IsOn = true;
            TimeInTheDark = Darkness + MoveTime / 2;
            DOAnimation(0, 1)
                .With(
                    delay: Darkness,
                    started: () => blackPanel.IsOn = false,
                    ended: () =>
                    {
                        plane.Object.IsOn = false;
                        complete?.Invoke();
                    }
                );
        }
    }

    private Tween DOAnimation(float from, float to) => Tweens.Value(from, to, MoveTime, Open, Ease.Linear, owner: this);

    /// <summary>At 1 the hole reaches the corners of whatever window this is.</summary>
    private void Open(float part) => plane.Size = new(part * plane.Canvas!.Size.Length() / HoleSize);
}
