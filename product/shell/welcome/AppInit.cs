namespace Kelvo.Product;

/// <summary>Opens the welcome scene: its story begins when the child can see it.</summary>
public sealed class AppInit : Component
{
    public required WelcomeStoryboard welcome { get; init; }

    protected override void FirstFrame() =>
        KVProductAppControl.Ins.StartWelcomeScene(
            new KVProductWelcomeSceneOptions { AfterWelcomeSceneInit = WelcomeSceneLoadEnd }
        );

    public void WelcomeSceneLoadEnd() => welcome.IsAbleToStart = true;

    public void OldParentInitScriptStartFunction() { }

    public static void EndWelScene() => KVProductAppControl.Ins.EndWelcomeScene();
}
