namespace Kitchen.Stages.Freeze;

/// <summary>The dial that shows how cold it is.</summary>
public sealed class FreezerIndicator : Component
{
    public enum Axis
    {
        X,
        Y,
        Z,
    }

    public required Axis axis { get; init; }

    // degrees
    public required float minRot { get; init; }
    public required float maxRot { get; init; }

    public void SetProgress(float progress)
    {
        var angles = Object.WorldAngles;
        angles[(int)axis] = float.Lerp(minRot, maxRot, Math.Clamp(progress, 0, 1));
        Object.WorldAngles = angles;
    }
}
