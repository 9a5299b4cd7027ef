using Kitchen.Blocks.Bending;

namespace Kitchen.Blocks.Noodles;

/// <summary>Noodles that come out of a press side by side and hang down from it, swaying.</summary>
public static class HangingNoodles
{
    private const float Sway = 7; // degrees
    private static readonly Curve toAndFro = Curve.Through((0, 0), (0.25f, 0.5f), (0.5f, 1), (0.75f, 0.5f), (1, 0));

    /// <summary>
    /// They hang along -x, `wide` along z. `long`: from the press to where they land. Each is a thing that grows with its own
    /// size along x.
    /// </summary>
    public static SceneObject[] Create(
        SceneObject parent,
        NoodleKind kind,
        int count,
        float wide,
        float @long,
        float narrower
    )
    {
        var strands = new SceneObject[count];
        for (int i = 0; i < count; i++)
        {
            float across = (float)i / (count - 1) - 0.5f;
            var strand = strands[i] = parent.Add(
                new SceneObject("strand")
                {
                    At = new(0, kind.Thick, across * wide),
                    Turn = World.Turn(new(0, -across * narrower, 0)),
                }
            );
            var noodle = strand.Add(kind.Create(i));
            float length = noodle.Get<Renderer>()!.Mesh.Bounds.Size.X,
                size = @long / length;
            noodle.Pose = new(new(-@long / 2, 0, 0), Quaternion.Identity, new(size, 1, 1));
            noodle.Add(new BendObject { bendReferencePoint = new(0.5f, 0, 0) }); // the press holds that end
            noodle.Add(
                new RandomBendController
                {
                    randomize = true,
                    useZBend = false,
                    yBendMinDegree = -Sway,
                    yBendMaxDegree = Sway,
                    bendCurve = toAndFro,
                }
            );
        }
        return strands;
    }

    /// <summary>`grown` from the press; `gone`: so much has already slid down below.</summary>
    public static void Show(SceneObject[] strands, float grown, float gone, float @long)
    {
        float left = Math.Max(grown - gone, 0);
        foreach (var strand in strands)
        {
            strand.IsOn = left > 0;
            strand.Scale = new(left, 1, 1);
            strand.Children[0].At = strand.Children[0].At with
            {
                X = -@long / 2 - (left > 0 ? gone * @long / left : 0),
            };
        }
    }
}
