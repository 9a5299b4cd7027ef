using System.Globalization;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>The dough counts how often it has been kneaded: its movements call.</summary>
public sealed class SanMingZhiDough : Component
{
    public const string Step = "step";

    // what a stroke that isn't asked for does to it: shares of its size, seconds
    private const float Longer = 0.12f;
    private const float Flatter = 0.78f;
    private const float WayDown = 0.12f;
    private const float WayBack = 0.5f;

    public int CurrentStep { get; private set; }
    public Animator Animator => Object.Get<Animator>()!;

    private Tween? spring;

    public void OnStep(string stepIndex) => CurrentStep = int.Parse(stepIndex, CultureInfo.InvariantCulture);

    /// <summary>It gives way along the stroke and springs back.</summary>
    public void Dent(Vector2 way)
    {
        way = Vector2.Abs(way) / Math.Max(way.Length(), 1);
        spring?.Stop();
        spring = Tweens
            .Sequence()
            .Then(Object.ScaleTo(new Vector3(1 + Longer * way.X, Flatter, 1 + Longer * way.Y), WayDown))
            .Then(Object.ScaleTo(1, WayBack, Ease.OutBack));
    }
}
