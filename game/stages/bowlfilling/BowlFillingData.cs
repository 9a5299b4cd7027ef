using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>What is put into which bowl.</summary>
public sealed class BowlFillingData
{
    public required BowlFillingDataDish[] dishes { get; init; }
}

/// <summary>Names of templates: the bowl, and what comes to it one after the other.</summary>
public sealed class BowlFillingDataDish
{
    public required DishesType dishName { get; init; }
    public required string bowlTemplate { get; init; }
    public required string[] steps { get; init; }
}
