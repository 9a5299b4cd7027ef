namespace Kitchen.Stages.Wok;

/// <summary>A liquid turns with its bowl, but doesn't lean with it: it runs to the lower side.</summary>
internal sealed class StaysLevel : Component
{
    private const float Runs = 0.1f; // so far, if the bowl lay on its side

    protected override void AfterUpdate()
    {
        var bowl = Object.Parent!;
        Object.WorldTurn = World.Turn(new(0, bowl.WorldAngles.Y, 0));
        Object.Get<Renderer>()!.Aside = Runs * bowl.Up with { Y = 0 };
    }
}
