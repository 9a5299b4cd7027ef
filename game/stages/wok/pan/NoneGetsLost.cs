namespace Kitchen.Stages.Wok;

/// <summary>
/// On the food in the pan: a piece that is squeezed out over the rim, by a ball of rice say, drops back in. One that is
/// squeezed up above the rim hops back over the others.
/// </summary>
public sealed class NoneGetsLost : Component
{
    // from the pan's middle
    private const float Rim = 0.25f;
    private const float Bottom = -0.05f;
    private const float Inside = 0.14f;
    private const float Above = 0.14f;

    // so high, and not over the middle, it would seem to hang in front of the tiles
    private const float High = 0.2f;
    private const float Beside = 0.1f;

    private const float Patience = 0.1f; // seconds; what leaps isn't still for so long
    private const float Still = 0.15f; // speed
    private static readonly Vector2 hop = new(0.5f, 0.4f); // speed inwards and up

    private Body? hanging;
    private float hangs; // seconds

    protected override void FixedStep()
    {
        Body? highest = null;
        float height = High;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var piece = Object.Children[i];
            var at = piece.At;
            float far = Aside(at).Length();
            bool isOut = far >= Rim || at.Y <= Bottom;
            bool isHigh = far > Beside && at.Y > height;
            if (!(isOut || isHigh) || piece.Get<Body>() is not { IsHeld: false } body)
                continue;
            if (isOut)
            {
                var back = far > 0 ? Aside(at) * (Inside / far) : Vector2.Zero;
                piece.At = new(back.X, Above, back.Y);
                body.Speed = Vector3.Zero;
            }
            else if (body.Speed.Length() < Still)
                (highest, height) = (body, at.Y);
        }
        hangs = highest == hanging ? hangs + GameTime.FixedStep : 0;
        hanging = highest;
        if (highest == null || hangs < Patience)
            return;
        hangs = 0;
        var inwards = -Vector2.Normalize(Aside(highest.Object.At)) * hop.X;
        highest.Speed = new(inwards.X, hop.Y, inwards.Y);
    }

    private static Vector2 Aside(Vector3 at) => new(at.X, at.Z);
}
