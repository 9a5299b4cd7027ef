namespace Kitchen.Stages.Bake;

/// <summary>Cheese bubbles from when it begins to run until it is done.</summary>
internal sealed class Simmering : Component
{
    private const float Begins = 0.2f; // of the time that it bakes

    public required Material Look { get; init; }
    public required Particles Bubbles { get; init; }

    protected override void Update()
    {
        bool isHot = Look.GetNumber(LookValue.Degree) is > Begins and < 1;
        if (isHot == Bubbles.IsPlaying)
            return;
        if (isHot)
            Bubbles.Play();
        else
            Bubbles.Stop();
    }
}
