/*
 * Checks how one scene object comes to take the host's messages, and that a message reaches a
 * class just when its name stands in the handler's typesDict.
 */
namespace Kelvo.Zanbo.Tests;

public class HostMessageTests
{
    private static void Fail(string data) => throw new InvalidOperationException(data);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OneObjectTakesTheHostsMessages(bool isThere)
    {
        using var play = new Playthrough();
        // The existing object is a child of "shell", so a parent on the handler found later proves
        // that it was reused, not made anew.
        if (isThere)
            SceneObject.Create("shell").Add(new SceneObject("NativePluginEventHandler")).Root.KeepAcrossScenes();
        new NativeMesasgeHandlerInitializer().Initialize();
        var all = Scenes.Kept.All<NativeMessageHandler>();
        Assert.Equal("NativePluginEventHandler", Assert.Single(all).Object.Name);
        Assert.Equal(isThere, all[0].Object.Parent != null);
    }

    /// <summary>A message can't call whatever it likes.</summary>
    [Fact]
    public void OnlyListedClassesAreCalled()
    {
        var play = new Playthrough();
        var handler = SceneObject.Create("host").Add<NativeMessageHandler>();
        handler.InvokeMessageHandler("Tests", "Fail", "a");
        handler.typesDict["Tests"] = GetType();
        handler.InvokeMessageHandler("Tests", "none", "a");
        // "fail" finds Fail in spite of the small letter, and its error is logged here, not
        // thrown. "b" is the single entry because the earlier calls met an unlisted class or an
        // unknown method.
        handler.InvokeMessageHandler("Tests", "fail", "b");
        Assert.Contains("b", Assert.Single(play.Game.Exceptions).Text);
    }
}
