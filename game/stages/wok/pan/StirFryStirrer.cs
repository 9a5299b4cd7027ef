namespace Kitchen.Stages.Wok;

/// <summary>The stirring tool: whatever it comes to touch in the pan is pushed aside.</summary>
public sealed class StirFryStirrer : Component
{
    public float ingredientForceMultiplier { get; init; } = 10;
    public SceneObject? parent { get; set; } // only its children are food

    protected override void Created() => Object.Get<Collider>()!.Entered += Push;

    private void Push(Collider other)
    {
        if (parent == null || other.Object.Parent != parent)
            return;
        var way = (other.Object.WorldAt - Object.WorldAt) with { Y = 0 };
        if (way != Vector3.Zero)
            other.Object.Get<Body>()?.Push(Vector3.Normalize(way) * ingredientForceMultiplier);
    }
}
