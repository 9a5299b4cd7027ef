using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;

namespace Kitchen.Restaurant;

/// <summary>Swings open when a guest comes near, and rings.</summary>
public sealed class RestaurantDoor : Component
{
    private const float Reach = 0.3f;
    private const float OpenTime = 0.35f;
    private const float CloseTime = 0.6f;

    public required Quaternion Open { get; init; }

    private Quaternion closed;
    private bool isOpen;
    private Tween? swing;

    protected override void Created() => closed = Object.Turn;

    protected override void Update()
    {
        if (IsSomebodyNear() == isOpen)
            return;
        isOpen = !isOpen;
        swing?.Stop(); // only that: a finger may just have squashed it
        swing = Object.TurnTo(isOpen ? Open : closed, isOpen ? OpenTime : CloseTime, Ease.OutBack);
        if (isOpen)
            AudioManager.Play(Sfx.Doorbell, AudioPlayMode.Multiple);
    }

    private bool IsSomebodyNear()
    {
        foreach (var seat in NpcRule.Instance?.seatPlace ?? [])
            if (seat.Children is [var guest, ..] && Vector3.Distance(guest.WorldAt, Object.WorldAt) < Reach)
                return true;
        return false;
    }
}
