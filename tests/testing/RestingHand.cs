namespace Tests.Testing;

/// <summary>While a child plays its other hand lies in a lower corner, and from time to time in the other one.</summary>
public sealed class RestingHand : Component
{
    private const int Finger = 2; // its first one

    // seconds
    private const float Lies = 60;
    private const float Away = 0.5f;

    private static readonly Vector2 left = new(0.03f, 0.04f),
        right = new(0.97f, 0.04f); // parts of the window

    private readonly Palm palm = new(Finger);

    protected override void Created()
    {
        Object.KeepAcrossScenes();
        Run(LieHereAndThere(), pauses: true);
    }

    protected override void Update() => palm.Tremble();

    private Routine LieHereAndThere()
    {
        for (var corner = left; ; corner = corner == left ? right : left)
        {
            palm.LieDown(corner);
            yield return Wait.RealSeconds(Lies);
            palm.Lift();
            yield return Wait.RealSeconds(Away);
        }
    }
}
