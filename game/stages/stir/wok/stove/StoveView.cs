using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation;
using Kitchen.Foundation.Screen;

namespace Kitchen.Stages.Wok;

/// <summary>
/// How the child sees the stove: nearer while it stirs, with room above for a toss, and in narrow windows from so far that
/// nothing beside the pan is cut off.
/// </summary>
[Order(-1)] // before anything is laid over the picture
public sealed class StoveView : Component
{
    // seconds; the last when the food flies
    private const float ComeTime = 1.1f;
    private const float LeaveTime = 1.4f;
    private const float JumpTime = 0.25f;

    // seconds after the last stroke, after a toss
    private const float Patience = 2.5f;
    private const float FlyTime = 0.9f;
    private const float Room = 1.66f; // width of the picture for each height, at least

    public required DragPan Pan { get; init; }
    public required SceneObject Food { get; init; }

    private StageStrip? strip;
    private float near; // 0 to 1
    private float lastStroke = float.NegativeInfinity,
        lastToss = float.NegativeInfinity;
    private Vector2 finger;

    protected override void Created() => this.Hear(GNotify.Messages.STF_PAN_ROLL, Tossed);

    protected override void FirstFrame() => strip = Scene.First<StageStrip>();

    private bool IsFoodIn => Food.Children.Count > 0 || Scene.First<EggTearing>() is { IsOn: true };

    private void Tossed() => lastToss = Time.Now;

    protected override void AfterUpdate()
    {
        if (Pan.isDrag && !Pointer.WentDown && Pointer.At != finger && IsFoodIn)
            lastStroke = Time.Now;
        finger = Pointer.At;
        bool flies = Time.Now - lastToss < FlyTime,
            comes = !flies && Time.Now - lastStroke < Patience && !Beckon.IsAnyOn;
        if (flies || comes)
            strip?.StepAside();
        near = Math.Clamp(
            near
                + Time.Delta
                    / (
                        comes ? ComeTime
                        : flies ? -JumpTime
                        : -LeaveTime
                    ),
            0,
            1
        );
        Look(Ease.InOutSine.At(near));
    }

    private void Look(float part)
    {
        var (from, to) = (StoveSpots.View, StoveSpots.NearView);
        var place = Pose.Blend(from.Object.Place, to.Object.Place, part);
        var ahead = Vector3.Transform(Vector3.UnitZ, place.Turn);
        float wide = MathF.Tan(from.ViewAngle * MathF.PI / 360) * Room;
        float seen = MathF.Tan(Camera.ViewAngle * MathF.PI / 360) * ScreenAdapt.Ratio;
        float back = Math.Max(wide / seen - 1, 0) * Vector3.Dot(StoveSpots.Pan - place.At, ahead);
        Camera.Object.Place = place with { At = place.At - ahead * back };
    }
}
