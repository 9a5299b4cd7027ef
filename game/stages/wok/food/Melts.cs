using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>On loose sugar in its bowl: poured into the pan it stays there and melts, and the oil takes on its colour.</summary>
internal sealed class Melts : Component
{
    // seconds until it begins, and for it
    private const float Falls = 0.5f;
    private const float Seconds = 2.5f;
    private const float LeavesBowl = 0.3f;
    private static readonly Colour caramel = Colour.Hex(0xC4743C, 0.85f);

    public required WokCondiment Bowl { get; init; }

    protected override void FirstFrame() => Bowl.OnPour += Fall;

    private void Fall(object? sender, EventArgs args)
    {
        var pan = Scene.First<StirFryDragFoodIndex>()!.foodParent;
        AudioManager.Play(Sfx.Plop, AudioPlayMode.Multiple);
        while (Object.Children is [var lump, ..])
        {
            lump.DropInto(pan);
            Tweens.Call(LeavesBowl, () => lump.SetLayer("Default", below: true), lump); // until then it is seen over it
            lump.ScaleTo(0, Seconds).With(delay: Falls, ended: () => lump.Destroy());
        }
        Scene.First<OilColor>()?.AddColor(caramel, Falls + Seconds);
    }
}
