using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>Tells the native program when the welcome scene comes and goes.</summary>
public sealed class KVProductAppControl : LazyEasyAccess<KVProductAppControl>
{
    private bool firstTimeAccess = true,
        splashScreenClosed;

    public bool WelcomeSceneStarted { get; private set; }

    public void CloseSplashScreen()
    {
        if (!firstTimeAccess)
            return;
        TikoAndroid.CallStatic("intoGame");
        splashScreenClosed = true;
    }

    public void StartWelcomeScene() => StartWelcomeScene(new KVProductWelcomeSceneOptions());

    public void StartWelcomeScene(KVProductWelcomeSceneOptions options) => StartWelcomeScene(WelcomeStart(options));

    public void StartWelcomeScene(Routine routine)
    {
        if (WelcomeSceneStarted)
            return;
        Assets.Sweep();
        WelcomeSceneStarted = true;
        EasyCoroutine.Ins.StartCoroutine(routine, this);
    }

    public void Show() => StartWelcomeScene();

    public void Hide() => EndWelcomeScene();

    public void Skip() => StartWelcomeScene(WelcomeSkip());

    public void EndWelcomeScene()
    {
        if (!WelcomeSceneStarted)
            return;
        WelcomeSceneStarted = false;
        EasyCoroutine.Ins.StopCoroutine(this);
        TikoAndroid.CallStatic("intoGame");
        OpenProtocol.Invoke("business/removeWelcomeUI");
        Log.Info("EndWelcomeScene");
        ShowNativeAD.Instance.ResetAgeAdTimeEndWel();
    }

    private Routine WelcomeStart(KVProductWelcomeSceneOptions options)
    {
        Log.Info("StartWelcomeSceneCoroutine");
        yield return Wait.Until(() => splashScreenClosed);
        yield return null;
        if (firstTimeAccess)
        {
            TikoAndroid.CallStatic("initHomePage");
            firstTimeAccess = false;
            Log.Info("StartWelcomeScene 0");
        }
        else
        {
            TikoAndroid.CallStatic("goBackToHomePage");
            OpenProtocol.Invoke("business/addWelcomeUI");
            Log.Info("StartWelcomeScene 1");
        }
        ShowInsertAD.Instance.isWelcomeEntry = true;
        ShowNativeAD.Instance.DelayInvoke();
        options.AfterWelcomeSceneInit?.Invoke();
    }

    private Routine WelcomeSkip()
    {
        using var start = WelcomeStart(new());
        while (start.MoveNext())
            yield return start.Current;
        yield return null;
        EndWelcomeScene();
    }
}

/// <summary>The same for code that reaches it by name.</summary>
[LinqoModule("Welcome", "欢迎界面的接口")]
public static class WelcomeSceneLinqo
{
    [Linqo(typeof(WelcomeSceneLinqo), LinqoPlatform.All, "进入欢迎界面")]
    public static void Enter() => KVProductAppControl.Ins.StartWelcomeScene();

    [Linqo(typeof(WelcomeSceneLinqo), LinqoPlatform.All, "离开欢迎界面")]
    public static void Leave() => KVProductAppControl.Ins.EndWelcomeScene();

    [Linqo(typeof(WelcomeSceneLinqo), LinqoPlatform.All, "关闭启动画面")]
    public static void CloseSplashScreen() => KVProductAppControl.Ins.CloseSplashScreen();

    [Linqo(typeof(WelcomeSceneLinqo), LinqoPlatform.All, "显示启动画面")]
    public static void StartSplashScreen() => TikoAndroid.CallStatic("startSplash");

    [Linqo(typeof(WelcomeSceneLinqo), LinqoPlatform.All, "跳过欢迎界面")]
    public static void Skip() => KVProductAppControl.Ins.Skip();
}
