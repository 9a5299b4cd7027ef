namespace Kitchen.DishRun;

/// <summary>All stages that the kitchen knows.</summary>
public sealed class KitchenStepCollection : Component
{
    public required KitchenStepInfo[] steps { get; init; }

    public SceneObject GetStepFromId(string id) => Find(id).go;

    /// <summary>What is known of a stage. Asking doesn't build it, since stages that share a station can't stand there together.</summary>
    public KitchenStepInfo Find(string id) =>
        Array.Find(steps, step => step.id == id) ?? throw new ArgumentException($"there's no step called \"{id}\"");
}

/// <summary>`go` carries the stage. It is built, with its station, when somebody first asks for it.</summary>
public sealed class KitchenStepInfo(string stage, Func<SceneObject> build)
{
    public string id => stage;
    public SceneObject go => field = field.Alive() ?? build();
}
