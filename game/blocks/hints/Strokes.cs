using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;

namespace Kitchen.Blocks.Hints;

public static class Strokes
{
    /// <summary>
    /// To be asked each frame: has a stroke that began on the thing just ended, far enough in this direction? If not, `refuses`
    /// quivers, or the thing itself; also if the stroke began elsewhere, unless it `isFeltAnywhere`.
    /// </summary>
    public static bool HasCrossed(
        this MouseSlideDetector stroke,
        SceneObject thing,
        Vector3 direction,
        SceneObject? refuses = null,
        bool isFeltAnywhere = false
    )
    {
        Grip.Offer(thing);
        var refusal = Refusal.On(refuses ?? thing);
        if (Pointer.WentDown)
        {
            refusal.Towards = direction.AsVector2();
            refusal.BeginAnywhere();
            if (isFeltAnywhere || FFU.DoRaycastFromMouseAll(thing))
                stroke.Start(direction);
        }
        if (!Pointer.WentUp || !stroke.Started || !stroke.Stop())
            return false;
        refusal.Succeeded();
        return true;
    }
}
