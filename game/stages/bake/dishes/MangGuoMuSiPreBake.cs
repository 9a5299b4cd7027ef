using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>A stroke to the left pours the batter into its tin. In the oven it rises to a sponge.</summary>
public sealed class MangGuoMuSiPreBake : BakeProcessBase, IBakeProgress
{
    public const string Tip = "Play";

    private const string Close = "烤箱1";

    // seconds
    public const float Tipping = 0.3f;
    public const float Pouring = 1;
    public const float LastDrops = 0.2f;
    private const float Lift = 0.5f;
    private const float WayBack = 1;

    private const float Away = 0.5f; // so far up the bowl leaves
    private const float Larger = 1.15f; // the tin, once it is seen from farther away

    private static readonly Vector3 aboveTheTin = new(-0.0822f, 0.1302f, 0.023f);

    public required Animator bowl { get; init; }
    public required Particles pourFx { get; init; }
    public required SceneObject pourPosition { get; init; }
    public required SceneObject Tin { get; init; }
    public required SceneObject fluid { get; init; }
    public required SceneObject fluidFinalPos { get; init; }
    public required SceneObject cake { get; init; }
    public required SceneObject cakeFinal { get; init; }
    public required SceneObject Hand { get; init; } // shows the stroke

    private readonly MouseSlideDetector msd = new();
    private Collider bowlCollider = null!;
    private bool started,
        isPouring;

    public override void StartProcess()
    {
        started = true;
        bowlCollider = bowl.Object.GetBelow<Collider>()!;
        GKitchen.Look(Close);
        pourPosition.At = aboveTheTin;
        Hand.IsOn = true;
    }

    protected override void Update()
    {
        if (!started || isPouring)
            return;
        if (!msd.HasCrossed(bowlCollider.Object, -Vector3.UnitX, refuses: bowl.Object, isTaken: true))
            return;
        isPouring = true;
        Hand.IsOn = false;
        Run(Pour());
    }

    private Routine Pour()
    {
        Sounds.Say(Lines.PourItIn);
        yield return bowl.Object.MoveTo(pourPosition.WorldAt, Lift);
        bowl.Trigger(Tip);
        pourFx.Play();
        AudioManager.Play(Sfx.BatterPours, AudioPlayMode.Multiple);
        yield return Wait.Seconds(Tipping);
        yield return fluid.MoveTo(fluidFinalPos.WorldAt, Pouring);
        pourFx.Stop();
        yield return Wait.Seconds(LastDrops);
        var empty = bowl.Object;
        empty.MoveTo(empty.WorldAt + Vector3.UnitY * Away, Lift).With(ended: () => bowl.Destroy());
        yield return null;
        Tin.MoveLocalTo(Vector3.Zero, WayBack, Ease.InOutSine); // there is room now
        Tin.ScaleTo(Larger, WayBack, Ease.InOutSine);
        yield return Run(GKitchen.Look(BakeStageControl.View, WayBack));
        empty.IsOn = false; // it has left the picture
        Complete = true;
    }

    public void BakeProgress(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        cake.IsOn = progress > 0;
        cake.Scale = cake.Scale with { Y = cakeFinal.Scale.Y * progress };
        cake.Get<Renderer>()!.Material.Set(LookValue.Degree, progress);
    }
}
