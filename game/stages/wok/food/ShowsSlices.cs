namespace Kitchen.Stages.Wok;

/// <summary>
/// On the food in the pan: soon after the last stroke, slices that stand on their edge or lie below other food come out and lie
/// down on top, where the child sees their face.
/// </summary>
internal sealed class ShowsSlices : Component
{
    // seconds since the last stroke: between these two it looks for hidden slices
    private const float Calm = 0.3f;
    private const float Settled = 2.5f;

    private const float Pause = 0.6f; // seconds from one look to the next: what it has laid down drops first
    private const float Seen = 0.55f; // cosine: so much of a slice's face looks at the child

    public required DragPan Finger { get; init; }
    public required SlidingFood Sliding { get; init; }
    public required Mingles Places { get; init; }

    private float stirred = float.NegativeInfinity,
        looked = float.NegativeInfinity;

    protected override void Update()
    {
        if (Finger.colliderObj.IsOn)
            stirred = Time.Now;
        float still = Time.Now - Math.Max(stirred, Sliding.Landing);
        if (still is <= Calm or >= Settled || Time.Now - looked <= Pause)
            return;
        looked = Time.Now;
        var pieces = Object.Children;
        for (int i = 0; i < pieces.Count; i++)
            if (pieces[i].Get<FallsFlat>() != null && pieces[i].At.Y < Mingles.Highest && IsHidden(pieces[i]))
                Sliding.LayDown(pieces[i], Places.Seat(i));
    }

    private bool IsHidden(SceneObject slice)
    {
        var up = Vector3.Transform(Vector3.UnitY, slice.WorldTurn);
        var toChild = Vector3.Normalize(Camera.Object.WorldAt - slice.WorldAt);
        return MathF.Abs(Vector3.Dot(up, toChild)) < Seen || Sliding.IsCovered(slice);
    }
}
