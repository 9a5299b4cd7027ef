namespace Kitchen.Stages.Wok;

/// <summary>Noodles that get longer in the pan: the second shape of their mesh is the full length.</summary>
public sealed class YiMianStretch : KuanfenRollAndStir
{
    private const int Long = 1;

    public required float stretchTime { get; init; }

    public float currentStretchTime { get; private set; }
    public float currentStretchVal { get; private set; } // percent

    protected override void Update()
    {
        base.Update();
        if (!started || currentStretchTime >= stretchTime)
            return;
        currentStretchTime = Math.Min(currentStretchTime + Time.Delta, stretchTime);
        currentStretchVal = currentStretchTime * 100 / stretchTime;
    }

    protected override void AfterUpdate() => renderer.SetShape(Long, currentStretchVal);
}
