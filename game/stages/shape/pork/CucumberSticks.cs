using Kitchen.Blocks.Bending;

namespace Kitchen.Stages.Shape;

/// <summary>Three sticks side by side: on a plate, then on the slice of pork that is rolled up round them.</summary>
internal static class CucumberSticks
{
    private const int Count = 3;
    private const float Thick = 0.018f;
    private const float FromEnd = 0.04f; // of the slice
    private const float Gathered = 0.2f; // share of the way on which they get into the middle of the roll

    private static readonly Vector3 size = new(1.45f, 0.42f, 1.1f);
    private static readonly Vector3 start = new(FromEnd - PorkSlice.Long, PorkSlice.Thick + Thick / 2, 0);
    private static readonly Quaternion across = World.Turn(new(0, 90, 0));

    public static SceneObject ToTake(int number) => Sticks(new(0, 0.024f, (number - 1) * 0.1f));

    /// <summary>On the end of the slice that is rolled up first.</summary>
    public static SceneObject Create()
    {
        var sticks = Sticks(start);
        sticks.Turn = across;
        RollsBySwipe.Let(sticks, part => RollAlong(sticks, part));
        return sticks;
    }

    private static SceneObject Sticks(Vector3 at)
    {
        var sticks = new SceneObject("cucumber") { At = at };
        for (int i = 0; i < Count; i++)
        {
            var stick = sticks.Add(Art.Place($"cucumber_sticks/cucumber_stick_{i}"));
            stick.Pose = new(SideBySide(i), Quaternion.Identity, size);
        }
        return sticks;
    }

    private static Vector3 SideBySide(int i) => new(0, 0, (i - 1) * 1.25f * Thick);

    /// <summary>They get into the middle of the roll, and turn with it.</summary>
    private static void RollAlong(SceneObject sticks, float part)
    {
        float rolled = part * PorkSlice.Long,
            inside = Ease.InOutSine.At(part / Gathered),
            radius = Fold.Radius(rolled, PorkSlice.Inner, PorkSlice.Thick),
            degrees = Fold.Turn(rolled, PorkSlice.Inner, PorkSlice.Thick) * 180 / MathF.PI;
        sticks.At = Vector3.Lerp(start, new(rolled - PorkSlice.Long, radius, 0), inside);
        sticks.Turn = World.Turn(new(0, 0, -degrees)) * across;
        for (int i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            sticks.Children[i].At = Vector3.Lerp(SideBySide(i), new Vector3(0, cos, sin) * 0.6f * Thick, inside);
        }
    }
}
