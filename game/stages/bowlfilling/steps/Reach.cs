using System.Diagnostics.CodeAnalysis;
using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.BowlFilling;

internal static class Reach
{
    /// <summary>Whatever lies between them.</summary>
    public static bool IsBelowFinger(this IBowl? bowl, [NotNullWhen(true)] out SceneObject? thing)
    {
        thing = (bowl as Component)?.Object;
        return thing != null && FFU.DoRaycastFromMouseAll(thing);
    }
}
