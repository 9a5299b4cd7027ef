namespace Kitchen.Blocks.Fx;

/// <summary>Shows another thing when it is told to, and itself when it is switched off. The game's stages do that in their steps.</summary>
public sealed class DelayShow : Component
{
    public float delayTime { get; init; } // for whoever tells it
    public required SceneObject par { get; init; }

    public void OnSetEnable() => par.IsOn = true;

    protected override void SwitchedOff() => Object.Get<Renderer>()?.IsOn = true;
}
