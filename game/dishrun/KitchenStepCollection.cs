namespace Kitchen.DishRun;

/// <summary>All stages that stand in the kitchen.</summary>
public sealed class KitchenStepCollection : Component
{
    public required KitchenStepInfo[] steps { get; init; }

    public SceneObject GetStepFromId(string id)
    {
        foreach (var step in steps)
            if (step.id == id)
                return step.go;
        throw new ArgumentException($"there's no step called \"{id}\"");
    }
}

/// <summary>`go` carries the stage.</summary>
public sealed record KitchenStepInfo(string id, SceneObject go);
