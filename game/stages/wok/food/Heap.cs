using Kitchen.Blocks.Food;
using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Wok;

/// <summary>Food in pieces, heaped up: its children are the pieces, the kinds well mixed.</summary>
internal sealed class Heap : Component
{
    private const float Lean = 16; // degrees

    private const int InRow = 3; // long pieces
    private const float Untidy = 4; // degrees, to either side by turns
    private const float Nearer = 0.028f; // to the child: seen from there a high heap seems to lie behind its plate

    public required PanFood[] Food { get; init; }
    public float Radius { get; init; } = 0.135f; // all of them lie within
    public float Steep { get; init; } = 0.4f; // so high it is for its width
    public float Ground { get; init; } // its height: other food may lie below

    protected override void Created()
    {
        var kinds = Food.Select(one => one.Make(Object)).ToArray();
        var mixed = kinds
            .SelectMany(kind => kind.Select((piece, i) => (piece, Place: (i + 0.5f) / kind.Count)))
            .OrderBy(one => one.Place)
            .Select(one => one.piece)
            .ToArray();
        for (int i = 0; i < mixed.Length; i++)
            if (Food[0].IsLong)
                LayInRows(mixed[i], i, mixed.Length);
            else
                Lay(mixed[i], i, mixed.Length);
    }

    /// <summary>Side by side, and the next row on top of them.</summary>
    private static void LayInRows(SceneObject piece, int number, int count)
    {
        var size = piece.Get<Renderer>()!.Mesh.Bounds.Size * piece.Scale;
        var (row, place) = Math.DivRem(number, InRow);
        piece.At = new((place - (InRow - 1) / 2f) * size.X, (row + 0.5f) * size.Y, Nearer);
        piece.Turn = World.Turn(new(0, Untidy * (number % 2 == 0 ? 1 : -1), 0));
        piece.Add(new Overhead { Height = 0.05f });
        piece.Add(new SideBySide { Place = place * count / InRow + row, Count = count });
    }

    /// <summary>The first lie outside, the last on top of them.</summary>
    private void Lay(SceneObject piece, int number, int count)
    {
        var spot = Sunflower.Seed(count - 1 - number, count);
        var half = piece.Get<Renderer>()!.Mesh.Bounds.Size * piece.Scale / 2;
        float room = Math.Max(Radius - Math.Max(half.X, half.Z), Radius / 3);
        piece.At = new(
            spot.X * room,
            Ground + half.Y * (1 + 0.5f * (number % 2)) + Steep * Radius * (1 - spot.Length()),
            spot.Y * room
        );
        piece.Turn = World.Turn(new(spot.Y * Lean, number * 70, -spot.X * Lean));
    }
}
