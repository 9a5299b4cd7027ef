namespace Kelvo.Zanbo.Tests;

public class WindowTests
{
    private sealed class Shutter : ZanboWindow
    {
        public Action? Closed { get; private set; }

        protected override void PlayCloseAnimation(Action complete) => Closed = complete;
    }

    [Fact]
    public void AWindowOpenedAgainWhileItClosesStaysOpen()
    {
        using var play = new Playthrough();
        var window = SceneObject.Create("window").Add<Shutter>();
        int closed = 0;
        window.OnCloseComplete += (_, _) => closed++;
        window.Open();
        window.Close();
        Assert.Equal((false, true), (window.IsOpen, window.Object.IsOn));

        window.Open();
        window.Closed!();
        Assert.Equal((1, true), (closed, window.Object.IsOn));

        window.Close();
        window.Closed!();
        Assert.False(window.Object.IsOn);
    }

    [Fact]
    public void ListenersMayCancel()
    {
        using var play = new Playthrough();
        var window = SceneObject.Create("window").Add<Shutter>();
        window.Object.IsOn = false;
        bool cancels = true;
        window.OnOpen += (_, args) => args.Canceled = cancels;
        window.OnClose += (_, args) => args.Canceled = cancels;
        window.Open();
        Assert.Equal((false, false), (window.IsOpen, window.Object.IsOn));

        cancels = false;
        window.Open();
        cancels = true;
        window.Close();
        Assert.Equal((true, true), (window.IsOpen, window.Object.IsOn));
    }

    [Fact]
    public void TheListComplainsAboutWindowsThatAreGone()
    {
        using var play = new Playthrough();
        var texts = new List<string>();
        Log.Written += entry => texts.Add(entry.Text);
        var (a, b) = (SceneObject.Create("a").Add<Shutter>(), SceneObject.Create("b").Add<Shutter>());
        a.Open();
        b.Open();
        var list = WindowSystem.Ins;
        list.AddToStack(a);
        list.AddToStack(b);
        list.AddToStack(a);
        Assert.Equal([b, a], list.WindowStack);

        list.CheckWindowsValidity();
        Assert.Empty(texts);
        b.Object.IsOn = false;
        list.CheckWindowsValidity();
        Assert.Equal(["window:Kelvo.Zanbo.Tests.WindowTests+Shutteris wrongly closed, please check!."], texts);
        list.CloseAll();
        Assert.False(a.IsOpen || b.IsOpen);
    }
}
