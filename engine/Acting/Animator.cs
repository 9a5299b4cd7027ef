using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Goes from state to state. Unknown states, triggers and parameters do nothing; several triggers wait side by side, also
/// while it is off.
/// </summary>
[Order(-20)]
public sealed class Animator : Component
{
    private static readonly ConcurrentDictionary<int, string> numbered = new();

    private readonly Dictionary<string, float> values = [];
    private readonly List<string> triggers = [],
        used = [];
    private readonly Remembered scratch = new();
    private Layer[] layers = [];
    private bool startsAnew;

    public required AnimatorStates States
    {
        get;
        set
        {
            field = value;
            layers = [.. value.Layers.Select(states => new Layer(states))];
        }
    }
    public float Speed { get; set; } = 1;

    /// <summary>A number that stands for a state, trigger or parameter while the program runs, and back.</summary>
    public static int Number(string name)
    {
        int number = name.GetHashCode();
        numbered[number] = name;
        return number;
    }

    public static string NameOf(int number) => numbered.GetValueOrDefault(number, "");

    private const float MostRounds = 4096;

    // ---- what the game sets

    public void Trigger(string name)
    {
        if (!triggers.Contains(name) && States.Ways.Exists(way => way.Trigger == name))
            triggers.Add(name);
    }

    public void Forget(string trigger) => triggers.Remove(trigger);

    public void Set(string name, bool value) => values[name] = value ? 1 : 0;

    public void Set(string name, int value) => values[name] = value;

    public void Set(string name, float value) => values[name] = value;

    public bool IsSet(string name) => Real(name) != 0;

    public int Whole(string name) => (int)Real(name);

    public float Real(string name) => values.GetValueOrDefault(name);

    /// <summary>At once, at a part of the state (0 to 1). May be called each frame to scrub.</summary>
    public void Play(string state, int layer = 0, float at = 0) => Go(state, layer, at, 0);

    public void PlaySeconds(string state, int layer = 0, float at = 0) =>
        Go(state, layer, at / Find(state, layer)?.Length ?? 0, 0);

    /// <summary>`part` of the new state's length, or seconds.</summary>
    public void CrossFade(string state, float part, int layer = 0, float at = 0) =>
        Go(state, layer, at, part * Find(state, layer)?.Length ?? 0);

    public void CrossFadeSeconds(string state, float seconds, int layer = 0, float at = 0) =>
        Go(state, layer, at, seconds);

    /// <summary>Name and time, counted in lengths and not clamped: backwards from 1 it passes below 0.</summary>
    public (string Name, float Time) State(int layer = 0) =>
        layer >= 0 && layer < layers.Length && layers[layer].Now is { } now ? (now.Name, layers[layer].Time) : ("", 0);

    // ---- step by step

    protected override void SwitchedOn()
    {
        if (!startsAnew)
            return;
        startsAnew = false;
        foreach (var layer in layers)
        {
            layer.Begin();
            Pose(layer);
        }
    }

    protected override void SwitchedOff() => startsAnew = !Object.IsActive;

    protected override void FirstFrame() // or it would be seen with its arms stretched out
    {
        foreach (var layer in layers)
            Pose(layer);
    }

    private protected override void Act()
    {
        foreach (var layer in layers)
        {
            if (layer.Now == null)
                continue;
            Advance(layer);
            if (layer.Fade <= 0 && FindWay(layer) is { } way)
            {
                if (way.Trigger != null && !used.Contains(way.Trigger))
                    used.Add(way.Trigger);
                if (way.WaitsForEnd)
                    Pose(layer); // the next state may leave alone what this one has moved
                Enter(layer, layer.Find(way.To)!, 0, way.Fade, isAnew: true);
                layer.Now.Clip?.Pass(Object, 0, 0, layer.Now.GoesRound, isFirst: true);
            }
            layer.IsFresh = false;
            Pose(layer);
            Tell(layer);
        }
        foreach (string trigger in used)
            triggers.Remove(trigger); // every layer has seen it
        used.Clear();
    }

    private void Advance(Layer layer)
    {
        var state = layer.Now!;
        float from = layer.Time,
            length = state.Length;
        layer.Fade -= Time.Delta;
        if (!layer.IsFresh)
            layer.Time += Time.Delta * SpeedOf(state) / length;
        if (!layer.IsFresh || layer.ShownTime != from || layer.Told != state)
            state.Clip?.Pass(Object, from * length, layer.Time * length, state.GoesRound, layer.IsFresh);
        if (state.GoesRound && layer.Time > MostRounds)
            layer.Time -= MathF.Floor(layer.Time) - 1; // after some days single precision would add nothing any more
        layer.ShownTime = layer.Time;
    }

    private AnimatorStates.Way? FindWay(Layer layer)
    {
        foreach (var way in States.Ways)
        {
            if (way.From != null && way.From != layer.Now!.Name)
                continue;
            if (way.Trigger != null ? !triggers.Contains(way.Trigger) : way.To == layer.Now!.Name)
                continue;
            if (way.WaitsForEnd && (SpeedOf(layer.Now!) < 0 ? layer.Time > Layer.Hair : layer.Time < 1 - Layer.Hair))
                continue;
            if (layer.Find(way.To) != null && way.When?.Invoke(this) != false)
                return way;
        }
        return null;
    }

    private float SpeedOf(AnimatorStates.State state) =>
        Speed * state.Speed * (state.SpeedFrom == null ? 1 : Real(state.SpeedFrom));

    private void Go(string name, int layer, float at, float fade)
    {
        if (Find(name, layer) is { } state)
            Enter(layers[layer], state, at, fade, isAnew: false);
    }

    private AnimatorStates.State? Find(string name, int layer) =>
        layer >= 0 && layer < layers.Length ? layers[layer].Find(name) : null;

    private void Enter(Layer layer, AnimatorStates.State state, float at, float fade, bool isAnew)
    {
        if (fade > 0)
            layer.From.Take(Object);
        layer.Fade = layer.FadeLength = fade;
        layer.IsEntered |= isAnew || state != layer.Now;
        (layer.Now, layer.Time, layer.IsFresh) = (state, at, true);
    }

    // ---- what is seen

    private void Pose(Layer layer)
    {
        if (layer.Now is not { } state)
            return;
        bool fades = layer.Fade > 0;
        if (fades)
            layer.From.Mark();
        float part = state.GoesRound ? layer.Time - MathF.Floor(layer.Time) : Math.Clamp(layer.Time, 0, 1);
        if (state.Mix.Length > 0)
            Mix(state, part);
        else
            state.Clip?.Pose(Object, part * state.Clip.Seconds);
        if (!fades)
            return;
        float share = 1 - layer.Fade / layer.FadeLength;
        layer.From.Blend(share * share * (3 - 2 * share));
    }

    /// <summary>The nearer the floats are to a clip's place, the more it counts; between two neighbours evenly.</summary>
    private void Mix(AnimatorStates.State state, float part)
    {
        var wish = new Vector2(Real(state.MixX), Real(state.MixY));
        float sum = 0;
        foreach (var (clip, at) in state.Mix)
        {
            float weight = 1;
            foreach (var (_, other) in state.Mix)
                if (other != at)
                    weight = Math.Min(weight, 1 - Vector2.Dot(wish - at, other - at) / (other - at).LengthSquared());
            if (weight <= 0)
                continue;
            sum += weight;
            if (sum == weight)
            {
                clip.Pose(Object, part * clip.Seconds);
                continue;
            }
            scratch.Take(Object);
            scratch.Mark();
            clip.PoseOnly(Object, part * clip.Seconds);
            scratch.Blend(weight / sum);
        }
    }

    /// <summary>The calls of the states, once all have moved.</summary>
    private void Tell(Layer layer)
    {
        var now = layer.Now!;
        if (layer.IsEntered)
        {
            if (layer.Told?.Left is { } left)
                Game.Current.Tell(new Moment { Plain = left, Target = Object });
            if (now.Entered is { } entered)
                Game.Current.Tell(new Moment { Plain = entered, Target = Object });
        }
        else if (now.GoesOn is { } goesOn)
            Game.Current.Tell(
                new Moment
                {
                    WithTime = goesOn,
                    Time = layer.Time,
                    Target = Object,
                }
            );
        (layer.Told, layer.IsEntered) = (now, false);
    }

    /// <summary>Where one layer of the states is.</summary>
    private sealed class Layer
    {
        public const float Hair = 1e-5f; // sums of frames fall short by a hair

        private readonly List<AnimatorStates.State> states;
        public readonly Remembered From = new(); // what a fade comes from

        public AnimatorStates.State? Now,
            Told; // Told: whose Entered was called last
        public float Time,
            ShownTime,
            Fade,
            FadeLength;
        public bool IsFresh,
            IsEntered; // fresh: it hasn't been seen yet, so no time has passed

        public Layer(List<AnimatorStates.State> states)
        {
            this.states = states;
            Begin();
        }

        public void Begin() =>
            (Now, Time, Fade, IsFresh, IsEntered) = (states.Count > 0 ? states[0] : null, 0, 0, true, true);

        public AnimatorStates.State? Find(string name)
        {
            foreach (var state in states)
                if (state.Name == name)
                    return state;
            return null;
        }
    }
}
