/*
 * Runs the pounding of the steak. StartStage shows the things and asks for a swipe; each swipe
 * down that counts starts the hammer and sets two timers, one for Hit and one for what follows.
 * That is MoveOn, which takes the hammer to the next spot and opens the input again, or after the
 * last blow Leave, which reports the end.
 */
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Pounding;

/// <summary>A steak is pounded flat: six swipes down, each a blow of the hammer, on three spots in turn.</summary>
public sealed class BeatBeefMainController : Component, CookingStageInterface
{
    private const string View = "锤牛肉界面镜头";
    private const int Blows = 6;
    private const int Spots = 3;

    // seconds
    private const float HintDelay = 0.5f;
    public const float HitDelay = 0.4f; // until the hammer has come down
    private const float Rest = 1; // until it moves on
    /// <summary>
    /// Must stay longer than HitDelay: the last blow lands at 0.4 seconds and the hammer leaves at
    /// 0.5.
    /// </summary>
    private const float LastRest = 0.5f;
    private const float MoveTime = 0.5f;

    private static readonly Vector3 second = new(-0.493f, 0.546f, 2.428f),
        third = new(-0.366f, 0.474f, 2.36f),
        away = new(-0.355f, 0.967f, 2.351f);

    public static readonly KitchenStage Stage = new("pounding", "dough", PoundingTemplate.PutInto);

    public required SceneObject Things { get; init; } // steak and hammer
    public required Animator beefAnim { get; init; }
    public required Animator rouchuiAnim { get; init; } // the hammer
    public required Particles Crumbs { get; init; } // fly from below it
    public required SceneObject InputDetector { get; init; }
    public bool isFinalStage { get; set; }
    public required Action Shakes { get; init; } // what stands on the table feels each blow
    public SceneObject beef => beefAnim.Object;
    public int sum { get; private set; } // blows so far
    public bool isBeat { get; private set; } // a blow is under way

    private IndicationUISetController? indicationUISetController;
    private Vector3 oriPos;
    /// <summary>
    /// Spot of the latest blow, 1 to 3; 0 before the first.
    /// </summary>
    private int count;
    private Action? onCompleteCallBack;

    private SceneObject rouchui => rouchuiAnim.Object;

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        onCompleteCallBack = onComplete;
        BannerComponent.ShowBanner(false);
        GKitchen.Look(View);
        Things.IsOn = true;
        // The first spot is wherever the hammer stands at the start, so it is kept for the way
        // back from the third.
        oriPos = rouchui.At;
        Tweens.Call(
            HintDelay,
            () =>
            {
                indicationUISetController = InputDetector.GetBelow<IndicationUISetController>(withInactive: true)!;
                indicationUISetController.Ask();
            },
            this
        );
    }

    public void CleanUp() => Object.Destroy();

    /// <summary>A tap moves nothing, nor does a swipe up: then the hammer quivers.</summary>
    public void OnPressed()
    {
        if (!isBeat)
            Refusal.On(rouchui, -Vector2.UnitY).Begin();
    }

    public void OnSliderDown(SlideInputReceiver receiver)
    {
        // A negative Y is a swipe down. Others are ignored, as are swipes during a blow or after
        // the last.
        if (receiver.lastDragDistance.Y >= 0 || isBeat || sum >= Blows)
            return;
        Refusal.On(rouchui).Succeeded();
        sum++;
        isBeat = true;
        // Goes 1, 2, 3 and then 1 again, so six blows strike each spot twice.
        count = count % Spots + 1;
        // MoveOn turns it on again; after the sixth blow it stays off.
        InputDetector.IsOn = false;
        rouchuiAnim.Trigger("beat");
        Tweens.Call(HitDelay, Hit, this);
        if (sum == Blows)
            Tweens.Call(LastRest, Leave, this);
        else
            Tweens.Call(Rest, MoveOn, this);
    }

    private void Hit()
    {
        Crumbs.Play();
        AudioManager.Play(Sfx.HammerBlow, AudioPlayMode.Multiple);
        // `count` still belongs to this blow, because isBeat lets no other swipe count before
        // MoveOn.
        beefAnim.Trigger($"beat{count}");
        Shakes();
    }

    private void MoveOn()
    {
        // Chooses the spot for the next blow: after spot 1 the second, after 2 the third, after 3
        // the first.
        rouchui.MoveLocalTo(
            count switch
            {
                1 => second,
                2 => third,
                _ => oriPos,
            },
            MoveTime
        );
        InputDetector.IsOn = true;
        isBeat = false;
    }

    private void Leave() =>
        rouchui
            .MoveLocalTo(away, MoveTime)
            .With(ended: () =>
            {
                // The end is reported only when the hammer has moved away, so the next thing does
                // not start during its flight.
                rouchui.Destroy();
                Util.StageComplete(onCompleteCallBack, isFinalStage);
            });
}
