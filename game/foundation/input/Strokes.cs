using Kitchen.Foundation.Helpers;

namespace Kitchen.Foundation.Input;

public static class Strokes
{
    /// <summary>To be asked each frame: has a stroke that began on the thing just ended, far enough in this direction?</summary>
    public static bool HasCrossed(this MouseSlideDetector stroke, SceneObject thing, Vector3 direction)
    {
        Grip.Offer(thing);
        if (Pointer.WentDown && FFU.DoRaycastFromMouseAll(thing))
            stroke.Start(direction);
        return Pointer.WentUp && stroke.Started && stroke.Stop();
    }
}
