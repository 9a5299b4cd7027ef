namespace Kitchen.Stages.Wok;

/// <summary>The oil comes: its bottle hangs below.</summary>
public sealed class OilControl : Component, IstirFryInterface, IParentToPan
{
    private StirFryDragOil? dragOil;

    public void StartSteps(Action OnComplete)
    {
        dragOil ??= Object.GetBelow<StirFryDragOil>()!;
        dragOil.StartSteps(OnComplete);
        Log.Info("开始黄油");
    }
}
