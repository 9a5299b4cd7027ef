namespace Kitchen.Stages.Wok;

/// <summary>The oil comes: its bottle hangs below.</summary>
public sealed class OilControl : Component, IstirFryInterface, IParentToPan
{
    public void StartSteps(Action OnComplete)
    {
        Object.GetBelow<StirFryDragOil>()!.StartSteps(OnComplete);
        Log.Info("开始黄油");
    }
}
