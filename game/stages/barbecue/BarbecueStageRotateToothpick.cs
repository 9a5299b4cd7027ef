/*
 * Turns a skewer half round when a finger crosses it sideways. OnPointerEnter notes where the
 * finger came in, and OnPointerExit measures the way and starts RotateToothpick, which the stage
 * also calls for the slow turns during brushing. isRotating lets one turn run at a time, and the
 * countdown in Update releases it. Swipes also need the stage's canIngredientFreeRotate.
 */
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Barbecue;

/// <summary>A swipe across a skewer turns it over, the way the finger goes.</summary>
public sealed class BarbecueStageRotateToothpick : BaseInputDetector
{
    private const float slideEffectSoundDuration = 0.4f;
    private const float HalfATurn = 180;
    private const float TurnTime = 1; // seconds
    private const float Least = 1; // pixel

    private static readonly PerGame<float> lastSlideEffectSoundPlayTime = new();

    private QPVMTweenRotation rotationTweener = null!;
    private float targetRotation; // all turns that were asked for
    private bool isRotating;
    private Vector2 pointerEnterPosition;
    private float rotatingCountdown;

    public bool IsTurning => isRotating; // and takes no swipe

    private static bool MayTurn => BarbecueStageSubController.instance is { canIngredientFreeRotate: true };

    protected override void Created()
    {
        base.Created();
        var stick = Object.Get<Renderer>()!.Mesh.Bounds;
        // The zone is twice as wide as the stick, so that a finger finds it easily.
        Object.Add(BoxCollider.Zone(stick.Size * new Vector3(2, 1, 1), at: stick.Middle));
        rotationTweener = Object.Add<QPVMTweenRotation>();
    }

    protected override void Update()
    {
        if (rotatingCountdown > 0)
            rotatingCountdown -= Time.Delta;
        if (rotatingCountdown <= 0)
            isRotating = false;
    }

    public override void OnPointerEnter(Touch touch)
    {
        if (!MayTurn)
            return;
        if (Time.Real - lastSlideEffectSoundPlayTime.Value > slideEffectSoundDuration)
        {
            AudioManager.Play(Sfx.SkewerIsTurned, AudioPlayMode.Multiple);
            lastSlideEffectSoundPlayTime.Value = Time.Real;
        }
        pointerEnterPosition = touch.At;
        // A finger that slides in is already swiping; only one that has just come down is shown
        // what to do.
        if (!Pointer.WentDown)
            return;
        var stage = BarbecueStageSubController.instance!;
        // A waiting brush or bottle goes before the skewer, which answers only while it rests and
        // the stage asks for a turn.
        if (stage.WaitingTool.Alive() is { } tool)
            Refusal.On(tool).Begin();
        else if (!isRotating && stage.AsksToTurn)
            Refusal.On(Object).Begin();
    }

    public override void OnPointerExit(Touch touch)
    {
        float way = touch.At.X - pointerEnterPosition.X;
        if (!MayTurn || isRotating || MathF.Abs(way) <= Least)
            return;
        Refusal.On(Object).Succeeded();
        // The sign comes from the way: in at 120 and out at 80 makes -40, and so a turn of -180.
        float turn = MathF.CopySign(HalfATurn, way);
        targetRotation += turn;
        RotateToothpick(turn, TurnTime, 0);
        Object.Parent?.Get<Flares>()?.Below(Object);
    }

    public void RotateToothpick(float zRotation, float time, float delay)
    {
        // A turn begun halfway through another would take the slanted angles as its start and
        // leave the skewer slanted at the end.
        if (isRotating)
            return;
        isRotating = true;
        var angles = Object.Angles;
        rotationTweener.Init(angles, angles + new Vector3(0, 0, zRotation), time, delay, autoPlay: true);
        // The delay counts too: with 5 seconds and a delay of 0.8 the skewer refuses other turns
        // for 5.8 seconds.
        rotatingCountdown = time + delay;
    }

    public void SwitchIsRotating(bool state) => isRotating = state;
}
