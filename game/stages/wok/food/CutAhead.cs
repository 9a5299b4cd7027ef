namespace Kitchen.Stages.Wok;

/// <summary>Vegetables for the steps to come, cut while nobody sees anything: twenty cuts at once would hold up a frame of play.</summary>
internal sealed class CutAhead : Component
{
    private readonly List<(Slices How, int Count, List<SceneObject> Pieces)> ready = [];

    public static CutAhead For(SceneObject stage) =>
        stage.Add(new SceneObject("cut ahead") { IsOn = false }).Add<CutAhead>();

    /// <summary>All food that a step heaps up or sprinkles.</summary>
    public void Prepare(SceneObject step)
    {
        foreach (var rain in step.AllBelow<Sprinkling>(withInactive: true))
            rain.Food.Prepare(this);
        foreach (var heap in step.AllBelow<Heap>(withInactive: true))
        foreach (var food in heap.Food)
            food.Prepare(this);
    }

    public void Cut(Slices how, int count, int wholes) => ready.Add((how, count, how.Cut(count, wholes, Object)));

    /// <summary>Pieces that were cut before; null if there are none.</summary>
    public List<SceneObject>? Take(Slices how, int count)
    {
        int found = ready.FindIndex(one => one.How == how && one.Count == count);
        if (found < 0)
            return null;
        var pieces = ready[found].Pieces;
        ready.RemoveAt(found);
        return pieces;
    }
}
