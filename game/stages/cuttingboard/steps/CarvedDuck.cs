namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A roast duck on its plate. Ten slices grow in its breast, two in a row; where one has come off, light meat is seen. They lie
/// before the duck like a fan. All places are within the object that its plate stands on.
/// </summary>
public sealed class CarvedDuck : Component
{
    public const int Slices = 10;

    private const float Lift = 0.016f; // how far the knife raises a slice
    private const float Touched = 0.1f; // of its stroke, when it reaches the slice
    private const float Under = 0.003f; // the skin goes the knife
    private const float HalfSlice = 0.04f;
    private const float Tip = 0.071f; // of the knife, from its handle's end of the edge
    private const float HalfBlade = 0.019f;

    // the fan
    private const float FanWide = 150; // degrees
    private const float FanFar = 0.152f; // from the plate's middle
    private const float FanHigh = 0.013f; // over the plate
    private const float Leaning = 6; // degrees, each on the one before
    private const float OnTheLast = 0.0012f;
    private const float High = 0.05f;

    /// <summary>How far it is turned towards the child for each row, in degrees, and how much higher it lies then.</summary>
    private static readonly (float Turned, float Higher)[] rows =
    [
        (0, 0),
        (12, 0),
        (26, 0.004f),
        (40, 0.01f),
        (54, 0.016f),
    ];

    public required Renderer Skin { get; init; }
    public required float PlateTop { get; init; }

    private Vector3 lay;

    protected override void Created() => lay = Object.At;

    /// <summary>The next one to come off.</summary>
    public SceneObject Next => Object.Children[0].Children[1];

    public Pose Turned(int slice)
    {
        var (turned, higher) = rows[slice / 2];
        return Object.Pose with { At = lay + higher * Vector3.UnitY, Turn = World.Turn(new(-turned, 0, 0)) };
    }

    /// <summary>Flat on the breast, its tip right of the next slice; at the end of its stroke it is through.</summary>
    public Pose Knife(Vector3 size, bool isThrough)
    {
        var slice = Next;
        var home = Object.Parent!;
        var outwards = Vector3.Normalize(home.ToLocal(slice.WorldAt + slice.Up) - home.ToLocal(slice.WorldAt));
        float leans = MathF.Atan2(outwards.Z, outwards.Y);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, leans) * World.Turn(new(0, 180, 0));
        float along = Tip + (isThrough ? -HalfSlice : HalfSlice);
        var middle = home.ToLocal(slice.WorldAt) - Under * outwards + along * Vector3.UnitX;
        return new(middle + Vector3.Transform(HalfBlade * Vector3.UnitZ, turn), turn, size);
    }

    /// <summary>The knife is so far through: 0 to 1.</summary>
    public void Cut(int number, SceneObject slice, Pose grown, float part)
    {
        Skin.SetShape(number, 100 * part);
        slice.IsOn = part > Touched; // before that it would shimmer through the skin
        slice.Pose = grown;
        slice.At += Vector3.Transform(Lift * part * Vector3.UnitY, grown.Turn);
    }

    /// <summary>Where a slice lies in the end, within the plate.</summary>
    public Pose Lies(int number, Vector3 size)
    {
        float angle = FanWide * (0.5f - (number + 0.5f) / Slices);
        var round = World.Turn(new(0, angle, 0));
        return new(
            Vector3.Transform(new(0, PlateTop + FanHigh + OnTheLast * number, FanFar), round),
            round * World.Turn(new(0, 90, 0)) * World.Turn(new(Leaning, 0, 0)),
            size
        );
    }

    /// <summary>In a little arc, down to its place: 0 to 1.</summary>
    public static Pose Hop(Pose from, Pose to, float part) =>
        Pose.Blend(from, to, part) with
        {
            At = Vector3.Lerp(from.At, to.At, Ease.OutQuad.At(part)) + 4 * High * part * (1 - part) * Vector3.UnitY,
        };
}
