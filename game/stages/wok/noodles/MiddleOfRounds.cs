namespace Kitchen.Stages.Wok;

/// <summary>Children turn where their hand is. After each round of the finger this mark glides to the middle of that.</summary>
public sealed class MiddleOfRounds : Component
{
    private const float Quickness = 6; // the larger, the sooner it is there

    private Vector2 last, // pixels
        way,
        low,
        high;
    private float turned; // how far the finger's way has bent, in degrees: a round is a round wherever it is drawn
    private Vector3 goal;

    protected override void FirstFrame() => goal = Object.WorldAt;

    protected override void Update()
    {
        Object.WorldAt = Vector3.Lerp(Object.WorldAt, goal, 1 - MathF.Exp(-Quickness * Time.Delta));
        if (!Pointer.IsDown)
            return;
        if (Pointer.WentDown)
            Begin(Pointer.At);
        var step = Pointer.At - last;
        if (step.Length() < 1)
            return;
        last = Pointer.At;
        (low, high) = (Vector2.Min(low, last), Vector2.Max(high, last));
        turned += World.AngleFrom(way, step);
        way = step;
        if (MathF.Abs(turned) < 360)
            return;
        goal = Camera.FromScreen(new((low + high) / 2, Camera.ToScreen(goal).Z));
        Begin(last);
    }

    private void Begin(Vector2 at) => (last, low, high, turned) = (at, at, at, 0);
}
