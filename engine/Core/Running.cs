namespace Engine;

/// <summary>A routine on its way. Another routine may wait for it.</summary>
public sealed class Running : Wait
{
    private static readonly Routine none = Enumerable.Empty<Wait?>().GetEnumerator();

    private Routine steps;
    private readonly Component? owner;
    private readonly bool pauses;
    private Wait? awaited;
    private int waitsSince; // a frame
    private bool isMoving;
    private double? endedAt;

    internal Running(Routine steps, Component? owner, bool pauses) =>
        (this.steps, this.owner, this.pauses) = (steps, owner, pauses);

    public bool HasEnded { get; private set; }
    internal override double? End => endedAt;
    protected internal override bool IsOver => HasEnded;
    internal bool Pauses => pauses;

    /// <summary>Ends it here; what its `using` and `finally` hold is cleaned up. Twice is harmless.</summary>
    public void Stop()
    {
        if (HasEnded)
            return;
        HasEnded = true;
        if (!isMoving)
            CleanUp(); // else it runs on to its next wait first
    }

    /// <summary>At one of the three moments of a frame: null, FixedStep or EndOfFrame.</summary>
    internal void Step(Game game, Wait? moment)
    {
        if (HasEnded)
            return;
        if (owner is { IsDestroyed: true })
        {
            Stop();
            return;
        }
        bool waitsForMoment = ReferenceEquals(awaited, FixedStep) || ReferenceEquals(awaited, EndOfFrame);
        if (waitsForMoment ? !ReferenceEquals(awaited, moment) : moment != null)
            return;
        if (pauses && owner is { IsActive: false })
        {
            awaited?.Postpone(game.Time.Delta);
            return;
        }
        if (moment == null && waitsSince == game.Time.Frame)
            return; // every wait lasts until the next frame
        try
        {
            if (awaited != null && !awaited.IsOver)
                return;
        }
        catch (Exception error)
        {
            Log.Escaped(error);
            Stop();
            return;
        }
        Move(game);
    }

    internal void Move(Game game)
    {
        using var _ = Effort.Of("routine", steps);
        isMoving = true;
        // the next pause counts from the moment when the last one was over, not from this frame
        double before = game.Time.Since;
        game.Time.Since = Math.Max(awaited?.End ?? before, before - 2 * game.Time.Delta);
        try
        {
            if (steps.MoveNext())
            {
                awaited = steps.Current;
                waitsSince = game.Time.Frame;
            }
            else
                HasEnded = true;
        }
        catch (Exception error)
        {
            HasEnded = true;
            Log.Escaped(error);
        }
        if (HasEnded)
            endedAt = game.Time.Since;
        game.Time.Since = before;
        isMoving = false;
        if (HasEnded)
            CleanUp();
    }

    private void CleanUp()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception error)
        {
            Log.Escaped(error);
        }
        (steps, awaited) = (none, null); // whoever keeps an ended routine doesn't keep all that it knew
    }
}
