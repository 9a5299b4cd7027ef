using Kitchen.Foundation.Stage;

namespace Kitchen.Foundation.Settings;

/// <summary>What is on the menu, in three groups.</summary>
public sealed class FoodConfigure
{
    public const int Sweet = 0;
    public const int Chinese = 1;
    public const int Foreign = 2;

    public required FoodType[] foodList { get; init; }
}

public sealed class FoodType
{
    public required FoodMessage[] foodType { get; init; }
}

public sealed class FoodMessage
{
    public required string name { get; init; }
    public int soldPrice { get; init; } // coins that a guest pays
    public int soldTimes { get; init; } // portions that come with the recipe
    public bool isFree { get; init; }
}

/// <summary>What stands for a dish: on the counter, or as it comes out of the kitchen.</summary>
public sealed class DishDictionary
{
    public required DishesType dish { get; init; }
    public required Func<SceneObject> plateTemplate { get; init; }
    public float scale { get; init; } = 1;
}

public sealed class PlateConfigure
{
    public required DishDictionary[] _list { get; init; }
}

public sealed class DishesConfigure
{
    public required DishDictionary[] dishes { get; init; }
}

public enum MenuType
{
    none,
    sweetFood,
    chinaFood,
    foreignFood,
}

/// <summary>Which group of the menu belongs on which place of the counter.</summary>
public sealed class VegConfigure
{
    public required VegConmand[] vegCommand { get; init; }
}

public sealed class VegConmand
{
    public int Id { get; init; }
    public MenuType ChooseType { get; init; }
    public int indexId { get; init; }
}

/// <summary>A thing and where it belongs, within another one.</summary>
public sealed class GameMessage
{
    public required Func<SceneObject> Obj { get; init; }
    public Vector3 POS { get; init; }
    public Vector3 Rotation { get; init; }
    public Vector3 Scale { get; init; } = Vector3.One;
}
