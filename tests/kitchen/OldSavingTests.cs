/*
 * Writes values through the older stores and reads them back: dishes on a shelf, typed values in a
 * file, a small XML file, and a trial that wipes progress for developers only. Results are read
 * through the same class, under the keys left in Saved, or from the file itself. GPlateDataSave
 * and StreamPrefs are used through static members, so the tests empty them before reading, to see
 * what storage holds and not what memory kept.
 */
using Kitchen.Foundation.Saving;

namespace Tests.Cooking;

/// <summary>Older ways to keep progress: whoever finds such files still gets them right.</summary>
public class OldSavingTests
{
    [Fact]
    public void TheCounterComesBackAsItWasLeft()
    {
        using var play = new Playthrough();
        // The menu must be there, and a step played, before KeyConfigureManager.Instance is asked
        // for names.
        SceneObject
            .Create("menu")
            .Add(
                new KeyConfigureManager
                {
                    _foodConfigure = Menu.Today.Food,
                    _plateConfigure = new() { _list = [] },
                }
            );
        var shelf = SceneObject.Create("shelf").Add<GPlateDataSave>();
        play.Step();
        string sweet = KeyConfigureManager.Instance.GetTypeName(0)[0],
            chinese = KeyConfigureManager.Instance.GetTypeName(1)[1];
        GPlateDataSave._cookiesList.AddRange([Dish(sweet, 4), Dish(sweet, 5)]);
        GPlateDataSave._chinaList.Add(Dish(chinese, 1, 2, 3));

        // Switching off writes the lists and empties them. A kind's name holds the number of its
        // dishes. The key of a sweet is its name, its place and the kind, so the second is at
        // 1tianpin with 5. A Chinese dish adds the place of the value: 0zhongguocai2 is the third
        // value of the first dish, 3.
        shelf.Object.IsOn = false;
        Assert.Empty(GPlateDataSave._chinaList);
        Assert.Equal((2, 1, 0), (Saved.Whole("tianpin"), Saved.Whole("zhongguocai"), Saved.Whole("waiguocai")));
        Assert.Equal((5, 3), (Saved.Whole(sweet + "1tianpin"), Saved.Whole(chinese + "0zhongguocai2")));

        for (int i = 0; i < 2; i++) // switched on again, it is the same each time
        {
            // If switching off didn't empty the lists, loading would add 4 and 5 a second time.
            shelf.Object.IsOn = true;
            Assert.Equal([4, 5], GPlateDataSave._cookiesList.Select(one => one.Value.Single()));
            var only = Assert.Single(GPlateDataSave._chinaList);
            Assert.Equal((chinese, "1, 2, 3"), (only.Key, string.Join(", ", only.Value)));
            shelf.Object.IsOn = false;
        }

        shelf.Object.IsOn = true;
        // The dish with 5 moves up to place 0, and the key of place 1 must go with the next
        // saving.
        GPlateDataSave._cookiesList.RemoveAt(0);
        shelf.Object.IsOn = false;
        Assert.Equal((1, 5), (Saved.Whole("tianpin"), Saved.Whole(sweet + "0tianpin")));
        Assert.False(Saved.Has(sweet + "1tianpin"));
    }

    private static Data Dish(string name, params int[] values) => new() { Key = name, Value = [.. values] };

    [Fact]
    public void SimpleValuesSurviveInTheirFile()
    {
        using var play = new Playthrough();
        string folder = Directory.CreateTempSubdirectory().FullName,
            file = Path.Combine(folder, "prefs");
        var date = new DateTime(2026, 12, 24, 18, 30, 0);
        // The folder is new, so the file is missing; loading it still returns true.
        Assert.True(StreamPrefs.Load(file));
        StreamPrefs.SetInt32("whole", 7);
        StreamPrefs.SetDecimal("money", 1.25m);
        StreamPrefs.SetBytes("bytes", [1, 2, 3]);
        StreamPrefs.SetEnum("dish", DishesType.chaodan);
        StreamPrefs.SetDateTime("date", date);
        StreamPrefs.SetString("text", "no date");
        Assert.Throws<ArgumentException>(() => StreamPrefs.SetObject("things", new List<int>()));
        StreamPrefs.Save();

        // Empties the memory and not the file, as the reload shows.
        StreamPrefs.DeleteAll();
        Assert.False(StreamPrefs.Load(file)); // it is loaded already
        Assert.Equal(0, StreamPrefs.GetKeyCount());
        Assert.True(StreamPrefs.Load(file, reload: true));
        Assert.Equal((7, 1.25m), (StreamPrefs.GetInt32("whole", 0), StreamPrefs.GetDecimal("money", 0)));
        Assert.Equal([1, 2, 3], StreamPrefs.GetBytes("bytes", null)!);
        Assert.Equal(DishesType.chaodan, StreamPrefs.GetEnum("dish", DishesType.none));
        // Getters differ when a key holds another kind of value: GetEnum returns the default,
        // GetDateTime gives MinValue for a text that is no date, and GetInt64 throws.
        Assert.Equal(DishesType.none, StreamPrefs.GetEnum("whole", DishesType.none));
        Assert.Equal(date, StreamPrefs.GetDateTime("date", default));
        Assert.Equal(
            (DateTime.MinValue, date),
            (StreamPrefs.GetDateTime("text", date), StreamPrefs.GetDateTime("none", date))
        );
        Assert.Throws<InvalidCastException>(() => StreamPrefs.GetInt64("whole", 0));
        // The value moves with its key: 7 stays, and the 0 handed over doesn't replace it.
        StreamPrefs.ReplaceKey("whole", "number", 0);
        Assert.Equal((false, 7), (StreamPrefs.HasKey("whole"), StreamPrefs.GetInt32("number", 0)));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void SmallFilesStayInThePlayersFolder()
    {
        using var play = new Playthrough();
        // Only the first value of a dish is written, so the 4 is missing below. The slash in front
        // is no root: the file is T.xml in the player's folder.
        XmlOperator.createXml("/T.xml", [Dish("chaodan", 3, 4), Dish("<quqi>", 5)]);
        var subs = System.Xml.Linq.XDocument.Load(new MemoryStream(Files.Own.Read("T.xml")!)).Root!.Elements("Sub");
        Assert.Equal(["chaodan 3", "<quqi> 5"], subs.Select(one => $"{one.Attribute("Key")!.Value} {one.Value}"));
        Assert.Throws<ArgumentException>(() => XmlOperator.createXml("/../../T.xml", [Dish("chaodan", 3)]));
        XmlOperator.Delete();
        Assert.False(Files.Own.Exists("T.xml"));
    }

    /// <summary>No key and no button of a trial touches a child's progress, and nor does its end.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyADeveloperBeginsAnew(bool isDeveloper)
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = isDeveloper });
        SceneObject.Create("shared").Add<GlobalIns>();
        Saved.Set("coins in a jar", 7);
        var trial = SceneObject.Create("trial").Add(new DebugTest { TIME = 1 });
        play.Press(Key.V);
        Assert.Equal(isDeveloper ? 0 : 1, play.Game.Time.Scale);
        play.Press(Key.L);
        trial.SetDebug();
        // For a developer the key and SetDebug together have wiped the jar, which now reads 0, and
        // filled matchList with 5 entries.
        Assert.Equal(isDeveloper ? 0 : 7, Saved.Whole("coins in a jar"));
        Assert.Equal(isDeveloper ? 5 : 0, GlobalIns.matchList.Count());

        Saved.Set("coins in a jar", 7);
        // Destroy needs the next step to take effect, so the trial's end has run before the value
        // is read.
        trial.Object.Destroy();
        play.Step();
        Assert.Equal(7, Saved.Whole("coins in a jar"));
    }
}
