namespace Engine;

/// <summary>The states of an animator and the ways between them, written as a list.</summary>
public sealed class AnimatorStates : IBound
{
    public sealed record State(string Name, Clip? Clip)
    {
        public float Speed { get; init; } = 1;
        public string? SpeedFrom { get; init; } // a float parameter, negative too
        public bool Loops { get; init; } // or the clip does
        public Action? Entered { get; init; }
        public Action<float>? GoesOn { get; init; } // with its time in lengths
        public Action? Left { get; init; }

        /// <summary>Instead of the one clip: several, mixed by one or two floats, each at its own place from -1 to 1.</summary>
        public (Clip Clip, Vector2 At)[] Mix { get; init; } = [];
        public string MixX { get; init; } = "";
        public string MixY { get; init; } = "";

        internal float Length =>
            (Clip ?? (Mix.Length > 0 ? Mix[0].Clip : null)) is { Seconds: > 0 } clip ? clip.Seconds : 1;
        internal bool GoesRound => Loops || Clip is { Loops: true };

        /// <summary>A clip is a state of the same name.</summary>
        public static implicit operator State(Clip clip) => new(clip.Name, clip);
    }

    /// <summary>`From` null: from any state. Without a condition it is taken when the state has ended once.</summary>
    public sealed record Way(string? From, string To)
    {
        public string? Trigger { get; init; }
        public Func<Animator, bool>? When { get; init; }
        public bool AtEnd { get; init; }
        public float Fade { get; init; } = 0.15f; // seconds

        internal bool WaitsForEnd => AtEnd || (Trigger == null && When == null);
    }

    public List<List<State>> Layers { get; } =
    [
        [],
    ];
    public List<Way> Ways { get; } = [];

    /// <summary>The first state of a layer is the one it starts in.</summary>
    public AnimatorStates Add(State state, int layer = 0)
    {
        while (Layers.Count <= layer)
            Layers.Add([]);
        Layers[layer].Add(state);
        return this;
    }

    /// <summary>Nothing moves.</summary>
    public AnimatorStates Still(string name, int layer = 0) => Add(new(name, null), layer);

    /// <summary>One movement. `pose` learns which part of it is over, from 0 to 1.</summary>
    public AnimatorStates Add(
        string name,
        float seconds,
        Action<float> pose,
        int layer = 0,
        Action? entered = null,
        Action? left = null
    ) =>
        Add(new(name, new(name, seconds, (_, time) => pose(time / seconds))) { Entered = entered, Left = left }, layer);

    public AnimatorStates Go(Way way)
    {
        Ways.Add(way);
        return this;
    }

    /// <summary>Without a fade: as soon as the trigger comes or, if there is none, when the state has ended.</summary>
    public AnimatorStates Go(string? from, string to, string? trigger = null) =>
        Go(new Way(from, to) { Trigger = trigger, Fade = 0 });

    object IBound.CopyFor(Copier copier)
    {
        var copy = new AnimatorStates();
        copy.Layers.Clear();
        foreach (var layer in Layers)
            copy.Layers.Add([
                .. layer.Select(state =>
                    state with
                    {
                        Clip = copier.Follow(state.Clip),
                        Mix = [.. state.Mix.Select(part => (copier.Follow(part.Clip)!, part.At))],
                        Entered = copier.Follow(state.Entered),
                        GoesOn = copier.Follow(state.GoesOn),
                        Left = copier.Follow(state.Left),
                    }
                ),
            ]);
        copy.Ways.AddRange(Ways.Select(way => way with { When = copier.Follow(way.When) }));
        return copy;
    }
}
