using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kitchen.Restaurant.Money;

/// <summary>Shows its drawer when it is tapped or a coin has come in.</summary>
public sealed class Till : Component, IPressed
{
    private const float OpenTime = 0.3f;
    private const float Pause = 0.6f;
    private const float CloseTime = 0.2f;

    public required SceneObject Drawer { get; init; }
    public required Vector3 Open { get; init; }

    private Vector3 shut;
    private Tween? slide;

    protected override void Created()
    {
        shut = Drawer.At;
        this.Hear(GNotify.GameInfo.Gam_Effect, Ring); // the coin's sparkle
    }

    void IPressed.Pressed(Touch touch)
    {
        AudioManager.Play(Sfx.CoinArrives, AudioPlayMode.Multiple);
        Ring();
    }

    private void Ring()
    {
        slide?.Stop();
        slide = Tweens
            .Sequence(Drawer)
            .Then(Drawer.MoveLocalTo(Open, OpenTime, Ease.OutBack))
            .Pause(Pause)
            .Then(Drawer.MoveLocalTo(shut, CloseTime, Ease.InQuad));
    }
}
