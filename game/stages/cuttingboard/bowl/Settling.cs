namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A full bowl hops, and pieces that stood on others or leant over the rim sink into the heap, as do those that were still in the
/// air when it left.
/// </summary>
internal static class Settling
{
    // of the bowl, in its own sizes
    internal const float Rim = 0.117f;
    internal const float Brim = 0.104f; // its height
    private const float Steep = 0.35f; // so high is a heap for its width

    private const float Longish = 1.6f; // such pieces may stand out
    private const float Seconds = 0.3f;

    public static void LetSettle(this SceneObject bowl)
    {
        foreach (var piece in bowl.Children)
        {
            if (piece.Get<Renderer>() is not { } seen)
                continue;
            var size = seen.Mesh.Bounds.Size * piece.Scale;
            float longest = Math.Max(size.X, Math.Max(size.Y, size.Z)),
                shortest = Math.Min(size.X, Math.Min(size.Y, size.Z));
            var middle = bowl.ToLocal(piece.Middle);
            float far = new Vector2(middle.X, middle.Z).Length();
            bool touchesBowl = middle.Y < Brim + longest / 2 && far < Rim + longest / 2;
            if (longest > Longish * shortest && touchesBowl)
                continue;
            float farthest = Rim - shortest / 2,
                highest = Brim - shortest / 4 + Steep * (Rim - Math.Min(far, farthest));
            var there = middle * new Vector3(Math.Min(farthest / far, 1), 1, Math.Min(farthest / far, 1));
            there.Y = Math.Min(there.Y, highest);
            if (there != middle)
                piece.MoveLocalTo(piece.At + there - middle, Seconds, Ease.InOutSine);
        }
    }
}
