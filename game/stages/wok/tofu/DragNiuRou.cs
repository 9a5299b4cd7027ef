namespace Kitchen.Stages.Wok;

/// <summary>Only a picture of food on its dish: the loose pieces wait below the dish, in "food", and tumble into the pan in its place.</summary>
public sealed class DragNiuRou : FoodFromDish
{
    protected override bool KeepsBodies => true;

    /// <summary>The pieces fall in. The step itself goes on.</summary>
    public void Acti() => Empty();

    protected override void FallInto(SceneObject pan)
    {
        var foodControl = Object.GetAbove<StirFryDragFoodControl>()!;
        var food = foodControl.Object["food"];
        while (food.Children is [var piece, ..])
            piece.DropInto(pan);
        Object.IsOn = false; // it has become those
    }
}
