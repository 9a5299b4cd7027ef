/*
 * A cookie plays its growing state _delayTime seconds after it is created; the enum member's name
 * is the state's key, which CookiesTemplate uses as well.
 */
namespace Kitchen.Stages.Cookies;

public enum Quqi
{
    曲奇,
}

/// <summary>A cookie that begins to grow by itself.</summary>
public sealed class Cookies : Component
{
    public float _delayTime { get; init; }
    public required Animator _QuqiAnimator { get; init; }

    protected override void Created() => PlayAnimator(_delayTime);

    public void PlayAnimator(float seconds) => After(seconds, () => _QuqiAnimator.Play(nameof(Quqi.曲奇)));
}
