namespace Engine;

/// <summary>
/// Goes from state to state. Unknown states, triggers and parameters do nothing; several triggers wait side by side, also
/// while it is off.
/// </summary>
[Order(-20)]
public sealed class Animator : Component
{
    public required AnimatorStates States { get; set; }
    public float Speed { get; set; } = 1;

    public void Trigger(string name) => throw new NotImplementedException();
    public void Forget(string trigger) => throw new NotImplementedException();
    public void Set(string name, bool value) => throw new NotImplementedException();
    public void Set(string name, int value) => throw new NotImplementedException();
    public void Set(string name, float value) => throw new NotImplementedException();
    public bool IsSet(string name) => throw new NotImplementedException();
    public int Whole(string name) => throw new NotImplementedException();
    public float Real(string name) => throw new NotImplementedException();

    /// <summary>At once, at a part of the state (0 to 1). May be called each frame to scrub.</summary>
    public void Play(string state, int layer = 0, float at = 0) => throw new NotImplementedException();

    /// <summary>`part` of the new state's length, or seconds.</summary>
    public void CrossFade(string state, float part, int layer = 0) => throw new NotImplementedException();
    public void CrossFadeSeconds(string state, float seconds, int layer = 0) => throw new NotImplementedException();

    /// <summary>Name and time, counted in lengths and not clamped: backwards from 1 it passes below 0.</summary>
    public (string Name, float Time) State(int layer = 0) => throw new NotImplementedException();
}

/// <summary>The states of an animator and the ways between them, written as a list.</summary>
public sealed class AnimatorStates
{
    public sealed record State(string Name, Clip? Clip)
    {
        public float Speed { get; init; } = 1;
        public string? SpeedFrom { get; init; }   // a float parameter, negative too
        public bool Loops { get; init; }
        public Action? Entered { get; init; }
        public Action<float>? GoesOn { get; init; } // with its time in lengths
        public Action? Left { get; init; }
    }

    /// <summary>`From` null: from any state. Without a condition it is taken when the state has ended once.</summary>
    public sealed record Way(string? From, string To)
    {
        public string? Trigger { get; init; }
        public Func<Animator, bool>? When { get; init; }
        public bool AtEnd { get; init; }
        public float Fade { get; init; } = 0.15f; // seconds
    }

    public List<List<State>> Layers { get; } = [[]];
    public List<Way> Ways { get; } = [];

    /// <summary>The first state of a layer is the one it starts in.</summary>
    public AnimatorStates Add(State state, int layer = 0)
    {
        while (Layers.Count <= layer) Layers.Add([]);
        Layers[layer].Add(state);
        return this;
    }

    public AnimatorStates Go(Way way)
    {
        Ways.Add(way);
        return this;
    }
}
