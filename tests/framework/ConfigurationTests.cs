using System.Text;

namespace Kelvo.Zanbo.Tests;

public class ConfigurationTests
{
    private static readonly string Good =
        "\uFEFF; ours\r\nglobal = 1\r\n\r\n[ app ]\r\nflag = TRUE\r\nempty=\r\nnumber = -5\r\nreal = 0.5\r\naddress = a=b\r\nglobal = 2";

    [Fact]
    public void ValuesComeByKind()
    {
        using var play = new Playthrough();
        Host.Registered = new TestHost(new() { ["zanbo.cfg"] = Encoding.UTF8.GetBytes(Good) });
        var app = ZanboCfg.App;
        Assert.Equal(
            (true, -5, 0.5f, "a=b", "2"),
            (app.GetBool("flag"), app.GetInt("number"), app.GetFloat("real"), app["address"], app["global"])
        );
        Assert.Equal((true, "", false, null), (app.Has("empty"), app.GetString("empty"), app.Has("Flag"), app["Flag"]));
        Assert.Equal((false, 0, 0), (app.GetBool("none"), app.GetInt("none"), app.GetFloat("none")));
        Assert.Contains("number", Assert.Throws<FormatException>(() => app.GetBool("number")).Message);
        Assert.Throws<ArgumentException>(ZanboCfgLinqo.RawContent); // "global" stands in two sections

        TestHost.Configure("manual_initialize = 1");
        ZanboCfg.Reload();
        Assert.Equal("-5", app["number"]);
        Assert.Throws<FormatException>(() => ZanboCfg.App.ManualInitialize());
        Assert.Equal("1", ZanboCfgLinqo.RawContent()["manual_initialize"]);
    }

    /// <summary>A typing error there would leave the child before the first scene.</summary>
    [Fact]
    public void OurOwnFileIsRight()
    {
        using var play = new Playthrough();
        Assert.Equal("kitchen", ZanboConfExtKelvoEntry.CodeName());
        foreach (var type in typeof(ZanboCfg).Assembly.GetTypes().Where(type => type.IsAbstract && type.IsSealed))
        foreach (
            var key in type.GetMethods()
                .Where(method =>
                    method.GetParameters() is [var section] && section.ParameterType == typeof(ZanboCfg.AppClass)
                )
        )
            key.Invoke(null, [ZanboCfg.App]);
    }

    [Theory]
    [InlineData("resource_access_key = pssst")]
    [InlineData("resource_access_key = mykey=pssst==")]
    [InlineData("Resource_Secret_Key=pssst")]
    [InlineData("resource_secret_key: pssst")] // a typing error
    [InlineData("resource_secret_key pssst")]
    public void NoLogHasTheKeysToAServer(string line)
    {
        var play = new Playthrough(new GameOptions { IsForDevelopers = true });
        var log = new System.Text.StringBuilder();
        Log.Written += entry => log.AppendLine(entry.Text + entry.Trace);
        TestHost.Configure($"flag = true\n{line}\nlast = 1");
        ZanboCfg.Reload();
        Kelvo.Product.LNQO.Cfg.RawContent();
        Kelvo.Product.LNQO.Cfg.App.GetString("resource_access_key");
        Assert.Contains("last = 1", $"{log}");
        Assert.DoesNotContain("pssst", $"{log}");
    }

    /// <summary>A missing or broken file leaves a game that runs, and one clear entry.</summary>
    [Theory]
    [InlineData("", LogKind.Error)]
    [InlineData("[app]\nkey = 1\nkey = 2", LogKind.Exception)]
    [InlineData("[app]\nkey = 1\n[app]", LogKind.Exception)]
    [InlineData("[app]\nkey = 1\nnonsense", LogKind.Exception)]
    public void ABrokenFileIsNoFile(string text, LogKind kind)
    {
        var play = new Playthrough();
        var complaints = new List<LogKind>();
        Log.Written += entry => complaints.AddRange(entry.Kind == LogKind.Information ? [] : [entry.Kind]);
        Host.Registered = new TestHost(new() { ["zanbo.cfg"] = Encoding.UTF8.GetBytes(text) });
        Assert.False(ZanboCfg.App.Has("key"));
        Assert.Equal([kind], complaints);
        Assert.Empty(ZanboCfgLinqo.RawContent());
    }

    [Theory]
    [InlineData("a023_1", "zh", TikoChannel.A023_1, true, false)]
    [InlineData("A016", "en", TikoChannel.A016, false, true)]
    [InlineData("A016", "zh", TikoChannel.A016, false, false)]
    [InlineData(null, "de", TikoChannel.A023_1, true, false)]
    [InlineData("7", "en", TikoChannel.A023_1, true, false)] // unknown
    public void TheChannelMakesTheEdition(
        string? name,
        string language,
        TikoChannel channel,
        bool international,
        bool chineseInternational
    )
    {
        var settings = new Dictionary<string, string> { ["language"] = language };
        if (name != null)
            settings["channel"] = name;
        using var play = new Playthrough(new GameOptions { Settings = settings });
        Assert.Equal(
            (channel, international, chineseInternational),
            (
                BasicEntryInternalExt.Channel(),
                BasicEntryInternalExt.IsChannelInternational(),
                BasicEntryInternalExt.IsChineseInternational()
            )
        );
    }

    /// <summary>A phone's channel may say that there is only Chinese, and on an iOS device the language says it all.</summary>
    [Theory]
    [InlineData("phone", "A000", "en", false, true)]
    [InlineData("phone", "A016", "en", false, false)]
    [InlineData("phone", "A005", "zh", true, false)]
    [InlineData("ios", "A005", "zh", false, false)]
    [InlineData("ios", "A000", "en", true, false)]
    [InlineData("desktop", "A000", "en", false, false)]
    public void TheDeviceHasASayInTheEdition(
        string device,
        string channel,
        string language,
        bool international,
        bool chineseOnly
    )
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Settings = new Dictionary<string, string>
                {
                    ["channel"] = channel,
                    ["language"] = language,
                    ["ios"] = $"{device == "ios"}",
                },
            }
        );
        Host.Registered =
            device == "desktop"
                ? new Kelvo.Product.DesktopHost()
                : new global::Tests.Product.RecordingHost { Answers = { ["SDK_INT"] = 30 } };
        Assert.Equal(
            (international, chineseOnly),
            (BasicEntryInternalExt.IsChannelInternational(), BasicEntryInternalExt.IsSimplifiedChineseOnly())
        );
    }

    [Theory]
    [InlineData("de", "DE", "ge", false)]
    [InlineData("et", "EE", "en", true)]
    [InlineData("zh", "TW", "zht", true)]
    [InlineData("zh", "CN", "zh", true)]
    [InlineData("xx", "XX", "un", false)]
    public void TheLanguageHasAShortCode(string language, string region, string code, bool isSupported)
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Settings = new Dictionary<string, string> { ["language"] = language, ["region"] = region },
            }
        );
        TestHost.Configure("supported_languages = zh, en ,, zht");
        Assert.Equal(code, Localizer.Current.GetLanguageString());
        Assert.Equal(isSupported, Localizer.Current.IsLanguageSupported(code));
        Assert.Same(Localizer.Current, Localizer.Current);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("(name)", false)]
    [InlineData("(name", true)]
    [InlineData("kitchen", true)]
    public void APlaceholderIsNoCodeName(string name, bool isValid)
    {
        using var play = new Playthrough();
        TestHost.Configure($"code_name = {name}");
        Assert.Equal(isValid, ZanboConfExtKelvoEntry.IsCodeNameValid());
    }
}
