using Kitchen.Blocks.Alive;

namespace Kitchen.Blocks.Dragging;

/// <summary>Some food vanishes from the finger, and the same lies in the bowl already. To the child it is one thing that falls there.</summary>
internal static class Likeness
{
    private const float FallTime = 0.25f; // seconds
    private const float Soft = 0.15f; // so much of its height it loses as it lands

    public static void AppearFrom(this SceneObject likeness, SceneObject carried)
    {
        var rest = likeness.Pose;
        likeness.IsOn = true;
        likeness.Place = carried.Place;
        likeness.MoveTo(rest, FallTime, Ease.InQuad).With(ended: () => Quiver.Start(likeness, Soft));
    }
}
