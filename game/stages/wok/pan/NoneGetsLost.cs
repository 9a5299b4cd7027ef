namespace Kitchen.Stages.Wok;

/// <summary>On the food in the pan: a piece that is squeezed out over the rim, by a ball of rice say, drops back in.</summary>
public sealed class NoneGetsLost : Component
{
    // from the pan's middle
    private const float Rim = 0.25f;
    private const float Bottom = -0.05f;
    private const float Inside = 0.14f;
    private const float Above = 0.14f;

    protected override void FixedStep()
    {
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var piece = Object.Children[i];
            var at = piece.At;
            var aside = new Vector2(at.X, at.Z);
            if ((aside.Length() < Rim && at.Y > Bottom) || piece.Get<Body>() is not { IsHeld: false } body)
                continue;
            var back = Vector2.Normalize(aside) * Inside;
            piece.At = new(back.X, Above, back.Y);
            body.Speed = Vector3.Zero;
        }
    }
}
