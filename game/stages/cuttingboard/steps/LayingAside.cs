using System.Xml.Linq;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Parts of an ingredient wait aside while the rest is cut.</summary>
public sealed class LayingAside : Craft
{
    private const float SettlesAside = 0.5f; // seconds
    private static readonly Vector3 copyPlace = new(0.906f, 0.021f, 0.052f);

    public Routine Duplicate()
    {
        if (Board.currentIngredient == null)
            yield break;
        var copy = Board.currentIngredient.Copy(Board.ingredientCacher);
        (copy.Name, copy.At) = (Step.Text("name"), copyPlace);
        yield return null;
    }

    public Routine CacheFirst()
    {
        var step = Step;
        var first = Pieces.Children[0];
        first.MoveUnder(Board.ingredientCacher);
        float time = SetAside(first, step.Element("First"));
        var last = step.Element("Last") == null ? null : Pieces.Children[^1];
        if (last != null)
            time = Math.Max(time, SetAside(last, step.Element("Last")));
        yield return Wait.Seconds(time);
        yield return Wait.Until(() => !IsMoving(first) && (last == null || !IsMoving(last)));

        Board.currentIngredient.Alive()?.StopMoving();
        first.StopMoving();
        if (last != null && step.Element("Last")!.Has("setAsCurrentIngredient"))
            Take(last);
        yield return null;
        if (step.Has("destroyFirst"))
            first.Destroy();
    }

    public Routine CacheLast()
    {
        var step = Step;
        var first = step.Element("First") == null ? null : Pieces.Children[0];
        if (first != null)
            SetAside(first, step.Element("First"));
        var last = Pieces.Children[^1];
        last.MoveUnder(Board.ingredientCacher);
        SetAside(last, step.Element("Last"));
        yield return Wait.Seconds(LongestMove(step) + SettlesAside); // what comes later than that jumps to its end

        if (first != null)
            PutAside(first, step.Element("First")!);
        PutAside(last, step.Element("Last")!);
        Board.currentIngredient.Alive()?.StopMoving();
        last.StopMoving();
        if (first != null && step.Element("First")!.Has("setAsCurrentIngredient"))
            Take(first);
        yield return null;
        if (step.Has("destroyLast"))
            last.Destroy();
        if (Board.Prefab == LineCutting.GreenPepper)
            Pieces.Children[0].Children[0].MoveUnder(Pieces);
    }

    public Routine Retrieve()
    {
        Log.Fixed($"---lOADING aGAIN{Board.currentStepIndex}");
        var step = Step;
        var part = Board.ingredientCacher.Children[step.Whole("cachedIndex")];
        part.MoveUnder(Pieces);
        (Pieces.At, Pieces.Scale) = (Vector3.Zero, Vector3.One);
        BannerComponent.AddBannerComponent(step, Pieces);
        yield return Wait.Seconds(
            Math.Max(Move<QPVMTweenPosition>(part, step, part.At), Move<QPVMTweenRotation>(part, step, part.Angles))
        );
    }

    private void Take(SceneObject piece) =>
        (Board.currentIngredient, Board.currentMeshCutter) = (piece, piece.Get<MeshCutter>());

    // ---- movements, as the step describes them

    /// <summary>Answers how long it takes.</summary>
    private static float SetAside(SceneObject piece, XElement? moves)
    {
        piece.Hold();
        Tweens.Stop(piece, complete: true);
        if (moves == null)
            return 0;
        return Math.Max(
            Move<QPVMTweenPosition>(piece, moves, piece.At),
            Math.Max(
                Move<QPVMTweenRotation>(piece, moves, piece.Angles),
                Move<QPVMTweenScale>(piece, moves, piece.Scale)
            )
        );
    }

    private static float Move<T>(SceneObject piece, XElement moves, Vector3 from)
        where T : QPVMTweenBase, new()
    {
        if (moves.Element(typeof(T).Name) is not { } move)
            return 0;
        var (time, delay) = (move.Number("time"), move.Number("delay"));
        piece.Add<T>().Init(from, move.Vector("to"), time, delay, autoPlay: true);
        return time + delay;
    }

    /// <summary>On a slow computer the last bit comes a frame later.</summary>
    private static bool IsMoving(SceneObject piece)
    {
        foreach (var part in piece.Components)
            if (part is QPVMTweenBase { isTweenerPlaying: true })
                return true;
        return false;
    }

    private static float LongestMove(XElement step) =>
        step.Elements().Elements().Select(move => move.Number("time")).DefaultIfEmpty().Max();

    private static void PutAside(SceneObject piece, XElement moves)
    {
        piece.At = moves.Element(nameof(QPVMTweenPosition))?.Vector("to") ?? piece.At;
        piece.Angles = moves.Element(nameof(QPVMTweenRotation))?.Vector("to") ?? piece.Angles;
        piece.Scale = moves.Element(nameof(QPVMTweenScale))?.Vector("to") ?? piece.Scale;
    }
}
