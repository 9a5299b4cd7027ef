using Kitchen.Blocks.Alive;

namespace Kitchen.Stages.Shape;

/// <summary>What is rolled up. It begins to curl while the finger pulls; the swipe's end rolls it to the end.</summary>
internal sealed class RollsBySwipe : Component
{
    private const float Seconds = 1; // of the rest of the way

    public required Action<float> Show { get; init; }
    public float Squash { get; init; } // once it is rolled up

    private float pulled;

    /// <summary>`show` gets the share of the way.</summary>
    public static void Let(SceneObject thing, Action<float> show, float squash = 0)
    {
        var rolling = thing.Add(new RollsBySwipe { Show = show, Squash = squash });
        thing.Add(new Animator { States = rolling.States() });
    }

    public void Pull(float share) => Show(pulled = share);

    private AnimatorStates States() =>
        new AnimatorStates()
            .Still("flat")
            .Add(
                new Clip(
                    "roll",
                    Seconds,
                    (_, time) => Show(float.Lerp(pulled, 1, Ease.InOutSine.At(time / Seconds)))
                ).At(Seconds, Rest)
            )
            .Go(null, "roll", trigger: "roll");

    private void Rest(SceneObject thing)
    {
        if (Squash > 0)
            Quiver.Start(thing, Squash);
    }
}
