using Kitchen.Blocks.Splitting;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Cuts its food where a knife went through it, slice by slice. On the board <see cref="ObjectSeperator"/> does that.</summary>
public sealed class IngredientCutController : Component
{
    private const float MoveTime = 0.5f; // seconds

    public SceneObject currentIngredient { get; set; } = null!; // without these three: the children of that name
    public SceneObject cuttingToolParent { get; set; } = null!;
    public SceneObject ingredientComponentParent { get; set; } = null!;
    public Vector3 cuttedIngredientMovingVector { get; set; } // the first slice's way in the world
    public required int targetIngredientCount { get; init; } // the later the slice, the shorter its way

    public int ingredientComponentCount { get; private set; }

    private MeshCutter? cutter;

    protected override void Created()
    {
        currentIngredient ??= Object["CurrentIngredient"];
        cuttingToolParent ??= Object["CuttingToolParent"];
        ingredientComponentParent ??= Object["IngredientComponentParent"];
        cutter = currentIngredient.Get<MeshCutter>();
    }

    public void CutIngredient(
        Vector3 cutStartPointInWorldSpace,
        Vector3 cutEndPointInWorldSpace,
        Vector3 cuttingToolStartingPointInWorldSpace
    )
    {
        var normal = Vector3.Normalize(
            Vector3.Cross(
                cutStartPointInWorldSpace - cuttingToolStartingPointInWorldSpace,
                cutEndPointInWorldSpace - cuttingToolStartingPointInWorldSpace
            )
        );
        ChopIngredientBasedOnCutPlane(
            [new(normal, -Vector3.Dot(normal, cuttingToolStartingPointInWorldSpace))],
            keepFirstPartAsCurrentIngredient: true,
            keepLastPartAsCurrentIngredient: false,
            destroyFirst: false,
            destroyLast: false,
            applyMovement: true
        );
    }

    public void ChopIngredientBasedOnCutPlane(
        Plane[] splitPlane,
        bool keepFirstPartAsCurrentIngredient,
        bool keepLastPartAsCurrentIngredient,
        bool destroyFirst,
        bool destroyLast,
        bool applyMovement
    )
    {
        List<SceneObject> pieces =
        [
            .. (cutter.Alive()?.IngredientSplit(splitPlane) ?? []).OrderBy(one => one.WorldAt.X),
        ];
        Log.Info($"gameObjects count = {pieces.Count}");
        if (pieces.Count == 0)
            return;

        var whole = currentIngredient;
        if (pieces.Count == 1)
            Keep(pieces[0]);
        else
        {
            var (first, last) = (pieces[0], pieces[^1]);
            if (destroyFirst)
                Drop(first);
            if (destroyLast)
                Drop(last);
            if (keepFirstPartAsCurrentIngredient && !destroyFirst)
                Keep(first);
            else if (keepLastPartAsCurrentIngredient && !destroyLast)
                Keep(last);
            foreach (var slice in pieces)
                PutAside(slice, applyMovement);
        }
        whole.Destroy();

        void Drop(SceneObject piece)
        {
            pieces.Remove(piece);
            piece.Destroy();
        }

        void Keep(SceneObject piece)
        {
            pieces.Remove(piece);
            piece.MoveUnder(whole.Parent);
            (currentIngredient, cutter) = (piece, piece.Get<MeshCutter>());
        }
    }

    private void PutAside(SceneObject slice, bool moves)
    {
        slice.MoveUnder(ingredientComponentParent);
        slice.Name = $"Component{ingredientComponentCount}";
        slice.Get<MeshCutter>()?.DestroyNow();
        if (moves)
            Run(MoveCuttedObject(slice, ingredientComponentCount));
        ingredientComponentCount++;
    }

    public Routine MoveCuttedObject(SceneObject targetTransform, float targetIndex)
    {
        var way = cuttedIngredientMovingVector * (1 - targetIndex / targetIngredientCount);
        float time = 0;
        do
        {
            targetTransform.WorldAt += way * (Time.Delta / MoveTime);
            time += Time.Delta;
            yield return null;
        } while (time < MoveTime && targetTransform != null);
    }
}
