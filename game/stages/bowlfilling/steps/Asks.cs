namespace Kitchen.Stages.BowlFilling;

/// <summary>A prompt as long as its object is on. It is made then, since hands go by where things are.</summary>
internal sealed class Asks : Component
{
    public required Func<SceneObject> Prompt { get; init; }

    private SceneObject? prompt;

    protected override void SwitchedOn() => prompt = Scene.Add(Prompt());

    protected override void SwitchedOff() => prompt.Alive()?.Destroy();
}
