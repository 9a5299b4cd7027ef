/*
 * Checks under which settings the "films" button stays on its page, and that a quick second tap
 * asks the phone for the list of films no more than once. Start builds phone, game and page and
 * lets 2.5 seconds pass. The tests then look at the scene or at the phone's record, and must
 * dispose the returned game.
 */
using Kelvo.Product;

namespace Tests.Product;

public class FilmButtonTests
{
    private const string Offered = "enable_mv_button = true\nenable_youtube_button = true";

    private static (Playthrough, RecordingHost) Start(string channel, string network, string app, string state = "1")
    {
        // The phone gives this state whatever key is asked for; "0" takes the button away.
        var phone = new RecordingHost { Answers = { ["getStringForKey"] = state } };
        var play = phone.Play(app, ("channel", channel), ("network", network));
        SceneObject.Create("camera").Add<Camera>();
        var canvas = SceneObject.Create("page");
        canvas.Add<Canvas>();
        var button = canvas.Add(new SceneObject("films"));
        button.Add(new Picture { Size = new(200), TakesFinger = true });
        button.Add(new MVButton());
        play.Wait(2.5f); // right after the start nobody means it
        return (play, phone);
    }

    /// <summary>
    /// The first row has all it needs, and each other row changes one value of it, so a failure
    /// names its condition.
    /// </summary>
    [Theory]
    [InlineData("A002", "2", Offered, "1", true)]
    [InlineData("A002", "0", Offered, "1", false)]
    [InlineData("A002", "2", Offered, "0", false)]
    [InlineData("A002", "2", "", "1", false)]
    [InlineData("A023_1", "2", Offered, "1", false)]
    [InlineData("A000", "2", Offered, "1", false)]
    public void OnlySomeEditionsHaveFilms(string channel, string network, string app, string state, bool hasThem)
    {
        var (play, _) = Start(channel, network, app, state);
        using (play)
            Assert.Equal(hasThem, Scenes.Active.Named("films") != null);
    }

    /// <summary>A finger that slides off, or a second tap at once, opens nothing.</summary>
    [Fact]
    public void ATapOpensTheFilmsOnce()
    {
        var (play, phone) = Start("A002", "2", Offered);
        using var _ = play;
        play.Swipe("films", new Vector2(20, 20));
        play.Wait(1);
        // A second has passed, so a request sent late would have been counted too.
        Assert.Equal(0, Count());
        play.Tap("films");
        play.Tap("films");
        play.Wait(1);
        Assert.Equal(1, Count());

        int Count() => phone.Asked.Count(one => one.StartsWith("playVideoList"));
    }
}
