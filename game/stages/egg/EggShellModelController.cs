using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Egg;

/// <summary>An egg in its cup, or over a jar. Each tap cracks it a little more, the third one opens it over the bowl.</summary>
public sealed class EggShellModelController : Component
{
    private const int Taps = 3;
    public const float FallTime = 0.35f; // of the egg into the bowl

    public required Animator animator { get; init; }
    public required SceneObject eggLiquidJoint { get; init; }
    public required Vector3 eggLiquidFallingLocaiton { get; set; } // within its parent
    public required SceneObject eggShellJoint { get; init; } // whoever wants the empty shell out of the way moves this
    public required Particles ShellBits { get; init; }
    public required IndicationUISetController indicationUISetController { get; init; }

    public bool isEggAnimationFinished { get; private set; }
    public int tapCount { get; private set; }

    public void Reset()
    {
        animator.Trigger("Reset");
        tapCount = 0;
        indicationUISetController.Ask();
    }

    public void TapEgg()
    {
        AudioManager.Play(Sfx.EggIsTapped, AudioPlayMode.Multiple);
        tapCount++;
        if (tapCount > Taps)
            return;
        ShellBits.Play();
        animator.Trigger($"Tap{tapCount}");
    }

    /// <summary>The halves open: called by the egg's movement.</summary>
    public void OnEggBreaks()
    {
        AudioManager.Play(Sfx.EggBreaks, AudioPlayMode.Multiple);
        indicationUISetController.DestroyAllIndicationUI();
        eggLiquidJoint.IsOn = true;
        eggLiquidJoint.MoveLocalTo(eggLiquidFallingLocaiton, FallTime, Ease.InQuad);
    }

    /// <summary>All is in the bowl.</summary>
    public void OnBreakEggAnimationFinished() => isEggAnimationFinished = true;
}
