namespace Kitchen.Stages.Wok;

/// <summary>On something large that is put into the pan: what lies there already comes to lie on top of it.</summary>
internal sealed class LandsBelow : Component
{
    public required float Height { get; init; }
    public required FoodFromDish Carried { get; init; }

    protected override void FirstFrame() => Carried.OnComplete += Lift;

    private void Lift(object? sender, EventArgs args)
    {
        foreach (var piece in Object.Parent!.Children)
            if (piece != Object && piece.Get<Body>() is { } body)
            {
                piece.At = piece.At with { Y = piece.At.Y + Height };
                body.Speed = Vector3.Zero;
            }
    }
}
