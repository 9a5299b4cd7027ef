namespace Kitchen.Stages.Wok;

/// <summary>A piece goes from raw to done, each at its own pace.</summary>
public sealed class StirFryFoodColorChange : Component
{
    // seconds
    private const float TOTAL_TIME = 9;
    private const float CHANGE_DIFF = 1;

    private float targetTime,
        time;

    private Renderer rend => Object.Get<Renderer>()!;
    private Material mat => rend.Material;

    protected override void FirstFrame()
    {
        targetTime = TOTAL_TIME + Chance.Real(-CHANGE_DIFF, CHANGE_DIFF);
    }

    protected override void Update()
    {
        if (time >= targetTime)
            return;
        mat.Set(LookValue.Degree, Math.Clamp(time / targetTime, 0, 1));
        time += Time.Delta;
    }
}
