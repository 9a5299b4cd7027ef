using Kitchen.Foundation.Singletons;

namespace Kitchen.Stages.Cookies;

/// <summary>Shows how to squeeze: at the first cookie, and whenever the child hasn't pulled for a while.</summary>
public sealed class GuildManager : KSingleton<GuildManager>
{
    private const float Patience = 5; // seconds

    public required SceneObject _canvas { get; init; } // the hand
    public float TIME { get; set; } = Patience;
    public bool isBegin { get; set; }

    protected override void Update()
    {
        if (!isBegin)
            return;
        TIME -= Time.Delta;
        if (TIME > 0)
            return;
        (isBegin, TIME) = (false, Patience);
        ShowGuild();
    }

    public void ShowGuild() => _canvas.IsOn = true;

    public void EndGuild()
    {
        _canvas.IsOn = false;
        (isBegin, TIME) = (false, Patience);
    }
}

/// <summary>Calls somebody later. What it is told of the target is for whoever moves it.</summary>
public sealed class MoveMakeRobot : KSingleton<MoveMakeRobot>
{
    public void MoveToTarget(SceneObject target, Vector3 end, float delay, Action onComplete) =>
        Tweens.Sequence(owner: Object).Pause(delay).Call(onComplete);
}
