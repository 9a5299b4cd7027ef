namespace Kitchen.Stages.Wok;

/// <summary>Nothing to add for the moment: the child may stir what is in the pan as it likes, and is shown how.</summary>
public sealed class FreePlay : Component
{
    public required StirFryTimeControl Timer { get; init; }
    public required SceneObject Hint { get; init; }

    public required SceneObject Food { get; init; } // in the pan

    protected override void Update() => Hint.IsOn = Timer.isRunning && Food.Children.Count > 0;
}
