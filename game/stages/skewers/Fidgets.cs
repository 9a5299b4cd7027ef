namespace Kitchen.Stages.Skewers;

/// <summary>Food that waits to be taken: while no finger is down, one piece after the other shows what it can do.</summary>
public sealed class Fidgets : Component
{
    private const float Pause = 1.4f; // seconds
    private const int Ahead = 7; // the next one lies elsewhere on the tray

    public required string Trigger { get; init; }

    private float rest;
    private int next;

    protected override void Update()
    {
        rest = Pointer.IsDown ? 0 : rest + Time.Delta;
        if (rest < Pause || Object.Children is not { Count: > 0 } pieces)
            return;
        rest = 0;
        next = (next + Ahead) % pieces.Count;
        pieces[next].Get<Animator>()?.Trigger(Trigger);
    }
}
