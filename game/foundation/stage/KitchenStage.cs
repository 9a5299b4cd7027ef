namespace Kitchen.Foundation.Stage;

/// <summary>
/// A stage of cooking as the kitchen knows it. `Place` puts it into its station, asleep, and answers the object that
/// carries the <see cref="CookingStageInterface"/>.
/// </summary>
public sealed record KitchenStage(string Id, string Station, Func<SceneObject, SceneObject> Place)
{
    /// <summary>Whether it has what a dish needs at its so many-th visit to this stage, from 0. Without it: always.</summary>
    public Func<DishesType, int, bool>? Cooks { get; init; }

    /// <summary>A developer begins later in the dish: from now on it counts as a visit to this stage.</summary>
    public Action<DishesType>? PassOver { get; init; }

    /// <summary>Makes its templates and tables known.</summary>
    public Action? Register { get; init; }
}
