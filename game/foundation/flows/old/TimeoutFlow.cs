namespace Kitchen.Foundation.Flows;

/// <summary>A trial: done after a while, which it writes to the log. The game waits with a <see cref="SleepFlow"/>.</summary>
public sealed class TimeoutFlow : MonoFlow
{
    public float time { get; set; } // seconds

    public override void Execute()
    {
        Log.Info($"TestFlow will complete in {time} seconds.");
        After(time, Complete);
    }

    private void Complete()
    {
        Done = true;
        Log.Info("TestFlow completed.");
    }
}
