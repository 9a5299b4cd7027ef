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
            return method == "openProtocol" ? reply : method == "getSDTotalSize" ? reply : null;
        }
    }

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
        Assert.Equal(succeeds, OpenProtocol.Invoke("apk/openMarketOrTip", new { appKey = "a.b", type = 5 }, out var answer));
        Assert.Equal(data, answer?.AsString());
        Assert.Equal("""openProtocol kelvo://apk/openMarketOrTip?{"appKey":"a.b","type":5}""", phone.Asked[0]);
    }

    [Fact]
    public void NothingAboutTheChildIsLogged()
    {
        using var play = new Playthrough();
        Host.Registered = new Phone("""{"Status":1,"Data":"\"Mia\""}""");
        var lines = new List<string>();
        Log.Written += entry => lines.Add(entry.Text);
        OpenProtocol.Invoke("base/setKeyChain", new { key = "nickname", value = "Mia" });
        OpenProtocol.Invoke("kelvo://base/getKeyChain?{\"key\":\"nickname\"}");
        Assert.NotEmpty(lines);
        Assert.DoesNotContain(lines, line => line.Contains("Mia") || line.Contains("nickname"));
    }

    [Theory]
    [InlineData("29.12 GB", 29818)]
    [InlineData("1.5 TB", 1536000)]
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
    }

    /// <summary>The recipe book asks this way: a wrong name here would hide five dishes without a word.</summary>
    [Fact]
    public void TheFacadeReachesItsServices()
    {
        using var play = new Playthrough(new GameOptions { Settings = new Dictionary<string, string> { ["language"] = "en" } });
        Assert.Equal("A023_1", LNQO.Global.ChannelString());
        Assert.Equal("en", LNQO.Global.GetLanguage());
        Assert.Equal(7, Linqo.ReflectInvoke("game-main", "Kelvo.Product.Nobody", "Answer", defaultVal: 7));
        Assert.False(LNQO.Ads.BannerADIsShown());
    }
}
