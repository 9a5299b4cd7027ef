using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>Tofu tumbles into the pan by itself, cube after cube, and the red oil gets thicker.</summary>
public sealed class MaPoDouFu : Component, IstirFryInterface, IParentToPan
{
    private const float DropHeight = 0.2f;
    private const float Shrinks = 0.8f;
    private const float Pause = 1;

    public required SceneObject food { get; init; }

    public void StartSteps(Action OnComplete)
    {
        Run(InitFood(OnComplete));
        Scene.First<OilColor>()?.SetAlpha(1);
    }

    private Routine InitFood(Action complete)
    {
        var pan = Scene.First<StirFryDragFoodIndex>()!.foodParent;
        Scene.HearFall();
        while (food.Children is [var piece, ..])
        {
            piece.DropInto(pan);
            piece.Get<StirFryFoodShake>()!.stirfryRandomForceSwitch = true;
            piece.WorldAt = pan.WorldAt + DropHeight * Vector3.UnitY;
            piece.Scale *= Shrinks;
            yield return null;
        }
        yield return Wait.Seconds(Pause);
        complete();
    }
}
