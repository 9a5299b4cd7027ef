namespace Kitchen.Foundation.Input;

/// <summary>On a thing for which a stage itself looks below the finger: one that comes down beside it takes it, too.</summary>
public sealed class Grip : Component, ITaken
{
    private int offered;

    bool ITaken.CanBeTaken => Time.Frame - offered <= 1;

    /// <summary>To be called each frame in which a finger may take the thing.</summary>
    public static void Offer(SceneObject thing)
    {
        var grip = thing.Get<Grip>() ?? thing.Add<Grip>();
        grip.offered = grip.Time.Frame;
    }
}
