namespace Kitchen.Stages.Shape;

/// <summary>The whiter a ball gets, the more flakes of coconut stand out of it.</summary>
internal sealed class Furry : Component
{
    private Renderer skin = null!;

    protected override void Created() => skin = Object.Get<Renderer>()!;

    protected override void Update() => skin.SetShape("fur", 100 * skin.Material.GetNumber(LookValue.Degree));
}
