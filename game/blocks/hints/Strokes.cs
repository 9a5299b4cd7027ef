using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

public static class Strokes
{
    /// <summary>
    /// To be asked each frame: has a stroke that began on the thing just ended, far enough in this direction? If not, `refuses`
    /// quivers, or the thing itself; also if the stroke began elsewhere, unless it `isFeltAnywhere`. What `isTaken` rises to the
    /// finger as soon as it is touched.
    /// </summary>
    public static bool HasCrossed(
        this MouseSlideDetector stroke,
        SceneObject thing,
        Vector3 direction,
        SceneObject? refuses = null,
        bool isFeltAnywhere = false,
        bool isTaken = false
    )
    {
        Grip.Offer(thing);
        var refusal = Refusal.On(refuses ?? thing);
        if (Pointer.WentDown)
        {
            refusal.Towards = direction.AsVector2();
            refusal.BeginAnywhere();
            if (isFeltAnywhere || FFU.DoRaycastFromMouseAll(thing))
            {
                stroke.Start(direction);
                if (isTaken)
                {
                    Sounds.Take();
                    refusal.Object.Rise();
                }
            }
        }
        if (!Pointer.WentUp || !stroke.Started || !stroke.Stop())
            return false;
        refusal.Succeeded();
        return true;
    }
}
