using Kelvo.Product.Megahub;
using Kelvo.Zanbo;

namespace Tests.Product;

/// <summary>The maker's offers, in a build that has them.</summary>
public class SelfADTests
{
    private sealed class MockSelfADAppInfo : ISelfADAppInfo
    {
        public bool appInstalled,
            appUpToDate,
            isTooOld;

        public string SelfAppKey { get; set; } = "this.game";
        public string TargetAppKey { get; set; } = "the.hub";
        public string TargetAppNumID { get; set; } = "1";
        public string TargetAppIcon { get; set; } = "";

        public bool IsAppInstalled(string key) => appInstalled;

        public bool IsAppUpToDate(string key, SelfADServerData[]? serverData) => appUpToDate;

        public bool IsAppVersionTooOld(string key) => isTooOld;
    }

    private sealed class MockSelfADDataService : ISelfADDataService
    {
        private readonly Dictionary<string, SelfADConfig> configs = [];
        private SelfADData? data;

        public SelfADServerData[] serverData = [];

        public SelfADConfig? LoadConfig(string appKey) => configs.GetValueOrDefault(appKey);

        public void SaveConfig(string appKey, SelfADConfig config) => configs[appKey] = config;

        public SelfADData LoadData() => data ??= new();

        public void SaveData(SelfADData data) => this.data = data;

        public void LoadServerData(string targetAppKey, Action<SelfADServerData[]>? onComplete) =>
            onComplete?.Invoke(serverData);
    }

    private sealed class MockSelfADWatchDog : ISelfADWatchDog
    {
        public float UpTime { get; set; }
        public DateTime CurrentTime { get; set; } = new(2024, 3, 13);
        public event Action<bool>? AppPause;
        public event Action? AppQuit;

        public void Pause(bool state) => AppPause?.Invoke(state);

        public void Quit() => AppQuit?.Invoke();
    }

    private readonly MockSelfADAppInfo app = new();
    private readonly MockSelfADDataService store = new()
    {
        serverData =
        [
            new()
            {
                type = SelfADServerDataType.MODULE,
                child_code = "a",
                logo = "a",
            },
            new()
            {
                type = SelfADServerDataType.MODULE,
                child_code = "b",
                logo = "b",
            },
            new() { type = SelfADServerDataType.REGULAR, logo = "all" },
            new() { type = SelfADServerDataType.INSTALL, logo = "new" },
        ],
    };
    private readonly MockSelfADWatchDog dog = new() { UpTime = 460 };

    private Playthrough Start(params float[] played)
    {
        var play = new RecordingHost().Play("mega_hub = true", ("channel", "A000"), ("language", "zh"));
        SelfADServiceProvider.AppInfo = app;
        SelfADServiceProvider.DataService = store;
        SelfADServiceProvider.WatchDog = dog;
        store.LoadData().averagePlayTimes = [.. played];
        SelfAD.Init();
        SelfAD.Ins!.CheckResetTimeData();
        return play;
    }

    [Theory]
    [InlineData(460, true)]
    [InlineData(440, false)]
    [InlineData(1801, false)]
    [InlineData(460, false, 400f)]
    [InlineData(460, false, 400f, 200f)]
    public void OnlyWhoUsuallyPlaysAWhileIsAsked(float now, bool isAsked, params float[] played)
    {
        dog.UpTime = now;
        using var play = Start(played is [] ? [400, 500] : played);
        Assert.Equal(isAsked ? "new" : null, SelfAD.Ins!.ShowSelfAD()?.icon);
    }

    [Fact]
    public void TheCollectionsPartsTakeTurns()
    {
        (app.appInstalled, app.appUpToDate) = (true, true);
        store.SaveConfig("the.hub", new() { availableModules = [new() { name = "a" }, new() { name = "b" }] });
        using var play = Start(400, 500);
        Assert.Equal("a b all a", string.Join(' ', Enumerable.Range(0, 4).Select(_ => SelfAD.Ins!.ShowSelfAD()!.icon)));
        app.isTooOld = true; // it wouldn't know its parts
        Assert.Equal("all", SelfAD.Ins!.ShowSelfAD()!.icon);
    }

    [Theory]
    [InlineData("zh", 1)]
    [InlineData("en", 0)] // nothing is offered there
    public void PartsAreListedWhereTheyAreOffered(string language, int count)
    {
        using var play = new RecordingHost().Play("mega_hub = true", ("channel", "A000"), ("language", language));
        SelfADServiceProvider.AppInfo = app;
        SelfADServiceProvider.DataService = store;
        SelfADServiceProvider.WatchDog = dog;
        SelfAD.Init();
        SelfAD.Ins!.AddModule("a");
        SelfAD.Ins.AddModule("b");
        SelfAD.Ins.RemoveModule("b");
        Assert.Equal(count, SelfAD.Ins.GetSelfConfig().availableModules.Count);
    }

    /// <summary>Two in vain, and the next two starts don't ask again.</summary>
    [Fact]
    public void WhoDoesNotInstallItIsLeftInPeace()
    {
        using (Start(400, 500))
            for (int i = 0; i < 2; i++)
            {
                Assert.NotNull(SelfAD.Ins!.ShowSelfAD());
                SelfAD.Ins.AcceptAD();
                dog.Pause(true);
                dog.Pause(false);
                store.LoadData().normalChannelDisabled = i == 1; // as after a start between the two
            }
        for (int start = 1; start <= 3; start++)
            using (Start(400, 500))
                Assert.Equal(start == 3, SelfAD.Ins!.ShowSelfAD() != null);
    }

    [Fact]
    public void VersionsCountAsTheShopsWriteThem()
    {
        using var play = Start();
        uint now = TimeUtil.ToTimeStamp(dog.CurrentTime);
        var offers = new[]
        {
            ("1.9.9", 0u),
            ("2.0", 0u),
            ("9.9.9", 1u),
        } // the last one begins later
        .Select(one => new SelfADServerData
        {
            type = SelfADServerDataType.UPDATE,
            version = one.Item1,
            starttime = now + one.Item2,
            endtime = now + 1,
        });
        Assert.Equal("1.9.9", SelfADUtil.GetLatestVersionUpdateData([.. offers])?.version);
    }
}
