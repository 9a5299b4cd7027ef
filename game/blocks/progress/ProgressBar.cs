using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Screen;

namespace Kitchen.Blocks.Progress;

public enum FoodState
{
    raw,
    cooked,
}

/// <summary>A bar above the pan, the grill, the pot: a pointer slides along it while the food cooks.</summary>
public sealed class ProgressBar : Component
{
    // of the pointer, in units
    private const float Left = -162;
    private const float totalDis = 322;
    private const float Done = 0.5f; // from here on the food counts as cooked
    private const float Above = 75;
    private const float Fastest = 100;

    private static readonly PerGame<ProgressBar?> instance = new();

    public required Element rectTransfrom { get; init; } // the pointer

    public FoodState nowFoodState { get; private set; }
    public float nowPercent { get; private set; }
    public float speed { get; private set; } = 1;

    private SceneObject child = null!; // all that is seen of it
    private Element place = null!;
    private ScreenAdapt watcher = null!;
    private Running? run;
    private Vector3 _barIniPos;
    private bool _hasChanged;

    public QPVMTweenUIAnchoredPosition? positionTweener => Object.Get<QPVMTweenUIAnchoredPosition>();
    private Canvas _parentCanvas => place.Canvas!;

    public static ProgressBar? Instance =>
        instance.Value.Alive() ?? (instance.Value = Scenes.Active.First<ProgressBar>());

    protected override void Created()
    {
        place = Object.Get<Element>()!;
        place.Place = new(0, Above);
        child = Object.Children[0];
        Hide();
        watcher = ScreenAdapt.Instance;
        watcher.ScreenChangeAction += AdjustPos;
    }

    protected override void Destroyed()
    {
        instance.Value = null;
        watcher.ScreenChangeAction -= AdjustPos;
    }

    /// <summary>Shows it over a point of the world and fills it within `time` seconds.</summary>
    public void StartMove(Vector3 worldPosi, float time, float scale = 1, Camera? cam = null)
    {
        SetPosition(worldPosi, scale, cam);
        (nowFoodState, nowPercent) = (FoodState.raw, 0);
        run?.Stop();
        run = Run(Move(time));
    }

    private Routine Move(float totalTime)
    {
        for (float t = Time.Delta * speed; ; t += Time.Delta * speed)
        {
            nowPercent = t / totalTime;
            SetSlider(nowPercent);
            if (nowPercent > Done)
                nowFoodState = FoodState.cooked;
            if (nowPercent >= 1)
                break;
            yield return null;
        }
        Hide();
    }

    public void SetSlider(Vector3 worldPosi, float percent, float scale = 1)
    {
        SetPosition(worldPosi, scale, null);
        SetSlider(percent);
    }

    public void SetSlider(float percent) =>
        rectTransfrom.Place = rectTransfrom.Place with { X = Left + totalDis * percent };

    /// <summary>0 lets the food wait.</summary>
    public void SetSpeed(float speed) => this.speed = Math.Clamp(speed, 0, Fastest);

    public void Hide() => child.IsOn = false;

    private void SetPosition(Vector3 point, float scale, Camera? cam)
    {
        child.IsOn = true;
        place.Place = ((cam ?? Camera).ToViewport(point).AsVector2() - place.AnchorLow) * _parentCanvas.Size;
        Object.Scale = new(scale);
        _barIniPos = Object.At;
        AdjustPos();
    }

    /// <summary>Within the window, as near to its point as possible.</summary>
    private void AdjustPos()
    {
        if (child.Children[0].Get<Element>() is not { IsActive: true } bar)
            return;
        float half = _parentCanvas.Size.X / 2,
            reach = bar.Area.Size.X * bar.Object.Scale.X / 2;
        if (MathF.Abs(_barIniPos.X) + reach > half)
        {
            Object.At = new(MathF.CopySign(half - reach, Object.At.X), Object.At.Y, 0);
            _hasChanged = true;
        }
        else if (_hasChanged)
        {
            Object.At = _barIniPos;
            _hasChanged = false;
        }
    }
}
