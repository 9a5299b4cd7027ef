namespace Engine;

/// <summary>
/// A movement over time: poses, sizes, shapes, colours and switches of an object and what belongs to it. Moments are
/// calls on the way; one that is passed within a long frame still comes, once.
/// </summary>
public sealed class Clip(string name, float seconds, Action<SceneObject, float> pose)
{
    public string Name => name;
    public float Seconds => seconds;
    public bool Loops { get; init; }
    public List<(float Time, Action<SceneObject> Call)> Moments { get; } = [];

    /// <summary>Puts the object as it is at this time.</summary>
    public void Pose(SceneObject target, float time) => pose(target, time);

    /// <summary>Calls an operation of the object's components by name, as <see cref="SceneObject.Tell"/> does.</summary>
    public Clip At(float time, string operation, object? argument = null) => At(time, target => target.Tell(operation, argument));

    public Clip At(float time, Action<SceneObject> call)
    {
        Moments.Add((time, call));
        return this;
    }
}

/// <summary>Plays a single clip, once or round.</summary>
[Order(-10)]
public sealed class ClipPlayer : Component
{
    public Clip? Clip { get; set; }
    public float Speed { get; set; } = 1;
    public float At { get; set; }
    public bool Loops { get; set; }
    public bool StartsAlone { get; set; }
    public bool IsPlaying => throw new NotImplementedException();
    public void Play(Clip? clip = null) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
