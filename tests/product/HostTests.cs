/*
 * Sends the game the messages of a native program and checks what the game asks of that program in
 * turn. Start registers a host and adds the receiver through which messages come in; the tests
 * call it directly or go through NativeEntry and the plugins. A DesktopHost shows what happens
 * when a service is missing, a RecordingHost gives prepared answers and keeps the requests.
 * Callbacks write into a list called heard, so both the effects and their order are compared.
 */
using Kelvo.Product;
using Kelvo.Product.SpeechEvaluation;

namespace Tests.Product;

/// <summary>The native program and its messages.</summary>
public class HostTests
{
    /// <summary>
    /// The host is registered after the game is built and before the receiver exists. Tests that
    /// use NativePluginEventHandler.Ins rely on that receiver. The caller disposes the game.
    /// </summary>
    private static Playthrough Start(IHost? host = null, string channel = "A023_1", string ios = "false")
    {
        var play = new Playthrough(
            new GameOptions
            {
                Seed = 1,
                Settings = new Dictionary<string, string> { ["channel"] = channel, ["ios"] = ios },
            }
        );
        Host.Registered = host ?? new DesktopHost();
        SceneObject.Create("receiver").Add<NativePluginEventHandler>();
        return play;
    }

    /// <summary>Messages that are known, and of which a child notices nothing.</summary>
    private const string Silent = """
        WELCOME_UI_BUS_CALLBACK
        PARENT_CENTER_USER_CHANGE_CALLBACK
        CLOSE_UPDATETIKOINFODIALOG_CALLBACK
        closeDeveloperView
        nativeNotification
        onOnlineMVPlayerClose
        removeUnused
        productViewControllerDidFinish
        productViewControllerSuccess
        onReceiveMemoryWarrning
        onReceive
        PHOTOGRAPH_CALLBACK
        OPEN_ALBUM_CALLBACK
        UNINSTALL_CALLBACK
        SOUNDEVALUATION_CALLBACK_ONREADY
        SOUNDEVALUATION_CALLBACK_ONBEGIN
        SOUNDEVALUATION_CALLBACK_ONBACKVADTIMEOUT
        SOUNDEVALUATION_CALLBACK_ONFRONTVADTIMEOUT
        SOUNDEVALUATION_CALLBACK_ONRECORDLENGTHOUT
        SOUNDEVALUATION_CALLBACK_REQUESTPERMISSION
        SOUNDEVALUATION_CALLBACK_ONUPDATEVOLUME
        SOUNDEVALUATION_CALLBACK_ONREALTIMEEVAL
        SOUNDEVALUATION_CALLBACK_ONAUDIOERROR
        SOUNDEVALUATION_CALLBACK_ONRESULTFILENAME
        SOUNDEVALUATION_ONPLAYCOMPELETED
        SOUNDEVALUATION_ONRECORDSTOP
        """;

    [Fact]
    public void EachMessageHasItsEffect()
    {
        using var play = Start();
        var receiver = NativePluginEventHandler.Ins!;
        var problems = new List<string>();
        // Errors are gathered from here on and the list isn't emptied, so the check that no
        // message was unknown has to come before the one unknown message is sent.
        Log.Written += entry => problems.AddRange(entry.Kind == LogKind.Error ? [entry.Text] : []);
        var heard = new List<string>();
        SpeechEval.onEnd.AddListener((code, text) => heard.Add($"{code} {text}"));
        SpeechEval.onResult.AddListener(heard.Add);
        // Leaves two callbacks waiting: the reward message later adds "True" and the close message
        // "closed".
        PluginRewardVideo.ShowVideoAD("", isEarned => heard.Add($"{isEarned}"), () => heard.Add("closed"), true, true);
        NativePluginEventHandler.OnMoviceComplete = () => heard.Add("film");
        receiver.OnKelvoUpdate += heard.Add;

        // Split without arguments cuts at white space, so each line of the constant is one
        // message, whatever the line endings.
        foreach (string message in Silent.Split())
            receiver.Receive(message);
        Assert.Empty(heard);

        // An object's code is passed on, here 0. The list in the next message has no code and is
        // heard as 999, with the same text.
        receiver.Receive("SOUNDEVALUATION_CALLBACK_ONEND", """{"code":0}""");
        receiver.Receive("SOUNDEVALUATION_CALLBACK_ONEND", "[1]");
        receiver.Receive("SOUNDEVALUATION_CALLBACK_ONRESULT", "98");
        receiver.Receive("REWARD_CALLBACK_CLOSE_NAME", "1");
        // Sent twice, but "True" is expected once: a repeated message must not reward the child
        // again.
        receiver.Receive("REWARD_INCENTIVE_VIDEO_BACK", "1");
        receiver.Receive("REWARD_INCENTIVE_VIDEO_BACK", "1");
        // "2" adds nothing to the list; the film counts as over with "1".
        receiver.Receive("PLAY_MOVIE_CALLBACK", "2");
        receiver.Receive("PLAY_MOVIE_CALLBACK", "1");
        receiver.Receive("KELVOUPDATE_CALLBACK", "2.0");
        Assert.Equal(
            ["0 应用层返回错误的json信息", "999 应用层返回错误的json信息", "98", "closed", "True", "film", "2.0"],
            heard
        );

        foreach (string message in new[] { "CLOSE_AD_CALLBACK", "VUNGLE_COMPLETE", "CLS_NAD_IMG" })
        {
            // Set back before each message, or the first one's success would hide a failure of the
            // next two.
            NativePluginEventHandler.IsCloseVideoAd = false;
            receiver.Receive(message);
            Assert.True(NativePluginEventHandler.IsCloseVideoAd, message);
        }
        receiver.Receive("closeRecommendView");
        receiver.Receive("CloseAdPlane");
        Assert.True(NativePluginEventHandler.IsCloseRecomendView && NativePluginEventHandler.IsCloseAdPlane);
        Assert.DoesNotContain(problems, text => text.Contains("nobody knows"));

        receiver.Receive("Destroy"); // no operation is called by its name
        Assert.Contains(problems, text => text.Contains("nobody knows"));
    }

    /// <summary>None of these exists on a desktop. The child mustn't sit before a game that stands still for ever.</summary>
    [Fact]
    public void WhatIsNotThereHoldsNothingUp()
    {
        using var play = Start();
        var heard = new List<string>();
        play.Wait(2.1f);
        // The wishes without a callback are judged by time and sound alone; the others must also
        // report back, in the order compared at the end.
        Action[] wishes =
        [
            () => NativeEntry.Ins.PlayVideoList(""),
            () => NativeEntry.Ins.AddKelvoWebView(),
            () => NativeEntry.Ins.ShowAppStore("id123456", () => heard.Add("shop")),
            PluginGameCenter.ShowParentCenter,
            () =>
                PluginRewardVideo.ShowVideoAD("", won => heard.Add($"won {won}"), () => heard.Add("film"), true, true),
            () => Social.DirectShare(Social.Platform.QQ, "", "", "", "", (_, code, _) => heard.Add($"shared {code}")),
        ];
        foreach (var wish in wishes)
        {
            KVAudio.SetMuteAll(true); // whoever asks for a film or a shop may do so
            KVAudio.SetMuteAll(false);
            wish();
            // Callbacks may come a little later than the call; two steps is the time they get.
            play.Step(2);
            Assert.Equal((1, false), (Time.Scale, Sound.IsMuted));
        }
        // The film that can't be shown reports a lost reward first and its end second, so whoever
        // waits for either goes on.
        Assert.Equal(["shop", "won False", "film", "shared 0"], heard);
        Assert.False(PluginRewardVideo.IsEnabled || PluginGameCenter.IsLogin || SpeechEval.IsAvailable);
    }

    /// <summary>
    /// Units are powers of 1024: 1.5吉 is 1.5 × 1024 × 1024 = 1572864, and 吉 counts like GB. A unit
    /// that isn't known gives "0", a text without a number gives an empty one.
    /// </summary>
    [Theory]
    [InlineData("1 MB", "1024")]
    [InlineData("2 GB", "2097152")]
    [InlineData("1.5吉", "1572864")]
    [InlineData("1 TB", "0")]
    [InlineData("full", "")]
    public void SpaceIsToldInKilobytes(string size, string kilobytes)
    {
        using var play = Start(new RecordingHost { Answers = { ["getSDTotalSize"] = size } });
        Assert.Equal(kilobytes, NativeEntry.Ins.GetTotalDiskSpaceInKb());
        Assert.Equal("-1", NativeEntry.Ins.GetFreeDiskSpaceInKb()); // it doesn't say
    }

    /// <summary>A shop, a package and a folder are names, not ways to other places.</summary>
    [Fact]
    public void NoNameLeadsElsewhere()
    {
        // The phone says that every package exists, so a False further down comes from the key
        // itself.
        var phone = new RecordingHost { Answers = { ["existsApk"] = true, ["getSDCardPermission"] = true } };
        using var play = Start(phone, ios: "true");
        NativeEntry.Ins.LaunchMarket("1&b=2");
        NativeEntry.Ins.LaunchApp("evil://x?");
        // The & and = are escaped, so the whole name stays the value of id and adds no parameter
        // of its own.
        Assert.Contains(phone.Asked, asked => asked.Contains("?id=1%26b%3D2&"));
        Assert.Contains("openURL evil%3A%2F%2Fx%3F://", phone.Asked);

        // A second game with the same phone, now without the ios setting, because the package
        // check is tried there. Both games live to the end of the test.
        using var other = Start(phone);
        Assert.True(NativeEntry.Ins.IsApkExists("a.b", out string? path));
        Assert.EndsWith("/apks/a.b.apk", path);
        // Steps upwards, both kinds of slash and the empty key are refused, since the key becomes
        // a file name under apks.
        foreach (string key in new[] { "../a", "a/b", @"a\b", "" })
            Assert.False(NativeEntry.Ins.IsApkExists(key, out _), key);
        NativeEntry.Ins.ShowAppStore("abc", null);
        // No step lies between, so a shop without a proper number must not stop time even for a
        // moment.
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>On a computer that several people use, too.</summary>
    [Fact]
    public void OnlyItsOwnerReadsAboutTheChild()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        // The game is closed at the end of this block, before the folder is searched, so what it
        // writes on closing is searched as well.
        using (var play = new Playthrough(new GameOptions { Folder = folder }))
        {
            Host.Registered = new DesktopHost();
            ParentCenterData.TikoName = "米娅";
            ParentCenterData.Birthday = "20190615";
            play.Step();
            Assert.Equal("米娅", ParentCenterData.TikoName);
            // The name must not come out by way of the shared preferences; no answer and an empty
            // one count alike.
            Assert.Equal(
                "",
                OpenProtocol.InvokeDirectly("base/getSharedPreferences", new { key = "nickname" })?.AsString() ?? ""
            );
        }
        var files = Directory.GetFiles(folder).Where(file => File.ReadAllText(file).Contains("20190615")).ToArray();
        // Exactly one file may hold the birthday: none would mean it wasn't kept, two that a copy
        // lies about.
        string keychain = Assert.Single(files);
        // .NET can't read Unix file modes on Windows, where the call throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(keychain));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A phone's store delivers voices as packs: any one is better than none.</summary>
    [Theory]
    [InlineData("""["a","x/gbundle#lang_en/b"]""", "gbundle#lang_en/audio_master/$voice/am_bundle")]
    [InlineData("""["gbundle#lang_zht"]""", "gbundle#lang_zh/audio_master/$voice/am_bundle_zht")]
    [InlineData("""["gbundle#lang_..","x"]""", null)]
    [InlineData("[]", null)]
    [InlineData("7", null)]
    public void TheFirstLanguagePackIsFound(string files, string? path)
    {
        // The pack's name may stand in the middle of a path, as in x/gbundle#lang_en/b. The zht
        // pack is looked for in the folder lang_zh, with the ending on the bundle instead. Dots
        // are no language, and a reply that isn't a list counts as an empty one.
        using var play = Start(new RecordingHost { Answers = { ["file/assetsPathFiles"] = files } });
        string? found = new GoogleBundleExtensionHelper().GetFirstLangPath("audio_master/$voice/de");
        // The front of the path depends on the device, so the ending is compared; where no pack is
        // expected, the result has to be null.
        Assert.True(path == null ? found == null : found?.EndsWith(path), found);
    }
}
