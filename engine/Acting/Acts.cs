using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>
/// What a character can do. Its bones move by the actions of its model; `art/acting.json` has the faces, what it holds and
/// the moments that the game waits for.
/// </summary>
internal sealed class Acts
{
    private const float Share = 100; // faces are written from 0 to 1, renderers count in percent

    private static readonly ReadOnce<Acts> known = new(static model => new(model));

    private readonly string model;
    private readonly Glb file;
    private readonly int[] moving; // the nodes that any action moves
    private readonly string[] faces,
        props;
    private readonly Dictionary<string, Act> acts = [];
    private readonly ConditionalWeakTable<SceneObject, Body> bodies = [];

    private Acts(string model)
    {
        (this.model, file) = (model, Art.File(model));
        moving = FindMoving();
        using var all = JsonDocument.Parse(Assets.Text("art/acting") ?? "{}");
        if (all.RootElement.TryGetProperty(model, out var role) || all.RootElement.TryGetProperty("customer", out role))
            foreach (var act in role.EnumerateObject())
                if (file.Actions.TryGetValue(act.Name, out var action))
                    acts[act.Name] = new(action, act.Value);
        foreach (var (name, action) in file.Actions)
            acts.TryAdd(name, new(action, default));
        faces = [.. acts.Values.SelectMany(act => act.Face.Keys).Append("blink").Distinct()];
        props = [.. acts.Values.SelectMany(act => act.Props.Keys).Distinct()];
    }

    public static Acts Of(string model) => known[model];

    public IEnumerable<string> Names => acts.Keys;

    /// <summary>Its moment "order" calls the operation `OnOrder`, unless `moments` has another one.</summary>
    public Clip Clip(string name, IReadOnlyDictionary<string, string>? moments = null)
    {
        if (!acts.TryGetValue(name, out var act))
            throw new ArgumentException($"{model} can't \"{name}\". It can: {string.Join(", ", acts.Keys)}.");
        var part = new Part(this, act, blinks: name is "idle" or "walk");
        var clip = new Clip(name, act.Action.Length, part.Pose) { Loops = act.Loops, Switch = part.Hold };
        foreach (var (moment, time) in act.Moments)
            clip.At(time, moments?.GetValueOrDefault(moment) ?? $"On{char.ToUpperInvariant(moment[0])}{moment[1..]}");
        return clip;
    }

    /// <summary>All but the character as a whole: the game moves that.</summary>
    private int[] FindMoving()
    {
        var moves = new SortedSet<int>();
        var poses = new Pose[file.Nodes.Length];
        foreach (var action in file.Actions.Values)
            for (float time = 0; time < action.Length; time += 0.2f)
            {
                action.Sample(time, poses);
                for (int node = 1; node < poses.Length; node++)
                {
                    var rest = file.Nodes[node].Rest;
                    if (
                        !poses[node].At.IsNear(rest.At)
                        || MathF.Abs(Quaternion.Dot(poses[node].Turn, rest.Turn)) < 0.999999f
                    )
                        moves.Add(node);
                }
            }
        return [.. moves];
    }

    /// <summary>One action of one model, as a clip calls it.</summary>
    private sealed class Part(Acts acts, Act act, bool blinks)
    {
        public void Pose(SceneObject target, float time)
        {
            var body = acts.BodyOf(target);
            Span<Pose> poses = stackalloc Pose[acts.file.Nodes.Length];
            act.Action.Sample(time, poses);
            for (int i = 0; i < acts.moving.Length; i++)
                body.Bones[i]?.Pose = poses[acts.moving[i]];
            if (body.Face is not { } face)
                return;
            foreach (string expression in acts.faces)
                face.SetShape(expression, act.Face.TryGetValue(expression, out var curve) ? curve.At(time) * Share : 0);
            if (blinks)
                face.SetShape("blink", Blinking.At(Game.Running?.Time.Now ?? time, body.Blink) * Share);
        }

        public void Hold(SceneObject target, float time)
        {
            var body = acts.BodyOf(target);
            for (int i = 0; i < acts.props.Length; i++)
                body.Props[i]?.IsOn =
                    act.Props.TryGetValue(acts.props[i], out var shown) && time >= shown.From && time < shown.To;
        }
    }

    /// <summary>The parts of one living character, found once.</summary>
    private sealed record Body(SceneObject?[] Bones, Renderer? Face, SceneObject?[] Props, int Blink);

    private Body BodyOf(SceneObject target) =>
        bodies.TryGetValue(target, out var body) ? body : bodies.GetValue(target, Find);

    private Body Find(SceneObject target)
    {
        var first = file.Nodes.First(node => node.Parent == 0).Name; // the character itself, or something that carries it
        var root = target.Find(first) != null ? target : target.FindBelow(first)?.Parent ?? target;
        var all = new SceneObject?[file.Nodes.Length];
        all[0] = root;
        for (int i = 1; i < all.Length; i++)
            all[i] = all[file.Nodes[i].Parent]?.Find(file.Nodes[i].Name);
        int number = 0;
        foreach (char letter in target.Name)
            number = number * 31 + letter;
        return new(
            [.. moving.Select(node => all[node])],
            root.Find(model + "_face")?.Get<Renderer>(),
            [.. props.Select(prop => root.Find($"{model}_{prop}"))],
            number
        );
    }

    /// <summary>One entry of `acting.json`.</summary>
    private sealed class Act
    {
        public readonly Glb.Action Action;
        public readonly bool Loops;
        public readonly Dictionary<string, Curve> Face = [];
        public readonly Dictionary<string, (float From, float To)> Props = [];
        public readonly Dictionary<string, float> Moments = [];

        public Act(Glb.Action action, JsonElement entry)
        {
            Action = action;
            if (entry.ValueKind != JsonValueKind.Object)
                return;
            Loops = entry.GetProperty("loop").GetBoolean();
            foreach (var face in entry.GetProperty("face").EnumerateObject())
            {
                var keys = face
                    .Value.EnumerateArray()
                    .Select(key => new Curve.Key(key[0].GetSingle(), key[1].GetSingle()))
                    .ToList();
                if (Loops)
                    keys.Add(new(action.Length, keys[0].Value));
                Face[face.Name] = new([.. keys]);
            }
            foreach (var prop in entry.GetProperty("props").EnumerateObject())
                Props[prop.Name] = (prop.Value[0].GetSingle(), prop.Value[1].GetSingle());
            foreach (var moment in entry.GetProperty("moments").EnumerateObject())
                Moments[moment.Name] = moment.Value.GetSingle();
        }
    }
}

/// <summary>Eyes that close for a moment every 2 to 5 seconds, everybody's in their own time.</summary>
internal static class Blinking
{
    private const float Every = 3.5f;
    private const float Sooner = 1.5f;
    private const float Shut = 0.12f;
    private const float Lid = 0.03f;

    public static float At(float time, int who)
    {
        time += (who & 63) * 0.37f;
        int turn = (int)(time / Every);
        uint luck = (uint)(turn * 747796405 + who) * 2891336453u;
        float since = time - turn * Every - (Every - Sooner) / 2 - Sooner * (luck >> 16) / 65536f;
        return since is < 0 or > Shut ? 0 : Math.Clamp(Math.Min(since, Shut - since) / Lid, 0, 1);
    }
}
