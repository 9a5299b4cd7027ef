using Kitchen.Blocks.Splitting;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>What one cut of the knife has made. `components` are finished slices; the others' places there are empty.</summary>
public sealed record ObjectSeperatorResult(
    SceneObject? resultIngredient,
    SceneObject?[] components,
    SceneObject? firstPart = null,
    SceneObject? lastPart = null
);

/// <summary>Cuts the food in two and says which piece is cut on, which one is a slice and which one is thrown away.</summary>
public sealed class ObjectSeperator : Component
{
    public enum ObjectSeperatorKeepAsCurrentType
    {
        FirstPartAsCurrent,
        LastPartAsCurrent,
        Neither,
    }

    public enum ObjectSeperatorDestroyType
    {
        DestroyFirst,
        Destroylast,
        Neither,
    }

    /// <summary>Slices are numbered from `componentIndex` on. If the knife misses, the food stays whole.</summary>
    public ObjectSeperatorResult ChopIngredientBasedOnCutPlane(
        SceneObject currentIngredient,
        MeshCutter? cutter,
        Plane splitPlane,
        int componentIndex,
        ObjectSeperatorKeepAsCurrentType keepAsCurrentType,
        ObjectSeperatorDestroyType destroyType
    )
    {
        currentIngredient.MoveUnder(null);
        if (cutter.Alive()?.IngredientSplit(splitPlane) is not var (first, last))
        {
            Log.Info("Shatter was unsuccessful");
            return new(currentIngredient, []);
        }

        SceneObject?[] components = [first, last];
        var dropped = destroyType switch
        {
            ObjectSeperatorDestroyType.DestroyFirst => Take(0),
            ObjectSeperatorDestroyType.Destroylast => Take(1),
            _ => null,
        };
        var kept = keepAsCurrentType switch
        {
            ObjectSeperatorKeepAsCurrentType.FirstPartAsCurrent => Take(0),
            ObjectSeperatorKeepAsCurrentType.LastPartAsCurrent => Take(1),
            _ => null,
        };
        foreach (var slice in components)
        {
            if (slice is null)
                continue;
            slice.Name = $"Component{componentIndex++}";
            slice.Get<MeshCutter>()!.DestroyNow();
        }
        currentIngredient.IsOn = false;
        currentIngredient.Destroy();
        return new(kept, components, dropped == first ? dropped : null, dropped == last ? dropped : null);

        SceneObject? Take(int place)
        {
            var piece = components[place];
            components[place] = null;
            return piece;
        }
    }
}
