using Kitchen.Foundation.Screen;

namespace Kitchen.Stages.Wok;

/// <summary>
/// The child looks into the pan from above, and its view stands still. Only in narrow windows it is from further off, so
/// that nothing beside the pan is cut off.
/// </summary>
[Order(-1)] // before anything is laid over the picture
public sealed class StoveView : Component
{
    private const float Room = 1.62f; // width of the picture for each height, at least

    protected override void AfterUpdate()
    {
        var from = StoveSpots.View;
        var place = from.Object.Place;
        var ahead = Vector3.Transform(Vector3.UnitZ, place.Turn);
        float wide = MathF.Tan(from.ViewAngle * MathF.PI / 360) * Room;
        float seen = MathF.Tan(Camera.ViewAngle * MathF.PI / 360) * ScreenAdapt.Ratio;
        float back = Math.Max(wide / seen - 1, 0) * Vector3.Dot(StoveSpots.Pan - place.At, ahead);
        Camera.Object.Place = place with { At = place.At - ahead * back };
    }
}
