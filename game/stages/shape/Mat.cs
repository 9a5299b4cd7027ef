using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Shape;

/// <summary>What the courses on the mat have in common. Places count from the mat.</summary>
internal static class Mat
{
    // from a thing's place to where it waits outside the picture
    public static readonly Vector3 FromLeft = new(0.8f, 0, 0),
        FromRight = -FromLeft,
        FromBelow = new(0, 0, 0.9f);

    /// <summary>Flat over the mat. It points towards the child until it is turned.</summary>
    public static SceneObject Arrow(SceneObject parent, Vector3 at, float size, float degrees = 0)
    {
        var arrow = parent.Add(
            new SceneObject("this way")
            {
                At = at,
                Turn = World.Turn(new(0, degrees, 0)),
                Scale = new(size),
            }
        );
        arrow.Add(FlatPicture.Create("icons/ui/arrow_down"));
        return arrow;
    }

    /// <summary>
    /// The plate of a dish, without its food. Between two pieces it waits beside the mat, with what is finished in sight.
    /// </summary>
    public static DoughIngredientContainer ServingPlate(
        SceneObject course,
        string dish,
        Vector3 stands,
        Vector3 waits,
        IEnumerable<Pose> places
    )
    {
        var plate = course.Add("plate", stands);
        foreach (var place in places)
            plate.Add(new SceneObject("place") { Pose = place });
        plate.Add(Art.Model($"dishes/{dish}/plate"));
        plate.Add(BoxCollider.StandingZone(new(0.42f, 0.08f, 0.42f)));
        return plate.Add(new DoughIngredientContainer { startOffset = waits - stands });
    }
}
