namespace Kitchen;

/// <summary>All pieces fly together below the finger; dropped beside the bowl they fly back to where they lay.</summary>
public sealed partial class CuttingBoardSubController
{
    private const float Heap = 0.05f, Highest = 0.1f;           // the heap on the finger
    private const float Layer = 0.012f, Thinnest = 0.0013f;     // how high above each other its pieces hang: they mustn't touch
    private const float GatherTime = 0.16f, ReturnTime = 0.3f;
    private const float Tumbling = 1.5f;              // seconds until what has fallen lies still

    private readonly List<Pose> lying = []; // on the board, piece by piece

    /// <summary>`lift` moves what all pieces hang below.</summary>
    private void Gather(Action lift)
    {
        var pieces = ingredientComponentParent.Children;
        var middles = new Vector3[pieces.Count];
        var places = new Pose[pieces.Count];
        lying.Clear();
        for (int i = 0; i < pieces.Count; i++)
        {
            places[i] = pieces[i].Place;
            Tweens.Stop(pieces[i], complete: true); // it may still be on its way back
            StopMoving(pieces[i]);
            Hold(pieces[i]);
            lying.Add(pieces[i].Pose);
            middles[i] = ingredientComponentParent.ToLocal(pieces[i].Get<Renderer>()?.Bounds.Middle ?? pieces[i].WorldAt);
        }
        lift();
        float layer = Math.Clamp(Highest / Math.Max(pieces.Count, 1), Thinnest, Layer);
        for (int i = 0; i < pieces.Count; i++)
        {
            var seed = Heap * Sunflower.Seed(i, pieces.Count);
            var spot = new Vector3(seed.X, layer * i, seed.Y) / Gathered;
            Fly(pieces[i], places[i], lying[i] with { At = lying[i].At + spot - middles[i] }, GatherTime);
        }
    }

    /// <summary>`settle` moves what they hang below.</summary>
    private void LayBack(Action settle)
    {
        var pieces = ingredientComponentParent.Children;
        var places = new Pose[pieces.Count];
        for (int i = 0; i < pieces.Count; i++) places[i] = pieces[i].Place;
        settle();
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            Fly(piece, places[i], lying[i], ReturnTime).With(ended: () => Free(piece));
        }
    }

    /// <summary>Or nearly: nobody waits for a pea that rolls and rolls.</summary>
    private Routine UntilAllRest(SceneObject parent)
    {
        for (float patience = Tumbling; patience > 0 && !AllRest(); patience -= Time.Delta) yield return null!;

        bool AllRest()
        {
            foreach (var piece in parent.Children)
                if (piece.Get<Body>() is { IsResting: false }) return false;
            return true;
        }
    }

    private static Tween Fly(SceneObject piece, in Pose from, in Pose to, float seconds)
    {
        Tweens.Stop(piece);
        piece.Place = from;
        return piece.MoveTo(to, seconds);
    }
}
