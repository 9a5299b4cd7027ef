using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Counter;

/// <summary>A dish, its name, and how it is made. The game asks `KeyConfigureManager`.</summary>
public sealed record CMenuDic(DishesType key, string id, Func<SceneObject> template);
