using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Lesson;

/// <summary>A dish and the thing that the old hand of <see cref="Tips"/> could point at for it.</summary>
public sealed record KeyValues(DishesType _dishType, SceneObject _Value);
