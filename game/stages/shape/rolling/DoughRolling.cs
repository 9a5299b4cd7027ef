using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A piece of dough that follows the finger over the board. Every bit of the way rolls it further.</summary>
public sealed class DoughRolling : Component, IGeneralOperation
{
    private const float BoardReach = 5; // from the camera
    private const float GoesBack = 5; // a second: this share of the way to its place, while no finger rolls it

    public Collider? boardCollider { get; set; }
    public required Vector3 rollRange { get; init; } // so far to each side, within its parent
    public required Vector3 rotateRange { get; init; } // degrees for each unit of the way
    public required float maxRollDistance { get; init; } // in lengths of the range
    public required float rollIntensity { get; init; }
    public SceneObject? guideLine { get; init; }
    public float guideLineReappearTime { get; init; } = 2; // seconds
    public string? voiceKey { get; init; }

    public bool IsRolling { get; private set; }
    public bool IsOperating { get; private set; }
    public bool OperationCompleted { get; private set; }

    private float rollDistance,
        guideLineTimer;
    private Vector3 lastDoughPt,
        doughOffset,
        rollDoughPosition,
        originDoughPosition;
    private Vector2 pressedAt;
    private SoundSource? aud;
    private IDoughRollable doughRollable = null!;
    private IDoughRotation? doughRotator;

    protected override void FirstFrame() => aud = Object.Get<SoundSource>();

    public void StartOperation()
    {
        if (IsOperating)
            return;
        originDoughPosition = rollDoughPosition = Object.At;
        doughRollable = Object.Get<IDoughRollable>()!;
        doughRollable.doughCollider.IsOn = true;
        doughRotator = Object.Get<IDoughRotation>();
        IsOperating = true;
        guideLine.Alive()?.IsOn = true;
        PlayVoice();
    }

    public void PlayVoice()
    {
        if (!string.IsNullOrEmpty(voiceKey))
            Sounds.Say(voiceKey);
    }

    protected override void Update()
    {
        if (!IsOperating)
            return;
        WaitForGuide();
        Grip.Offer(doughRollable.doughCollider.Object);
        if (!IsRolling)
            Object.At = Vector3.Lerp(Object.At, originDoughPosition, Math.Min(GoesBack * Time.Delta, 1));
        if (Pointer.WentDown)
            Grab();
        else if (Pointer.IsDown && IsRolling)
            Roll();
        else if (Pointer.WentUp)
            IsRolling = false;
    }

    private void WaitForGuide()
    {
        if (IsRolling || guideLine == null || guideLineTimer <= 0)
            return;
        guideLineTimer -= Time.Delta;
        if (guideLineTimer <= 0)
            guideLine.IsOn = true;
    }

    private void Grab()
    {
        if (!FFU.DoRaycastFromMouse(doughRollable.doughCollider))
            return;
        (IsRolling, rollDoughPosition, pressedAt) = (true, Object.At, Pointer.At);
        Refusal.On(Object).Begin();
        if (IsOverBoard(out var point))
            (doughOffset, lastDoughPt) = (point, Object.At);
        else
            doughOffset = Vector3.Zero;
    }

    private void Roll()
    {
        if (!IsOverBoard(out var point))
            return;
        var way = rollDoughPosition + point - doughOffset - originDoughPosition;
        var place = originDoughPosition + Vector3.Clamp(way, -rollRange, rollRange);
        float rolled = Vector3.Distance(place, lastDoughPt) / rollRange.Length();
        if (rolled > 0 && guideLine != null)
        {
            guideLine.IsOn = false;
            guideLineTimer = guideLineReappearTime;
        }
        if (Vector2.Distance(Pointer.At, pressedAt) >= Pointer.DragThreshold)
            Refusal.On(Object).Succeeded();
        rollDistance += rolled * rollIntensity;
        Object.At = place;
        doughRollable.Roll(rollDistance / maxRollDistance);
        if (doughRotator != null)
        {
            var step = place - lastDoughPt;
            doughRotator.Rotate(World.Angles(doughRotator.doughRotation) - rotateRange * (step.X + step.Y + step.Z));
        }
        if (rollDistance >= maxRollDistance)
        {
            (OperationCompleted, IsRolling, IsOperating) = (true, false, false);
            doughRollable.doughCollider.IsOn = false;
        }
        if (aud.Alive() is { IsPlaying: false } sound)
            sound.Play();
        lastDoughPt = place;
    }

    private bool IsOverBoard(out Vector3 point)
    {
        bool isOver = FFU.DoRaycastFromMouse(boardCollider!, out var hit, BoardReach, 1 << boardCollider!.Object.Layer);
        point = isOver ? Object.Parent!.ToLocal(hit.Point) : default;
        return isOver;
    }
}
