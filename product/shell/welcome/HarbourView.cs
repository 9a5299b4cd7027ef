using Kitchen.Foundation.Screen;

namespace Kelvo.Product;

/// <summary>Boat, Pobbi and house fit into narrow windows too: these show more sky and sea instead.</summary>
public sealed class HarbourView : Component
{
    private const float Needed = 1.7f; // width for each height

    protected override void Created()
    {
        var view = Object.Get<Camera>()!;
        float usual = MathF.Tan(float.DegreesToRadians(view.ViewAngle / 2)); // half the height at distance 1
        ScreenAdapt.Instance.ScreenChangeAction += () =>
            view.ViewAngle = 2 * float.RadiansToDegrees(MathF.Atan(usual * Math.Max(1, Needed / ScreenAdapt.Ratio)));
    }
}
