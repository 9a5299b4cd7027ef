using Kitchen.Blocks.Splitting;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// Food opens behind the knife while a finger draws it along the line. It is whole still, two halves are only seen in its
/// place: if the finger leaves the line too early, it closes again.
/// </summary>
public sealed class Opening : Component
{
    private const float Gap = 0.05f; // where the line begins, when the knife has come to its end
    private const float Lean = 16; // degrees: by then what comes off shows its inside
    private const float Bottom = 0.06f; // below the line: there it stands

    private SceneObject? food,
        loose,
        rest;
    private Pose closed;

    /// <summary>
    /// The part on the plane's side swings out. `from` and `to`: the line in the world; the others are parts of it: where the
    /// knife came in, and how far it has been.
    /// </summary>
    public void Follow(SceneObject whole, Plane cut, Vector3 from, Vector3 to, float touched, float deepest)
    {
        if (food != whole && !Begin(whole, cut))
            return;
        float cutThrough = deepest - touched;
        var (length, up) = (Vector3.Distance(from, to), Object.Up);
        var hinge = Vector3.Lerp(from, to, deepest) - Bottom * up; // before the knife nothing is open
        var turn =
            Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(Vector3.Cross(from - to, cut.Normal)),
                cutThrough * Gap / length
            )
            * Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(Vector3.Cross(up, cut.Normal)),
                cutThrough * cutThrough * Lean * MathF.PI / 180
            );
        loose!.Place = closed with
        {
            At = hinge + Vector3.Transform(closed.At - hinge, turn),
            Turn = turn * closed.Turn,
        };
    }

    /// <summary>Answers where the loose part was, for the slice that takes its place.</summary>
    public Pose? Close()
    {
        if (food == null)
            return null;
        var place = loose!.Place;
        loose.DestroyNow();
        rest!.DestroyNow();
        food.Get<Renderer>()!.IsOn = true;
        food = null;
        return place;
    }

    protected override void Destroyed() => Close();

    private bool Begin(SceneObject whole, Plane cut)
    {
        Close();
        if (whole.Get<MeshCutter>()?.Preview(cut) is not var (first, last))
            return false;
        (food, loose, rest, closed) = (whole, first, last, first.Place);
        loose.MoveUnder(Object);
        rest.MoveUnder(Object);
        food.Get<Renderer>()!.IsOn = false;
        return true;
    }
}
