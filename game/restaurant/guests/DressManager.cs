using Kitchen.Foundation.Shared;

namespace Kitchen.Restaurant.Guests;

/// <summary>
/// Each guest wears something else than the one before: hat, glasses or scarf. It moves with the body, and in each mood it has
/// a little life of its own.
/// </summary>
public sealed class DressManager : Component
{
    private static readonly string[] _dressList = ["hat", "glasses", "scarf"];
    private static readonly float[] reach = [0.035f, 0.02f, 0.02f]; // so high each of them hops, on a guest of size 1
    private const float Step = 0.5f; // seconds

    private Animator _animator = null!;

    protected override void SwitchedOn()
    {
        int choice = StaticManager.randomDress++ % _dressList.Length;
        Cast.Wear(Object, _dressList[choice]);
        var piece = Object.Children.First(part => part.IsOn && part.Name.EndsWith("_" + _dressList[choice]));
        _animator = piece.Get<Animator>() ?? piece.Add(new Animator { States = Moods(piece, reach[choice]) });
    }

    public void CrossFade(string state, float seconds) => _animator.CrossFadeSeconds(state, seconds);

    public void TriggerAnimator(string trigger) => _animator.Trigger(trigger);

    public void Play(string state) => _animator.Play(state);

    /// <summary>Called like the guest's own gestures.</summary>
    private static AnimatorStates Moods(SceneObject piece, float reach)
    {
        var seen = piece.Get<Renderer>()!;
        var states = new AnimatorStates().Add(new Clip("idle", 1, (_, _) => Move(default)) { Loops = true });
        Add(NpcState.开心, 0.9f, part => new(0, Hops(2 * part), 0));
        Add(NpcState.皱眉, 1.4f, part => new(0, -0.35f * Hops(part), 0)); // it slips
        Add(NpcState.生气, 0.8f, part => new(Shivers(part, 6), 0.3f * Hops(part), 0));
        Add(NpcState.摇头, 1.1f, part => new(Shivers(part, 2), 0, 0));
        Add(NpcState.吃东西, 4.5f, part => new(0, 0.4f * Hops(9 * part), 0));
        Add(NpcState.付钱, 0.6f, part => new(0, 0.6f * Hops(part), 0));
        Add(NpcState.好吃, 1.5f, part => new(0, Hops(3 * part), 0));
        return states.Add(
            new Clip("Walk", Step, (_, time) => Move(new(0, 0.3f * Hops(time / Step), 0))) { Loops = true }
        );

        void Add(NpcState mood, float seconds, Func<float, Vector3> way) =>
            states
                .Add($"{mood}", seconds, part => Move(way(part)))
                .Go(null, $"{mood}", $"{mood}")
                .Go($"{mood}", "idle");

        void Move(Vector3 way) => seen.Aside = way * reach * piece.WorldScale.Y;
    }

    private static float Hops(float part) => MathF.Abs(MathF.Sin(part * MathF.PI));

    private static float Shivers(float part, int times) => 0.4f * MathF.Sin(part * times * MathF.Tau) * (1 - part);
}
