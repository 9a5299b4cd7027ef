namespace Kitchen.Blocks.Ropes;

/// <summary>A trial: a rope that makes its own segments. The game has no ropes.</summary>
public sealed class RopeTest : Component
{
    private const int Segments = 40;
    private const float Slant = 0.05f;

    public required Func<SceneObject> ropeSeg { get; init; }

    protected override void FirstFrame()
    {
        for (int i = 0; i < Segments; i++)
        {
            var segment = Templates.Create(ropeSeg, Object);
            (segment.Name, segment.At) = (RopeJoints.NameOf(i), new(0, -(i + 1), 0));
            RopeJoints.Hang(Object, i);
        }
    }

    /// <summary>Segments that are there already, each a little farther aside.</summary>
    public void Init() =>
        RopeJoints.HangAll(Object, (segment, i) => segment.At += Vector3.Transform(new(i * Slant, 0, 0), segment.Turn));

    public void Init2() => RopeJoints.HangOnParents(Object);
}
