namespace Kitchen.Foundation.Stage;

/// <summary>Marks a thing that is in a stage's way. The game's stages list theirs in `hiddenObjects`.</summary>
public sealed class StageToHide : Component;
