using Kitchen.Foundation.Stage;

namespace Kitchen.DishRun;

/// <summary>A dish and its stages, as objects of the scene. The game has their names in <see cref="GProcessDict"/>.</summary>
public sealed class ProecessDic
{
    public DishesType vegName { get; init; }
    public List<SceneObject> stageList { get; init; } = [];
}
