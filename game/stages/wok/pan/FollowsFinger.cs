using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

internal static class FollowsFinger
{
    /// <summary>Puts the tool where the finger meets the other thing. False: beside it, and the tool stays where it was.</summary>
    public static bool FollowFinger(this SceneObject tool, SceneObject over)
    {
        if (!FFU.DoRaycastFromMouseAll(over, out var hits))
            return false;
        foreach (var hit in hits)
            if (hit.Object == over)
                tool.WorldAt = hit.Point;
        return true;
    }
}
