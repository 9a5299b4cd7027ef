using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

public sealed class WelcomeDoor : Component
{
    private const float SwingTime = 0.5f;

    public required Vector3 doorOpenRotation { get; init; }

    private Quaternion originRotation;

    protected override void FirstFrame() => originRotation = Object.Turn;

    public void Open() => Swing(Sfx.RestaurantOpens, World.Turn(doorOpenRotation), Ease.OutQuad);

    public void Close() => Swing(Sfx.RestaurantShuts, originRotation, Ease.InBack);

    private void Swing(string sound, Quaternion to, Ease ease)
    {
        Tweens.Stop(Object);
        AudioManager.Play(sound, AudioPlayMode.Multiple); // Pobbi may still be speaking
        Object.TurnTo(to, SwingTime, ease);
    }
}
