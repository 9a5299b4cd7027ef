namespace Engine;

/// <summary>A call that waits until all animators and clips of the frame have moved.</summary>
internal struct Moment
{
    public SceneObject Target;
    public Action<SceneObject>? Call;
    public Action? Plain;
    public Action<float>? WithTime;
    public float Time;
}

public sealed partial class Game
{
    private readonly List<Moment> moments = [];

    internal void Tell(in Moment moment) => moments.Add(moment);

    partial void TellMoments()
    {
        for (int i = 0; i < moments.Count; i++)
        {
            var one = moments[i];
            if (one.Target.IsDestroyed)
                continue;
            try
            {
                one.Call?.Invoke(one.Target);
                one.Plain?.Invoke();
                one.WithTime?.Invoke(one.Time);
            }
            catch (Exception error)
            {
                Log.Escaped(error);
            }
        }
        moments.Clear();
    }
}
