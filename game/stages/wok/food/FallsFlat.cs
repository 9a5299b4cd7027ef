namespace Kitchen.Stages.Wok;

/// <summary>A slice in the pan doesn't stay on its edge between other food: it lies down on top, where its face is seen.</summary>
internal sealed class FallsFlat : Component
{
    private const float Askew = 0.85f; // cosine: from here on it lies
    private const float Way = 0.2f; // seconds

    protected override void FixedStep()
    {
        if (Object.Get<Body>() is not { IsHeld: false, IsResting: false } body)
            return;
        var up = Vector3.Transform(Vector3.UnitY, Object.WorldTurn);
        if (MathF.Abs(up.Y) < Askew)
            body.Spinning = Vector3.Cross(up, up.Y < 0 ? -Vector3.UnitY : Vector3.UnitY) / Way;
    }
}
