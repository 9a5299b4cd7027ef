namespace Kelvo.Zanbo.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    private Playthrough Start() => new(new GameOptions { Folder = root });

    [Fact]
    public void ValuesOutlastTheGame()
    {
        using (Start())
        {
            var settings = AppSettings.Current;
            settings.SetValue("text", "波比");
            settings.SetValue("none", (string?)null);
            settings.SetValue("gone", 1);
            settings.SetValue("whole", -7);
            settings.SetValue("long", long.MaxValue);
            settings.SetValue("real", 0.5f);
            settings.SetValue("flag", true);
            settings.SetValue("letter", '波');
            settings.SetValue("price", 1.50m);
            settings.DeleteKey("gone");
            Assert.Throws<ArgumentException>(() => settings.SetValue("thing", new object()));
        }
        using (Start())
        {
            var settings = AppSettings.Current;
            Assert.Equal(
                ("波比", null, -7, 0.5f, true),
                (
                    settings.GetString("text"),
                    settings.GetString("none", "x"),
                    settings.GetInt("whole"),
                    settings.GetFloat("real"),
                    settings.GetBool("flag")
                )
            );
            Assert.Equal(('波', 1.50m), (AppSettingsLinqo.Get<char>("letter"), AppSettingsLinqo.Get<decimal>("price")));
            Assert.Equal(
                (long.MaxValue, false, false, 7),
                (
                    AppSettingsLinqo.Get<long>("long"),
                    settings.HasKey("gone"),
                    settings.HasKey("thing"),
                    settings.GetInt("gone", 7)
                )
            );
            Assert.Throws<InvalidCastException>(() => settings.GetFloat("whole"));
        }
    }

    /// <summary>A broken file costs the last change at most, and never the backup.</summary>
    [Theory]
    [InlineData(".appsettings", 1, 1)]
    [InlineData(".appsettings .appsettings.bak", 0, 2)]
    public void ABrokenFileIsReplacedByItsBackup(string broken, int value, int complaints)
    {
        using (Start())
            for (int i = 1; i <= 2; i++)
                AppSettings.Current.SetValue("value", i);
        foreach (string file in broken.Split(' '))
            File.WriteAllBytes($"{root}/{file}", File.ReadAllBytes($"{root}/{file}")[..^40]);

        var play = Start();
        Assert.Equal(value, AppSettings.Current.GetInt("value"));
        Assert.Equal(complaints, play.Game.Exceptions.Count);
        byte[] backup = File.ReadAllBytes($"{root}/.appsettings.bak");
        AppSettings.Current.SetValue("value", 3);
        Assert.Equal(backup, File.ReadAllBytes($"{root}/.appsettings.bak"));

        using (Start())
            Assert.Equal(3, AppSettings.Current.GetInt("value"));
    }

    private sealed class Elsewhere : AppSettingsPersistantProvider
    {
        public override IReadOnlyList<string> FilePaths => ["no/../../way", "elsewhere"];
    }

    [Fact]
    public void TheFirstPathThatWorksIsTaken()
    {
        var play = Start();
        AppSettingsLinqo.ChangePersistantProvider(typeof(string));
        AppSettingsLinqo.ChangePersistantProvider(typeof(Elsewhere));
        AppSettings.Current.SetValue("value", 1);
        Assert.Equal([Path.Combine(root, "elsewhere")], Directory.GetFiles(root));
        Assert.Equal(3, play.Game.Exceptions.Count); // twice read in vain, once written
    }
}
