namespace Kitchen;

/// <summary>In narrow windows the stove is seen at a wider angle, so that the dish beside it isn't cut off.</summary>
[Order(-1)] // before the kitchen's camera makes the best of windows that are narrower still
public sealed class RoomBeside : Component
{
    private const float Needed = 1.66f; // width of the picture for each height

    public required Camera Usual { get; init; }

    private float angle;

    protected override void AfterUpdate()
    {
        float narrow = Needed / Math.Clamp(ScreenAdapt.Ratio, ScreenAdapt.FourToThree, Needed);
        float wanted = narrow == 1 ? Usual.ViewAngle : 2 * MathF.Atan(MathF.Tan(Usual.ViewAngle * MathF.PI / 360) * narrow) * 180 / MathF.PI;
        if (wanted == angle && Camera.ViewAngle != Usual.ViewAngle) return;
        Camera.ViewAngle = angle = wanted;
    }
}
