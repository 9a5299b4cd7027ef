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
        Fill(Art.Model("little_bowls/little_bowl_" + colour, size: DishSize), count, size, pieces);

    public static SceneObject FromBoard(int count, float size, string pieces) =>
        Fill(Art.Model("cut_bowl"), count, size, pieces);

    private static SceneObject Fill(SceneObject dish, int count, float size, string pieces)
    {
        var plate = new SceneObject("plate");
        var food = plate.Add(SlidingTray.Food, new(0, Ground, 0));
        for (int i = 0; i < count; )
            foreach (var piece in Art.Place(pieces).Children.Take(count - i).ToArray())
                Lay(food.Add(piece), i++, count, size);
        plate.Add(dish);
        plate.Add(BoxCollider.Zone(new(0.3f, 0.2f, 0.3f), at: new(0, 0.08f, 0)));
        return plate;
    }

    private static void Lay(SceneObject piece, int number, int count, float size)
    {
        var spot = Sunflower.Seed(number, count);
        var bounds = piece.Get<Renderer>()!.Mesh.Bounds;
        piece.Pose = new(
            new(spot.X * Room, Layer * (1 + number % 2) * (1.4f - spot.Length()), spot.Y * Room),
            World.Turn(new(spot.Y * 20, number * 70, -spot.X * 20)) * Flat(bounds.Size),
            new(size)
        );
        piece.Add(new BoxCollider { Middle = bounds.Middle, Size = bounds.Size * 0.9f });
        piece.Add(new Body { IsHeld = true });
    }

    /// <summary>Slices don't stand on their edge.</summary>
    private static Quaternion Flat(Vector3 size) =>
        size.X < Math.Min(size.Y, size.Z) ? World.Turn(new(0, 0, 90)) : Quaternion.Identity;
}
