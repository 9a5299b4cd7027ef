using System.Text;

namespace Kelvo.Zanbo.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    private Playthrough Start(Type store)
    {
        var play = new Playthrough(new GameOptions { Folder = root });
        AppSettingsLinqo.ChangeProvider(store);
        return play;
    }

    [Fact]
    public void SettingsCanBeAJsonText()
    {
        using (Start(typeof(JsonDataStorage)))
        {
            AppSettings.Current.SetValue("a", 3);
            AppSettings.Current.SetValue("b", "5");
            AppSettings.Current.SetValue("c", new Recipe { Steps = [1, 2] });
            Assert.Equal([1, 2], AppSettings.Current.GetObject<Recipe>("c")!.Steps);
            AppSettings.Current.DeleteKey("c");
            var endless = new List<object>();
            endless.Add(endless);
            Assert.Throws<InvalidOperationException>(() => AppSettings.Current.SetValue("d", endless));
        }
        Assert.Equal("""{"a":3,"b":"5"}""", File.ReadAllText($"{root}/.appsettings"));
        using (Start(typeof(JsonDataStorage)))
            Assert.Equal(
                (3, 5, 7),
                (
                    AppSettings.Current.GetInt("a"),
                    AppSettings.Current.GetInt("b"),
                    AppSettings.Current.GetInt("none", 7)
                )
            );
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("""{"a":3,"b":"x""")]
    [InlineData("5")]
    public void ABrokenTextLeavesTheSettingsAsTheyWere(string broken)
    {
        var play = Start(typeof(JsonDataStorage));
        var settings = new JsonDataStorage();
        File.WriteAllText($"{root}/.appsettings", """{"a":1}""");
        Assert.True(settings.Load(AppSettings.PersistProvider));
        File.WriteAllText($"{root}/.appsettings", broken);
        Assert.False(settings.Load(AppSettings.PersistProvider));
        Assert.Equal(1, settings.GetInt("a"));
        Assert.NotEmpty(play.Game.Exceptions);
    }

    [Fact]
    public void SettingsCanLieAmongTheProgress()
    {
        using (Start(typeof(PlayerPrefsDataStorage)))
        {
            var settings = AppSettings.Current;
            settings.SetValue("flag", true);
            settings.SetValue("real", 0.5f);
            settings.SetValue("gone", "x");
            settings.DeleteKey("gone");
            Assert.Throws<NotSupportedException>(() => settings.SetValue("date", DateTime.Now));
            Assert.Throws<NotSupportedException>(() => AppSettingsLinqo.Set("thing", (object)1));
        }
        using (Start(typeof(PlayerPrefsDataStorage)))
        {
            var settings = AppSettings.Current;
            Assert.Equal(
                ("True", true, 0.5f, 7, null),
                (
                    Saved.Text("flag"),
                    settings.GetBool("flag"),
                    settings.GetObject<float>("real"),
                    settings.GetInt("gone", 7),
                    settings.GetString("gone")
                )
            );
        }
    }

    public sealed class Recipe
    {
        public string Name { get; set; } = "";
        public int[] Steps { get; set; } = [];
    }

    [Fact]
    public void RecordsBecomeXmlAndBack()
    {
        using var play = new Playthrough();
        XmlUtility.SerializeXmlToFile($"{root}/new/recipe.xml", new Recipe { Name = "番茄 & 蛋", Steps = [1, 2] });
        Assert.Contains("encoding=\"utf-8\"", File.ReadAllText($"{root}/new/recipe.xml"));
        var read = XmlUtility.DeserializeXmlFromFile<Recipe>($"{root}/new/recipe.xml")!;
        Assert.Equal("番茄 & 蛋 1 2", $"{read.Name} {string.Join(' ', read.Steps)}");
        Assert.Null(XmlUtility.DeserializeXmlFromFile<Recipe>($"{root}/none"));
    }

    /// <summary>Ten such lines would be a text of gigabytes.</summary>
    [Theory]
    [InlineData("""<!DOCTYPE a [<!ENTITY b "bbb">]><Recipe><Name>&b;&b;</Name></Recipe>""")]
    [InlineData("<Dish />")]
    [InlineData("<Recipe>")]
    public void AStrangeTextIsRefused(string text)
    {
        var play = new Playthrough();
        Assert.Null(XmlUtility.DeserializeXml<Recipe>(Encoding.UTF8.GetBytes(text)));
        Assert.Single(play.Game.Exceptions);
    }
}
