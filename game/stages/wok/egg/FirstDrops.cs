namespace Kitchen.Stages.Wok;

/// <summary>Egg that is seen in the pan as soon as the bowl pours, until all of it is there.</summary>
internal sealed class FirstDrops : Component
{
    // seconds
    private const float Falls = 0.9f;
    private const float Grows = 1.1f;
    private const float Stays = 4;
    private const float Part = 0.45f; // of its size

    public required SceneObject Egg { get; init; }

    protected override void Created() => Egg.IsOn = false;

    public void Fall() => Run(Show());

    private Routine Show()
    {
        yield return Wait.Seconds(Falls);
        Egg.IsOn = true;
        Egg.Scale = Vector3.Zero;
        Egg.ScaleTo(Part, Grows);
        yield return Wait.Seconds(Stays);
        Egg.IsOn = false;
    }
}
