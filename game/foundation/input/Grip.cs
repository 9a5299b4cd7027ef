namespace Kitchen.Foundation.Input;

/// <summary>
/// On a thing for which a stage itself looks below the finger: one that comes down beside it takes it, too, and one that was
/// there before.
/// </summary>
public sealed class Grip : Component, ITaken
{
    private int offered;

    bool ITaken.CanBeTaken => Time.Frame - offered <= 1;

    /// <summary>To be called each frame in which a finger may take the thing.</summary>
    public static void Offer(SceneObject thing)
    {
        var grip = thing.Get<Grip>() ?? thing.Add<Grip>();
        if (grip.Time.Frame - grip.offered > 1 && !Pointer.WentDown)
            Pointer.BeginAnew();
        grip.offered = grip.Time.Frame;
    }
}
