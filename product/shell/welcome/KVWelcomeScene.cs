namespace Kelvo.Product;

/// <summary>Takes the splash away once the harbour has been drawn.</summary>
[ScriptExecutionOrder(-1000)]
public sealed class KVWelcomeScene : Component
{
    protected override void Created()
    {
        Log.Info("KVWelcomeScene");
        Object.Add<KVWelcomeCloseSplashScreen>();
    }
}

public sealed class KVWelcomeCloseSplashScreen : Component
{
    private int waitFrames = 2;

    protected override void AfterUpdate()
    {
        if (waitFrames-- > 0)
            return;
        KVProductAppControl.Ins.CloseSplashScreen();
        Destroy();
    }
}
