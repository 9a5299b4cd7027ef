namespace Kitchen.Stages.Wok;

/// <summary>A liquid turns with its bowl, but doesn't lean with it: it runs to the lower side.</summary>
internal sealed class StaysLevel : Component
{
    private const float Runs = 0.1f; // so far, if the bowl lay on its side

    private Vector3 aside;

    protected override void AfterUpdate()
    {
        var bowl = Object.Parent!;
        Object.WorldTurn = World.Turn(new(0, bowl.WorldAngles.Y, 0));
        var seen = Object.Get<Renderer>()!;
        var now = Runs * bowl.Up with { Y = 0 };
        seen.Aside += now - aside; // while the bowl is carried or flies, all of it is drawn beside its place
        aside = now;
    }
}
