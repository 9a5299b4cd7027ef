/*
 * Checks the calls from the game to its native program and how replies, good or broken, are read.
 * A private Phone gives one reply to three methods and null to the rest; other tests use a
 * DesktopHost or no host at all. The host is registered after the Playthrough is built, and what
 * was asked, returned or logged is compared. The later tests follow what depends on such a host:
 * kept texts, the file of errors, the stop during a visit to a shop and answers that arrive as
 * messages.
 */
using Kelvo.Product;

namespace Tests.Product;

public class NativeTests
{
    /// <summary>Answers as told and remembers what it was asked.</summary>
    private sealed class Phone(string? reply) : IHost
    {
        public List<string> Asked { get; } = [];

        public object? Call(string type, string method, object?[] arguments)
        {
            Asked.Add($"{method} {string.Join(' ', arguments)}".Trim());
            // The one reply serves requests by address and two plain methods; null stands for a
            // method that has no answer.
            return method is "openProtocol" or "getSDTotalSize" or "getStringForKey" ? reply : null;
        }
    }

    /// <summary>
    /// Data is JSON within JSON and is read twice, so "\"CN\"" ends as CN. The name Status may be
    /// in small letters and its value a text. Success without Data is still success, with a null
    /// answer.
    /// </summary>
    [Theory]
    [InlineData("""{"Status":1,"Data":"\"CN\""}""", true, "CN")]
    [InlineData("""{"status":"1","data":"true"}""", true, "True")]
    [InlineData("""{"Status":1}""", true, null)]
    [InlineData("""{"Status":0,"Data":"\"CN\""}""", false, null)]
    [InlineData("", false, null)]
    [InlineData("no json", false, null)]
    public void ARequestBringsWhatItsReplySays(string reply, bool succeeds, string? data)
    {
        using var play = new Playthrough();
        var phone = new Phone(reply);
        Host.Registered = phone;
        Assert.Equal(
            succeeds,
            OpenProtocol.Invoke("apk/openMarketOrTip", new { appKey = "a.b", type = 5 }, out var answer)
        );
        Assert.Equal(data, answer?.AsString());
        // The request has gone out in this form even when its reply is useless.
        Assert.Equal("""openProtocol kelvo://apk/openMarketOrTip?{"appKey":"a.b","type":5}""", phone.Asked[0]);
    }

    /// <summary>As if there were none; whoever asked goes on.</summary>
    [Theory]
    [InlineData("{\"Status\":1")]
    [InlineData("{\"Status\":1,\"Data\":\"[1,\"}")]
    [InlineData("{\"Status\":1,\"Data\":\"\\u12")]
    public void AReplyThatBreaksOffIsNone(string reply)
    {
        var play = new Playthrough(); // the log has the reader's complaint
        Host.Registered = new Phone(reply);
        // The replies break off in the outer object, in the data inside it and in an escape
        // sequence. All three must read as an empty text and not throw.
        Assert.Equal("", TikoAndroid.GetKeyChain("nickname"));
        Assert.Null(Kelvo.Zanbo.GlobalModule.FromJson("[1,"));
        // Where a number is wanted, nothing becomes 0, the default of its type.
        Assert.Equal(0, Kelvo.Zanbo.GlobalModule.FromJson<int>("[1,"));
    }

    [Fact]
    public void NothingAboutTheChildIsLogged()
    {
        using var play = new Playthrough();
        // The reply holds the name too, so a log of answers would be caught as well as a log of
        // requests.
        Host.Registered = new Phone("""{"Status":1,"Data":"\"Mia\""}""");
        var lines = new List<string>();
        Log.Written += entry => lines.Add(entry.Text);
        OpenProtocol.Invoke("base/setKeyChain", new { key = "nickname", value = "Mia" });
        OpenProtocol.Invoke("kelvo://base/getKeyChain?{\"key\":\"nickname\"}");
        // Something must have been logged, or the next check would pass without proving anything.
        Assert.NotEmpty(lines);
        Assert.DoesNotContain(lines, line => line.Contains("Mia") || line.Contains("nickname"));
    }

    /// <summary>
    /// 29.12 GB × 1024 is 29818.88, and the fraction is cut off. 1.5 TB is counted as 1.5 × 1000 ×
    /// 1024. A no-break space before the unit is accepted; a missing number or a size in MB gives
    /// -1.
    /// </summary>
    [Theory]
    [InlineData("29.12 GB", 29818)]
    [InlineData("29.12\u00a0GB", 29818)]
    [InlineData("1.5 TB", 1536000)]
    [InlineData("GB", -1)]
    [InlineData("512 MB", -1)] // nor does anybody know the free space
    public void TheSizeOfTheStorageIsReadFromItsText(string text, int megabytes)
    {
        using var play = new Playthrough();
        Host.Registered = new Phone(text);
        Assert.Equal(megabytes, TikoAndroid.GetSDTotalSizeInMB());
    }

    [Fact]
    public void WithoutANativeProgramEveryCallIsAnsweredWithNothing()
    {
        using var play = new Playthrough();
        Assert.False(OpenProtocol.Invoke("base/getCountry"));
        Assert.Null(TikoAndroid.GetDeviceModel());
        Assert.Equal(0, TikoAndroid.GetAppAge());
        TikoAndroid.ShowToast("hello");

        // Starts as null, which the assertion refuses too, so the test passes only if the second
        // callback has really been called.
        bool? isGrownUp = null;
        ParentVerification.Ins.Show(() => isGrownUp = true, () => isGrownUp = false);
        play.Step(2);
        Assert.False(isGrownUp);
    }

    /// <summary>
    /// For an ordinary key whatever isn't "0" becomes "1", even "5" or nothing. welcome_re_state
    /// keeps its number, and there an empty answer means "2".
    /// </summary>
    [Theory]
    [InlineData("banner", "", "1")]
    [InlineData("banner", "0", "0")]
    [InlineData("banner", "5", "1")]
    [InlineData("welcome_re_state", "", "2")]
    [InlineData("welcome_re_state", "0", "0")]
    [InlineData("welcome_re_state", "5", "5")]
    public void ASwitchIsOnUnlessItSaysZero(string key, string answer, string value)
    {
        using var play = new Playthrough();
        Assert.Equal("0", TikoAndroid.GetStringForKey(key)); // without a native program there is nothing to switch
        Host.Registered = new Phone(answer);
        Assert.Equal(value, TikoAndroid.GetStringForKey(key));
    }

    [Fact]
    public void TheDesktopKeepsTextsForThePlayer()
    {
        using var play = new Playthrough();
        Host.Registered = new DesktopHost();
        // Quotes and Chinese characters must come back unchanged; a deleted key reads as an empty
        // text, not as null.
        GlobalLinqo.KeyChainSet("nickname", "米娅 \"Mia\"");
        Assert.Equal("米娅 \"Mia\"", GlobalLinqo.KeyChainGet("nickname"));
        GlobalLinqo.KeyChainDel("nickname");
        Assert.Equal("", GlobalLinqo.KeyChainGet("nickname"));
    }

    /// <summary>Who mends the game finds the newest errors that nobody has caught, and a disk that isn't full of them.</summary>
    [Fact]
    public void ErrorsAreNotedInAFileThatStaysSmall()
    {
        using var play = new Playthrough();
        Host.Registered = new DesktopHost();
        var reporter = SceneObject.Create("reporter").Add<KVCrashReportScript>();
        // Four errors of over 30,000 characters each are more than the file may hold, so the
        // newest must be there while the total stays below 100,000.
        for (int i = 1; i <= 4; i++)
        {
            string milk = $"spilt milk {i} {new string('.', 30_000)}";
            // Thrown from a delayed call, a tenth of a second apart, where the test has no handler
            // around it.
            reporter.After(0.1f * i, () => throw new InvalidOperationException(milk));
        }
        play.Wait(5);
        // Safely catches this one, so it must not reach the file. The wait after it gives a late
        // entry time to show.
        Safely.Do(() => throw new InvalidOperationException("somebody has wiped it up"));
        play.Wait(2);
        string noted = System.Text.Encoding.UTF8.GetString(Files.Own.Read("errors.txt")!);
        Assert.Contains("spilt milk 4", noted);
        Assert.DoesNotContain("wiped", noted);
        Assert.InRange(noted.Length, 90_000, 100_000);
        // These errors were intended, so they are taken from the game's list before it is
        // disposed.
        play.Game.Exceptions.Clear();
    }

    /// <summary>The game stands still while a shop is open, if there is somebody who hears it close.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheGameGoesOnAfterAVisitToAShop(bool hasReceiver)
    {
        using var play = new Playthrough();
        Host.Registered = new DesktopHost();
        if (hasReceiver)
            SceneObject.Create("receiver").Add<NativePluginEventHandler>();
        NativeEntry.Ins.ShowAppStore("id123", null);
        // Read before any step. Without a receiver nobody would hear the shop close, so time must
        // not stop in the first place.
        Assert.Equal(hasReceiver ? 0 : 1, Time.Scale);
        play.Step(2);
        Assert.Equal((1, false), (Time.Scale, Sound.IsMuted));
    }

    [Fact]
    public void OfTwoAnswersTheNewerCountsAndWithoutAQuestionNone()
    {
        using var play = new Playthrough();
        var receiver = SceneObject.Create("receiver").Add<NativePluginEventHandler>();
        var heard = new List<string>();
        // Nobody listens yet: this answer is lost and must not be kept for the listener that comes
        // next.
        receiver.Receive("VERIFY_CALLBACK", "early");
        KVNativeEvent.Ins.VerifyCallback += Hear;
        // Both answers arrive before the next step. They are handed over at the step, when "1" has
        // replaced "0".
        receiver.Receive("VERIFY_CALLBACK", "0");
        receiver.Receive("VERIFY_CALLBACK", "1");
        play.Step();
        Assert.Equal(["1"], heard);

        void Hear(string answer)
        {
            heard.Add(answer);
            // The listener takes itself off while it is being called, as one that waits for a
            // single answer does.
            KVNativeEvent.Ins.VerifyCallback -= Hear;
        }
    }

    /// <summary>The recipe book asks this way: a wrong name here would hide five dishes without a word.</summary>
    [Fact]
    public void TheFacadeReachesItsServices()
    {
        using var play = new Playthrough(
            new GameOptions { Settings = new Dictionary<string, string> { ["language"] = "en" } }
        );
        Assert.Equal("A023_1", LNQO.Global.ChannelString());
        Assert.Equal("en", LNQO.Global.GetLanguage());
        // The type doesn't exist, so the call gives back the default it was handed and doesn't
        // throw.
        Assert.Equal(7, Linqo.ReflectInvoke("game-main", "Kelvo.Product.Nobody", "Answer", defaultVal: 7));
        Assert.False(LNQO.Ads.BannerADIsShown());
    }
}
