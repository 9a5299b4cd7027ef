namespace Kitchen.Stages.Bake;

/// <summary>The marker that slides along the rail while the oven bakes.</summary>
public sealed class OvenIndicator : Component
{
    private const float Starts = 0.01f;

    public required SceneObject maxTrans { get; init; } // where it ends
    public float maxValue { get; init; } = 1; // there
    public required Particles fx { get; init; }

    public float CurrentValue { get; private set; }

    private Vector3 originPosition;

    protected override void Created() => originPosition = Object.WorldAt;

    public void UpdateValue(float v)
    {
        CurrentValue = Math.Min(maxValue, v);
        Object.WorldAt = Vector3.Lerp(originPosition, maxTrans.WorldAt, Math.Clamp(CurrentValue / maxValue, 0, 1));
        if (CurrentValue > Starts && !fx.IsPlaying)
            fx.Play();
    }

    public void Over() => fx.Stop();
}
