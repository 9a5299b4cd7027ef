namespace Kitchen.Stages.Boiling;

internal static class FoodLooks
{
    /// <summary>The looks of all pieces in here that can be cooked.</summary>
    public static void FindFood(this SceneObject vessel, List<Material> into)
    {
        into.Clear();
        foreach (var piece in vessel.Children)
            if (piece.GetBelow<Renderer>() is { } seen && seen.Shared.Name.StartsWith(Material.Food))
                into.Add(seen.Material);
    }
}
