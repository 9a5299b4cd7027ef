using System.Globalization;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>The dough counts how often it has been kneaded: its movements call.</summary>
public sealed class SanMingZhiDough : Component
{
    public const string Step = "step";

    public int CurrentStep { get; private set; }
    public Animator Animator => Object.Get<Animator>()!;

    public void OnStep(string stepIndex) => CurrentStep = int.Parse(stepIndex, CultureInfo.InvariantCulture);
}
