namespace Kitchen.Stages.Wok;

/// <summary>The step itself is done by something that hangs below.</summary>
internal sealed class BeginsBelow : Component, IstirFryInterface
{
    public void StartSteps(Action OnComplete)
    {
        foreach (var part in Object.Children)
            if (part.GetBelow<IstirFryInterface>(withInactive: true) is { } step)
            {
                step.StartSteps(OnComplete);
                return;
            }
    }
}
