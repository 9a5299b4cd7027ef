namespace Kitchen.DishRun;

/// <summary>All stages that the kitchen knows.</summary>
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

/// <summary>`go` carries the stage. It is built, with its station, when somebody first asks for it.</summary>
public sealed class KitchenStepInfo(string stage, Func<SceneObject> build)
{
    public string id => stage;
    public SceneObject go => field ??= build();
}
