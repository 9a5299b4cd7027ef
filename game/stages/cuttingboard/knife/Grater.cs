namespace Kitchen.Stages.CuttingBoard;

/// <summary>The tool for cheese and carrots. Its face looks along its own z, the handle is up.</summary>
public sealed class Grater : Component
{
    // food is rubbed down its face from here to there
    public required SceneObject Start { get; init; }
    public required SceneObject End { get; init; }
    public required Collider Face { get; init; } // feels the finger: upright before the child, so that only the height counts
    public required SceneObject Grip { get; init; } // there a hand holds the food

    public required SceneObject CutPoints { get; init; } // three places on the plane of a cut
}
