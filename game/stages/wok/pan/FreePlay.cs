namespace Kitchen.Stages.Wok;

/// <summary>Nothing to add for the moment: the child may stir and toss as it likes, and is shown how.</summary>
public sealed class FreePlay : Component
{
    public required StirFryTimeControl Timer { get; init; }
    public required SceneObject Hint { get; init; }

    private StirFryController stove = null!;

    protected override void FirstFrame() => stove = Scene.First<StirFryController>()!;

    protected override void Update() => Hint.IsOn = Timer.isRunning && !stove.moveDisabled;
}
