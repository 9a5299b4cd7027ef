using Kitchen.Blocks.Transition;
using Kitchen.Foundation.Sound;

namespace Kitchen.Foundation;

/// <summary>The scenes between which the child goes to and fro.</summary>
public enum SceneType
{
    餐厅,
    厨房,
}

/// <summary>The way from one place to the next. Each scene has one.</summary>
public sealed class SceneLoader : Component
{
    public const string Welcome = "欢迎界面";

    private const float Calm = 0.5f; // seconds before the view closes

    private Running? way;
    private string nextScene = "";

    /// <summary>There is one way, however often a child taps; it leads to where the last wish wants to go.</summary>
    public void LoadSceneName(string sceneName)
    {
        nextScene = sceneName;
        ControlUV.Ins?.Leave();
        if (way is null or { HasEnded: true })
            way = Run(Switch());
    }

    public void GotoTitle()
    {
        Sounds.Tap();
        LoadSceneName(Welcome);
    }

    /// <summary>All but what is meant to be heard across scenes. The music goes softly.</summary>
    public void MuteAllSound()
    {
        AudioManager.StopAll();
        foreach (var source in Scene.All<SoundSource>())
            source.FadeOut();
    }

    private Routine Switch()
    {
        Time.Scale = 1;
        yield return Wait.Seconds(Calm);
        MuteAllSound();
        if (ControlUV.Ins.Alive() is { } iris)
        {
            bool isClosed = false;
            iris.StartNukaAnima(UVAnimaType.In, () => isClosed = true);
            yield return Wait.Until(() => isClosed);
            AudioManager.StopAll(); // fingers have gone on while it closed
        }
        // whoever fails to hear it, the child must not stay in the dark
        Safely.Call(() => GNotify.GameInfo.Gam_Scene_Replace.Send(SceneType.厨房));
        ZanboSceneLoader.LoadScene(nextScene);
    }
}
