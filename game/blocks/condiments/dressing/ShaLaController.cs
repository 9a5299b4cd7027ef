using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>
/// A bottle of dressing: a slide upwards squeezes out a line. For the next line there is a new bottle, since the old one's
/// object keeps what came out; the third squeeze is the last.
/// </summary>
public sealed class ShaLaController : Component
{
    public const string Bottle = "Kitchen/Condiments/CondimentV2/ShaLa";
    public const string SandwichBottle = "Kitchen/BowlFillingStage/sanmingzhi/ShaLa";
    public const string Squeezable = "shala006"; // the bottle itself, on its root
    public const int Squeezes = 3;

    // seconds; within the bottle's parent
    private const float MoveTime = 0.5f;
    private const float LeavesAfter = 0.1f;
    private static readonly Vector3 beside = new(0.1f, 0, 0),
        nextLine = new(0, 0, -0.04f),
        away = new(-0.14f, 0.7f, -0.3f);

    private static readonly PerGame<float> squeezes = new();

    /// <summary>How often bottles were squeezed. Whoever waits for that sets it to 0 first.</summary>
    public static float count
    {
        get => squeezes.Value;
        set => squeezes.Value = value;
    }

    private SceneObject shala = null!, // the newest bottle
        shala2 = null!; // the newest copy
    private IndicationUISetController? indicationUISetController; // of that
    private Animator anim = null!;
    private bool isEnd;
    private bool isAdd; // for sushi, not for a sandwich

    protected override void FirstFrame()
    {
        Log.Info($"count={count}");
        BannerComponent.ShowBanner(false);
        shala = Object.Parent!.Parent!;
        anim = shala.Get<Animator>()!;
        isAdd = shala.Get<PutShaLaController>() == null;
    }

    public void OnShaLaSliderInputReceived(SlideInputReceiver inputReceiver)
    {
        if (inputReceiver.lastDragDistance.Y > 0)
            anim.Set("speed", 1f);
    }

    protected override void Update()
    {
        if (isEnd || anim.State().Time < 1)
            return;
        count++;
        Log.Info($"count={count}");
        AudioManager.Play(Sfx.BottleIsSqueezed, AudioPlayMode.Multiple);
        isEnd = true;
        Log.Info("播放结束");
        var old = shala[Squeezable];
        if (count < Squeezes)
            BringNext(old);
        else
            Leave(old);
        old.IsOn = false;
    }

    private void BringNext(SceneObject old)
    {
        Log.Info($"isAdd={isAdd}");
        var from = shala.At;
        Copy(isAdd ? Bottle : SandwichBottle, old);
        shala.MoveLocalTo(from + (isAdd ? nextLine : -nextLine), MoveTime);
        Tweens.Call(MoveTime, Ask, shala);
    }

    private void Ask()
    {
        indicationUISetController = HintsOf(shala);
        indicationUISetController.Ask();
    }

    /// <summary>They show the child how to squeeze this bottle.</summary>
    internal static IndicationUISetController HintsOf(SceneObject bottle) =>
        bottle[Squeezable].GetBelow<IndicationUISetController>(withInactive: true)!;

    private void Leave(SceneObject old)
    {
        Copy(Bottle, old);
        Tweens.Call(LeavesAfter, Fly, shala);

        void Fly() =>
            shala
                .MoveLocalTo(away, MoveTime)
                .With(ended: () =>
                {
                    shala.Destroy();
                    BannerComponent.ShowBanner();
                });
    }

    /// <summary>To the child it is the same bottle: it glides on from where the old one was.</summary>
    private void Copy(string template, SceneObject old)
    {
        shala2 = Templates.Create(template, shala.Parent)!;
        shala2.Pose = shala.Pose with { At = shala.At + (isAdd ? beside : -beside) };
        var seen = shala2[Squeezable];
        var rest = seen.Pose;
        seen.Place = old.Place;
        seen.MoveTo(rest, MoveTime);
        shala = shala2;
    }
}
