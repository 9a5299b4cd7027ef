namespace Kitchen.Stages.Wok;

/// <summary>A second camera that sees exactly what the main one sees.</summary>
[Order(100)]
public sealed class SameView : Component
{
    private Camera own = null!;

    protected override void Created() => own = Object.Get<Camera>()!;

    protected override void AfterUpdate() // when all have moved it
    {
        Object.Place = Camera.Object.Place;
        (own.ViewAngle, own.Breadth) = (Camera.ViewAngle, Camera.Breadth);
    }
}
