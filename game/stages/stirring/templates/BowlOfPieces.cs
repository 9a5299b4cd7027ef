using Kitchen.Blocks.Food;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Stirring;

/// <summary>Pieces in a little bowl, or in the one that they were cut into. The finger takes all of them at once.</summary>
internal static class BowlOfPieces
{
    private const float DishSize = 0.85f;
    private const float Ground = 0.075f; // as high as the food lies in it
    private const float Room = 0.07f; // from its middle
    private const float Layer = 0.024f;

    public static SceneObject Create(string colour, int count, float size, string pieces) =>
        Fill(Art.Model("little_bowls/little_bowl_" + colour, size: DishSize), count, size, pieces, Lay);

    public static SceneObject FromBoard(int count, float size, string pieces) =>
        Fill(Art.Model("cut_bowl"), count, size, pieces, Stack);

    private static SceneObject Fill(
        SceneObject dish,
        int count,
        float size,
        string pieces,
        Func<int, int, Vector3, Pose> place
    )
    {
        var plate = new SceneObject("plate");
        var food = plate.Add(SlidingTray.Food, new(0, Ground, 0));
        for (int i = 0; i < count; )
            foreach (var piece in Art.Place(pieces).Children.Take(count - i).ToArray())
            {
                var bounds = piece.Get<Renderer>()!.Mesh.Bounds;
                piece.Pose = place(i++, count, bounds.Size) with { Scale = new(size) };
                piece.Add(new BoxCollider { Middle = bounds.Middle, Size = bounds.Size * 0.9f });
                piece.Add(new Body { IsHeld = true });
                food.Add(piece);
            }
        plate.Add(dish);
        plate.Add(BoxCollider.Zone(new(0.3f, 0.2f, 0.3f), at: new(0, 0.08f, 0)));
        return plate;
    }

    /// <summary>Small pieces, as they come.</summary>
    private static Pose Lay(int number, int count, Vector3 size)
    {
        var spot = Sunflower.Seed(number, count);
        return new(
            new(spot.X * Room, Layer * (1 + number % 2) * (1.4f - spot.Length()), spot.Y * Room),
            World.Turn(new(spot.Y * 20, number * 70, -spot.X * 20)) * Flat(size),
            Vector3.One
        );
    }

    /// <summary>Large ones side by side: one in the middle, most of them around it, the last ones on top.</summary>
    private static Pose Stack(int number, int count, Vector3 size)
    {
        const int Around = 7;
        const int Below = Around + 1;
        if (number == 0)
            return new(new(0, -0.015f, 0), Quaternion.Identity, Vector3.One);
        bool isTop = number >= Below;
        float angle = isTop ? 360f * (number - Below) / (count - Below) : 360f * number / Around,
            away = isTop ? 0.043f : 0.085f;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(
            new(sin * away, isTop ? 0.07f : 0.014f, cos * away),
            World.Turn(new(isTop ? 8 : 14, angle, 0)),
            Vector3.One
        );
    }

    /// <summary>Slices don't stand on their edge.</summary>
    private static Quaternion Flat(Vector3 size) =>
        size.X < Math.Min(size.Y, size.Z) ? World.Turn(new(0, 0, 90)) : Quaternion.Identity;
}
