using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wok;

/// <summary>What happens at the wok, or at another stage whose steps are things of their own, dish by dish.</summary>
public sealed class StirFryProcedureConfig
{
    /// <summary>Where it lies among the assets.</summary>
    public static string Of(string stage) => "Kitchen/Data/Procedure_" + stage;

    public required StirFryProcedureData[] dataList { get; init; }

    public StirFryProcedureData? GetProcedure(DishesType dishType) =>
        Array.Find(dataList, one => one.dishName == dishType);
}

/// <summary>`stepIndex`: which of the dish's stages it is for, if it comes to the wok more than once.</summary>
public class StirFryProcedureData
{
    public DishesType dishName { get; set; }
    public int stepIndex { get; set; }
    public StirFryProcedureStep[] steps { get; set; } = [];
}

/// <summary>`time`: so many seconds the fire burns before the step comes.</summary>
public sealed class StirFryProcedureStep
{
    public required Func<SceneObject> prefab { get; set; }
    public float time { get; set; }
    public Vector3 offset { get; set; }
}
