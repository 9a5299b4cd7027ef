namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// The knife lies beside the food. Wherever a finger presses it is in the child's hand at once, with its edge below the
/// finger; along the line it sinks into the food. Its object stands at the middle of the edge.
/// </summary>
public sealed class Knife : Component
{
    // how fast it comes into the hand, and back: shares of the way in a second
    private const float Swift = 55;
    private const float Calm = 9;
    private const float Rise = 0.5f; // on the way back: share of what is left of it
    private const float Width = 0.05f; // as it lies there, from the middle of its edge to the right
    private const float Above = 0.02f; // over the food, before it cuts
    private const float Patience = 0.35f; // seconds it stays in the air after the finger has gone

    public required Pose Beside { get; init; } // the food; all within the parent
    public required Pose Away { get; init; } // while there is nothing to cut
    public required float Board { get; init; } // its height
    public Quaternion Raised { get; init; } = Engine.World.Turn(new(75, -90, 0));
    public Quaternion Flat { get; init; } = Engine.World.Turn(new(90, -90, 0));

    public bool IsWanted { get; set; }

    private Vector2 tip,
        end; // of the line, in pixels
    private float top; // of the food
    private Quaternion along = Quaternion.Identity; // the handle goes first: one draws a knife
    private float idle = Patience;

    /// <summary>What it cuts next.</summary>
    public void Aim(Vector2 tip, Vector2 end, float top)
    {
        (this.tip, this.end, this.top) = (tip, end, top);
        along = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(tip.X - end.X, tip.Y - end.Y));
    }

    protected override void Created() => Object.Pose = Away;

    protected override void Update()
    {
        idle = IsWanted && KnifeHand.IsDown ? 0 : idle + Time.Delta;
        if (idle == 0)
            Approach(InHand(), Swift);
        else if (idle > Patience)
            Approach(Over(IsWanted ? InSight() : Away), Calm);
    }

    /// <summary>In a narrow window it lies nearer to the food.</summary>
    private Pose InSight()
    {
        float edge = BoardView.RightEdge(Object.Parent!, Beside.At) - Width;
        return edge < Beside.At.X ? Beside with { At = Beside.At with { X = edge } } : Beside;
    }

    private Pose InHand()
    {
        var line = end - tip;
        float sunk =
            line == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(KnifeHand.At - tip, line) / line.LengthSquared(), 0, 1);
        float height = Board + (top + Above - Board) * (1 - sunk);
        var ground = new Plane(Vector3.UnitY, -Object.Parent!.ToWorld(new(0, height, 0)).Y);
        var at = Camera.Ray(KnifeHand.At).Meet(ground) ?? Object.WorldAt;
        return new(Object.Parent.ToLocal(at), along * Quaternion.Slerp(Raised, Flat, sunk), Beside.Scale);
    }

    /// <summary>On the way there it passes over the board, not through it.</summary>
    private Pose Over(in Pose place) =>
        place with
        {
            At = place.At + Rise * Vector3.Distance(Object.At, place.At) * Vector3.UnitY,
        };

    private void Approach(in Pose place, float swiftness) =>
        Object.Pose = Pose.Blend(Object.Pose, place, 1 - MathF.Exp(-swiftness * Time.Delta));
}
