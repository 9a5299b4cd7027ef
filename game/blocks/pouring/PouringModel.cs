using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Pouring;

/// <summary>What bags and cups do alike: it rustles, and a moment after it has tipped something comes out.</summary>
public abstract class PouringModel : MixerModelAnimationController
{
    public const string IsPourFinished = "IsPourFinished"; // for the animator: it may stand up again

    // seconds
    private const float SoundDelay = 0.8f;
    private const float TipTime = 0.2f;
    private const float PourTime = 2;

    public string effectSoundKey { get; init; } = Sounds.BareKey(Sfx.PowderPours);

    private string PourSound => "audio/sfx/" + effectSoundKey;

    public override void StartAnimation()
    {
        Run(Pour());
        AudioManager.Play(PourSound, AudioPlayMode.Multiple, delay: SoundDelay);
    }

    public override void EndAnimation() => animator.Set(IsPourFinished, true);

    protected override void Destroyed() => Sounds.FadeOut(PourSound);

    private Routine Pour()
    {
        hasAnimationStarted = true;
        animator.Set(IsPourFinished, false);
        base.StartAnimation();
        yield return Wait.Seconds(TipTime);
        SwitchEffect(true);
        yield return Wait.Seconds(PourTime);
        hasAnimationFinished = true;
    }
}

/// <summary>A paper bag of flour or coconut.</summary>
public sealed class MixerMianFenController : PouringModel
{
    /// <summary>The bag's opening while it pours.</summary>
    public static readonly Vector3 Mouth = new(-0.132f, 0.194f, -0.021f);
    private static readonly Vector3 mouthTurn = new(-56, -100, 6);

    protected override void Created()
    {
        base.Created();
        (effect.At, effect.Angles) = (Mouth, mouthTurn);
    }
}

/// <summary>A cup of yoghurt.</summary>
public sealed class MixerSuanNaiController : PouringModel;
