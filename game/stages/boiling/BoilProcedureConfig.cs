using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

public enum BoilMode
{
    Scoop, // in a net, which is pulled up in the end
    Stew, // loose in the pot
}

/// <summary>What is boiled, and how.</summary>
public sealed class BoilProcedureConfig
{
    public required BoilProcedureData[] dataList { get; init; }

    public BoilProcedureData? GetProcedure(DishesType dish) => Array.Find(dataList, one => one.dishName == dish);
}

public sealed class BoilProcedureData : StirFryProcedureData
{
    public BoilMode mode { get; init; }

    public override string ToString() => $"{dishName}, {mode}, {steps.Length} steps";
}
