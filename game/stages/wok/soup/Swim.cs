namespace Kitchen.Stages.Wok;

/// <summary>Food in a soup: it swims at the surface, bobs up and down, and goes round with the spoon.</summary>
internal sealed class Swim : Component
{
    private const float Calm = 0.25f; // so much of its bobbing is seen
    private const float Slowness = 0.8f; // seconds until it follows the spoon
    private const float Most = 240; // degrees a second

    public required SceneObject Spoon { get; init; }
    public required float Surface { get; init; } // above the pan's bottom

    private SceneObject pan = null!;
    private Vector2 last;
    private float speed;

    protected override void FirstFrame()
    {
        pan = Scene.First<StirFryDragFoodIndex>()!.foodParent;
        Object.WorldAt = pan.WorldAt + Surface * Vector3.UnitY;
        Object.Scale = new(1, Calm, 1);
        while (pan.Children is [var piece, ..])
        {
            piece.Get<StirFryFoodShake>()?.DestroyNow();
            piece.Get<Body>()?.DestroyNow();
            Take(piece);
        }
        Object.MoveUnder(pan);
    }

    private void Take(SceneObject piece)
    {
        var place = Object.Add("swims");
        place.At = piece.At with { Y = 0 };
        var upright = place.Add(new SceneObject("upright") { Scale = new(1, 1 / Calm, 1) });
        upright.Add(piece);
        (piece.At, piece.Turn) = (Vector3.Zero, World.Turn(new(0, Chance.Real(0, 360), 0)));
        place.Add<OnionAction>();
    }

    protected override void Update()
    {
        var spoon = Spoon.WorldAt - pan.WorldAt;
        var now = new Vector2(spoon.X, spoon.Z);
        float wanted = 0;
        if (Spoon.IsOn && last != Vector2.Zero && Time.Delta > 0)
        {
            float turned = MathF.Atan2(last.Y * now.X - last.X * now.Y, Vector2.Dot(last, now)) * 180 / MathF.PI;
            wanted = Math.Clamp(turned / Time.Delta, -Most, Most);
        }
        last = Spoon.IsOn ? now : Vector2.Zero;
        speed += (wanted - speed) * Math.Min(Time.Delta / Slowness, 1);
        Object.Angles = new(0, Object.Angles.Y + speed * Time.Delta, 0);
    }
}
