using Kitchen.Blocks.Paths;
using Kitchen.Foundation.Sound;

namespace Kitchen.DishRun.Pobbi;

/// <summary>Pobbi runs into his kitchen, strikes a pose and greets: once in each session.</summary>
public sealed class PobbiKitchen : Component
{
    private const string Running = "running";
    private const string Opening = "kaichang";
    private const float TurnRate = 5;
    private const float TurnTime = 0.3f;
    private const float Breath = 0.5f; // seconds before he speaks
    private const float Pause = 1; // seconds beyond his line's length

    // on his way out: degrees; in the picture, from 0 to 1
    private const float Aside = 80;
    private const float Outside = -0.2f;

    private static readonly PerGame<bool> played = new();

    public required BezierCurve wayCurve { get; init; }
    public float movementTime { get; init; } = 2;
    public required SceneObject Stand { get; init; } // looks at the child

    private List<Animator> anims = [];

    public static bool PlayedAlready => played.Value;

    protected override void Created() => anims = Object.AllBelow<Animator>();

    public void PlayIntro(Action? completeCallback) => Run(Intro(completeCallback));

    private Routine Intro(Action? completeCallback)
    {
        played.Value = true;
        anims.SetBool(Running, true);
        for (float t = 0; t < movementTime; )
        {
            t = Math.Min(t + Time.Delta, movementTime);
            var next = wayCurve.GetVector(Ease.OutSine.At(t / movementTime));
            Object.TurnTowards(next - Object.WorldAt, Time.Delta * TurnRate);
            Object.WorldAt = next;
            yield return null;
        }
        anims.SetBool(Running, false);
        anims.CrossFade(Opening, 0.2f);
        Object.TurnWorldTo(Stand.WorldTurn, TurnTime);

        AudioManager.Play(Sounds.WholeKey(Lines.WelcomeToMyKitchen), delay: Breath);
        if (AudioManager.GetAudioClip(Sounds.WholeKey(Lines.WelcomeToMyKitchen)) is { } line)
            yield return Wait.Seconds(line.Length + Pause);
        completeCallback?.Invoke();
    }

    /// <summary>The dish's card has come: he makes room for it, out of the picture.</summary>
    public void RunOff(float seconds)
    {
        var seen = Camera.ToViewport(Object.WorldAt);
        anims.SetBool(Running, true);
        anims.CrossFade("run", 0.1f);
        Object.TurnWorldTo(Stand.WorldTurn * World.Turn(new(0, Aside, 0)), TurnTime);
        Object.MoveTo(Camera.FromViewport(seen with { X = Outside }), seconds, Ease.InQuad);
    }
}

/// <summary>His feet are heard on the wood, one step at a time.</summary>
public sealed class PobbiFootsteps : Component
{
    public required string[] footsteps { get; init; } // keys, as of sounds
    public required SoundSource aud { get; init; }
    public bool fake { get; set; } // silent

    /// <summary>Called by his running.</summary>
    public void PlayFootStep(int index)
    {
        if (fake || aud.IsPlaying || index >= footsteps.Length)
            return;
        aud.Clip = AudioManager.GetAudioClip(footsteps[index]);
        aud.Play();
    }
}
