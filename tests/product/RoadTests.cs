using Kelvo.Product;
using Kitchen;

namespace Tests.Product;

public class RoadTests
{
    private static Playthrough Launch()
    {
        var play = new Playthrough();
        Host.Registered = new DesktopHost();
        Scenes.Load("");
        play.Step();
        return play;
    }

    /// <summary>As a child does it, with the lessons already learnt: in, back, in again and out.</summary>
    [Fact]
    public void FromLaunchToTheRestaurantAndBack()
    {
        using var play = Launch();
        foreach (string lesson in new[] { "FirstVeg", "Recipe", "Finsh" }) Saved.Set(lesson, 1);

        play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 3);
        for (int visit = 0; visit < 2; visit++)
        {
            play.Until(() => Scenes.Active.Named("play") != null, atMost: 9);
            play.Wait(1.1f);
            play.Tap("play");
            play.Until(() => Scenes.Active.Name == "餐厅", atMost: 8);
            play.Wait(1.2f); // the round window opens
            if (visit == 0) play.Press(Key.Escape);
            else play.Tap("home");
            play.Until(() => Scenes.Active.Name == "欢迎界面", atMost: 4);
        }

        play.Wait(1.2f);
        play.Press(Key.Escape);
        play.Wait(2.5f);
        play.Press(Key.Escape);
        Assert.False(Game.IsLeaving); // too late: the tip comes again
        play.Wait(1);
        play.Press(Key.Escape);
        Assert.True(Game.IsLeaving);
    }
}
