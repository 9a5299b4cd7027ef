namespace Kelvo.Product;

/// <summary>Asks for a full page once, some time after its object was first seen. In the game <see cref="Megahub.SceneADInitializer"/> asks.</summary>
public sealed class ShowInsertADEntry : Component
{
    public float time { get; set; } = 0.15f; // seconds between two looks
    public float delayTime { get; set; }

    private bool canBeSeen;

    public void SetDelayTime(float delayTime) => this.delayTime = delayTime;

    protected override void FirstFrame()
    {
        foreach (var renderer in Object.AllBelow<Renderer>())
            renderer.Appeared += See;
        Run(Ask());
    }

    private void See()
    {
        if (canBeSeen)
            return;
        Log.Info("------GameScene Can Be Seen---------");
        canBeSeen = true;
    }

    private Routine Ask()
    {
        while (!canBeSeen)
            yield return Wait.Seconds(time);
        yield return Wait.Seconds(delayTime);
        Log.Error("-NativeAd--GameScene Be Seen");
        ShowInsertAD.Instance.BeginShowInsertAD();
        Object.Destroy();
    }
}
