/*
 * Copies the colour of the picture on its own object to a renderer in the bowl, frame by frame.
 * FirstFrame looks the thing up by name and keeps it together with the picture; Update then hands
 * it, or its direct children, to Colour.
 */
namespace Kitchen.Stages.Stirring;

/// <summary>Colours something in the bowl like the picture on its own object, whatever changes that one.</summary>
public sealed class ColorTransferToTarget : Component
{
    public required string nameToFind { get; init; }
    public bool toChildren { get; init; }

    private Picture helperImage = null!;
    private SceneObject target = null!;

    protected override void FirstFrame()
    {
        var bowl = StirStageSubMainController.instance?.containerIngredientParent;
        foreach (var food in bowl?.Children ?? [])
            Log.Info(food.Name);
        // The search runs once: food that gets into the bowl after this frame is not found, as the
        // component is gone by then.
        if (bowl?.Find(nameToFind) is not { } found)
        {
            Log.Info("can't find target");
            Destroy();
            return;
        }
        (target, helperImage) = (found, Object.Get<Picture>()!);
    }

    protected override void Update()
    {
        if (target == null)
            return;
        if (!toChildren)
            Colour(target);
        else
            foreach (var piece in target.Children)
                Colour(piece);
    }

    private void Colour(SceneObject thing)
    {
        // The material is written to only when the colours differ.
        if (thing.Get<Renderer>() is { } seen && seen.Material.Colour != helperImage.Colour)
            seen.Material.Colour = helperImage.Colour;
    }
}
