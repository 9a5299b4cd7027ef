using Kitchen.Foundation;

namespace Kelvo.Product;

/// <summary>
/// The first scene: behind the splash the services start and the harbour is built. It opens as soon as both are ready and
/// the splash has had its time.
/// </summary>
public sealed class KVInitScene : Component
{
    private const int WelcomeScene = 1;
    private const float Ready = 0.9f; // as far as a load comes while it is held back

    private SceneLoad? asyncOp;
    private bool initSceneCanEnd,
        isManual;

    public static void Build(Scene scene)
    {
        scene.Add("camera").Add(new Camera { Background = Palette.Cream }); // as the splash's ground
        scene.Add("start").Add<KVInitScene>();
    }

    protected override void Created()
    {
        Log.Info("startSplash");
        TikoAndroid.CallStatic("startSplash");
        AppInitializer.Initialize(StartUp.Steps());
        try
        {
            isManual = ZanboCfg.App.ManualInitialize();
        }
        catch (FormatException error)
        {
            Log.Error(error.Message);
        }
    }

    protected override void FirstFrame()
    {
        asyncOp = Scenes.LoadLater(WelcomeScene);
        if (asyncOp == null)
            return;
        asyncOp.IsHeldBack = true;
        Run(LoadMainScene(asyncOp));
    }

    /// <summary>The splash has had its time.</summary>
    public void EndInitScene()
    {
        if (asyncOp == null)
            return;
        initSceneCanEnd = true;
        Safely.Do(GoogleVoiceDownload.GetVoiceAssetBundle);
    }

    public bool IsAbleToJumpNextScene() => initSceneCanEnd && (AppInitializer.Initialized || isManual);

    private Routine LoadMainScene(SceneLoad load)
    {
        while (load.Progress < Ready)
            yield return null;
        Log.Info("Scene Preparation Complete");
        Log.Info("Waiting For AppInitalizer to Complete");
        while (!IsAbleToJumpNextScene())
            yield return null;
        Log.Info("AppInitalizer is Completed, Changing to Next Scene");
        load.IsHeldBack = false;
        yield return load;
        if (load.HasFailed)
            Game.Leave(); // better than a picture that nobody can close
    }
}
