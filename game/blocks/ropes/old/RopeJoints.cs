using System.Globalization;

namespace Kitchen.Blocks.Ropes;

/// <summary>What ropes have in common. In the game nothing hangs on a rope; noodles are models with shapes.</summary>
internal static class RopeJoints
{
    public static string NameOf(int segment) => "seg" + segment.ToString(CultureInfo.InvariantCulture);

    /// <summary>The first one hangs on the rope's own body or, without one, in the air.</summary>
    public static void Hang(SceneObject rope, int segment)
    {
        var one = rope[NameOf(segment)];
        (one.Get<Hinge>() ?? one.Add(new Hinge())).To = (segment == 0 ? rope : rope[NameOf(segment - 1)]).Get<Body>();
    }

    /// <summary>As many as there are without a gap.</summary>
    public static void HangAll(SceneObject rope, Action<SceneObject, int> place)
    {
        for (int i = 0; rope.Find(NameOf(i)) is { } segment; i++)
        {
            place(segment, i);
            Hang(rope, i);
        }
    }

    /// <summary>The rope on what carries it, that on what carries it in turn, and so on.</summary>
    public static void HangOnParents(SceneObject rope)
    {
        for (var one = rope; one.Parent is { } parent; one = parent)
            (one.Get<BallJoint>() ?? one.Add(new BallJoint())).To = parent.Get<Body>() ?? parent.Add(new Body());
    }
}
