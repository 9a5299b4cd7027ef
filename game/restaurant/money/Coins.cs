using System.Globalization;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;

namespace Kitchen.Restaurant.Money;

/// <summary>A coin on the table. Tapped or wiped off, or after a while by itself, it flies to the counter.</summary>
public sealed class Coins : IAPeriod, IEntered
{
    // seconds: while it drops, after it was taken
    private const float Untouchable = 0.2f;
    private const float Gone = 3.5f;
    private const float CountDelay = 0.1f; // from its arrival until the counter shows it
    private const float DropHeight = 0.09f;
    private const float DropTime = 0.8f;
    private const float Lands = 0.45f; // for the first time, as a part of it
    private const float InPaw = 0.42f; // its size there
    private static readonly Curve bounce = Curve.Through(
        (0, 1),
        (0.45f, 0),
        (0.65f, 0.3f),
        (0.85f, 0),
        (0.93f, 0.06f),
        (1, 0)
    );

    public required SceneObject coins { get; init; } // as it lies there
    public required SceneObject particle { get; init; } // as it flies
    public required Collider Target { get; init; }

    public int Price { get; private set; }

    /// <summary>Where it comes from, in the room. Without it, from above.</summary>
    public Vector3? Paw { get; set; }

    private bool delayClick;

    public void WhenArrived(Action action) => _complete += action;

    public override void Begin(string[] amount)
    {
        Price = amount is [var price, ..] ? int.Parse(price, CultureInfo.InvariantCulture) : 0;
        LifeTime = delayTime;
        this.InvokeWaitForSeconds(() => delayClick = true, Untouchable);
        Attraction.Now = Object;
        var start = Paw is { } paw ? Object.ToLocal(paw) : default;
        Tweens.Value(0, 1, DropTime, part => Drop(start, part), Ease.Linear, owner: coins);
    }

    private void Drop(Vector3 start, float part)
    {
        float flown = Math.Min(part / Lands, 1);
        float height = start == default || flown == 1 ? bounce.At(part) : flown * (1 - flown) / 2; // below its mouth
        coins.At = Vector3.Lerp(start, default, flown) + new Vector3(0, DropHeight * height, 0);
        coins.Scale = new(start == default ? 1 : float.Lerp(InPaw, 1, flown));
    }

    void IEntered.Entered(Touch touch) => OnPointerClick(touch);

    public override void OnPointerClick(Touch touch)
    {
        if (!delayClick || isInvoke)
            return;
        Sounds.Tap();
        Exit();
    }

    public override void Exit()
    {
        if (isInvoke)
            return;
        isInvoke = true;
        coins.Destroy();
        Target.IsOn = false;
        Object.Destroy(after: Gone);
        particle.IsOn = true;
        CoinsManager.Instance.DoMoveMonTxt(particle, 0, Notify);
        AudioManager.Play(Sfx.CoinFliesOff, AudioPlayMode.Multiple);
    }

    private void Notify()
    {
        particle.IsOn = false;
        _complete?.Invoke();
        this.InvokeWaitForSeconds(() => CanvasManager.Instance.ShowNums(Price, gained: true), CountDelay);
        GNotify.GameInfo.Gam_Lock_Pay.Send(false);
        EffectChart.Show(EffectName.金币闪光);
        AudioManager.Play(Sfx.CoinArrives, AudioPlayMode.Multiple);
    }
}
