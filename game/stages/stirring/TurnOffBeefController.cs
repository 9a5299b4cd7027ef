/*
 * Counts the pats and turns of a steak towards one shared progress. ClickBeef handles touches and
 * OnSliderInput strokes, which do nothing until three pats have counted. Both add their share
 * through GetOn, which moves the progress bar and the seasoning, and each then locks itself for a
 * second. The action that fills the progress does not end the work: the next accepted touch or
 * stroke calls Finish, which switches the object off.
 */
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>All of the screen, while a steak is patted and turned over: the seasoning has to get in.</summary>
public sealed class TurnOffBeefController : Component
{
    // shares of the whole work; as sums of float ten taps make it full
    private const float TapShare = 0.1f;
    private const float FlipShare = 0.2f;
    private const int TapsBeforeFlips = 3;
    private const float Lock = 1; // seconds for each movement
    private const float Patience = 1.5f; // then the hand taps again

    public required SceneObject TapHint { get; init; }
    public required SceneObject FlipHint { get; init; }

    public float currentPercentage { get; private set; }
    public int count { get; private set; }
    public int turnTime { get; private set; }

    private Animator? anim;
    private IndicationUISetController? indicationUISetController;
    private bool isDown,
        isSlide,
        hasTurned; // by this finger
    private float idle;

    /// <summary>
    /// If no child has this name, pats and turns still count, but without animation, dents or
    /// seasoning.
    /// </summary>
    private SceneObject? Beef => Object.Parent![SlidingTray.Food].Find("Beef(Clone)");

    protected override void Update()
    {
        idle = Pointer.IsDown ? 0 : idle + Time.Delta;
        // The hint comes back only after the first or second counted pat; from the third on, the
        // hand for turning takes over.
        if (count is > 0 and < TapsBeforeFlips && idle > Patience)
            TapHint.IsOn = true;
    }

    public void ClickBeef(SlideInputReceiver receiver)
    {
        anim = Beef?.Get<Animator>();
        if (!receiver.isPointerDown)
            return;
        hasTurned = false;
        Beef?.Get<Dents>()?.Press(receiver.pointerDownPosition);
        AudioManager.Play(Sfx.Plop, AudioPlayMode.Multiple);
        if (isDown)
            return; // each pat is felt, though not all of them count
        // As the lock is checked first, a touch within a second of the last counted pat cannot end
        // the work.
        if (currentPercentage >= 1)
        {
            Finish();
            return;
        }
        GetOn(TapShare);
        TapHint.IsOn = false;
        isDown = true;
        count++;
        anim.Alive()?.Play($"{BeefActs.Pats}{Chance.Whole(1, 4)}");
        // count only rises and passes this value once, so the hand for turning is called up a
        // single time.
        if (count == TapsBeforeFlips)
        {
            FlipHint.IsOn = true;
            indicationUISetController = Object.Get<IndicationUISetController>()!;
            indicationUISetController.Ask();
        }
        Tweens.Call(Lock, () => isDown = false, this);
    }

    public void OnSliderInput(SlideInputReceiver receiver)
    {
        if (count < TapsBeforeFlips || isSlide)
            return;
        if (receiver.lastDragDistance.Y >= 0)
        {
            // Once this finger has turned the steak, its way back is no longer answered with a
            // refusal.
            if (!hasTurned && Beef is { } refuses)
                Refusal.On(refuses, -Vector2.UnitY).Begin();
            return;
        }
        hasTurned = true;
        if (Beef is { } beef)
            Refusal.On(beef).Succeeded();
        if (currentPercentage >= 1)
        {
            Finish();
            return;
        }
        // Only the first turn has to change the look, which then stays for the later ones.
        if (++turnTime == 1)
            Beef?.Find("niurou001")?.Get<Renderer>()?.SetLook(Material.Food);
        GetOn(FlipShare);
        isSlide = true;
        anim.Alive()?.Play(BeefActs.TurnsOver);
        Sounds.Take();
        Tweens.Call(Lock, () => isSlide = false, this);
    }

    private void GetOn(float share)
    {
        currentPercentage += share;
        // Three pats and three turns make 0.9, and a fourth turn about 1.1, so the bar needs the
        // limit. SoakIn sets the same limit itself.
        ProgressBar2.instance?.SetPercentage(Math.Min(currentPercentage, 1));
        Beef?.Get<Seasoning>()?.SoakIn(currentPercentage);
    }

    private void Finish()
    {
        ProgressBar2.instance?.Hide();
        FlipHint.IsOn = false;
        indicationUISetController.Alive()?.SwitchIndicationUISetController(false);
        Object.IsOn = false;
    }
}
