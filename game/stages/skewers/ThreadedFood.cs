using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Skewers;

/// <summary>All food on one stick. Who comes bumps into the others, and a full stick turns round once, for joy.</summary>
public sealed class ThreadedFood : Component
{
    public const string Bumped = "bumped";
    public const string Juice = "juice"; // of each piece

    private const int Full = 4;

    // seconds
    private const float SlidesOn = 0.35f; // until it touches the next one
    private const float HandsOn = 0.07f; // the bump, from one to the next
    private const float Turns = 0.45f;

    public required Particles Glitter { get; init; }

    private int pieces;

    protected override void Update()
    {
        int before = pieces;
        pieces = Object.Children.Count;
        if (pieces > before)
            Run(Welcome(pieces));
    }

    private Routine Welcome(int number)
    {
        Object.Children[number - 1][Juice].Get<Particles>()!.Play();
        yield return Wait.Seconds(SlidesOn);
        for (int i = number - 2; i >= 0; i--)
        {
            Object.Children[i].Get<Animator>()!.Trigger(Bumped);
            yield return Wait.Seconds(HandsOn);
        }
        if (number < Full)
            yield break;
        Glitter.Object.WorldAt = Object.Children[Full / 2].WorldAt;
        Glitter.Play();
        Sounds.Tap();
        Object.AnglesTo(new(0, 0, 360), Turns, Ease.InOutSine);
    }
}
