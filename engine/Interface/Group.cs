namespace Engine;

/// <summary>Fades and blocks all that belongs to its object.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;
    public bool TakesFingers { get; set; } = true;

    public Tween FadeTo(float alpha, float seconds, Ease ease = default) =>
        Tweens.Move(this, seconds, ease, () => Alpha, (from, t) => Alpha = from + (alpha - from) * t);
}
