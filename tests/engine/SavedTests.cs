namespace Engine.Tests;

public sealed class SavedTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pobbi").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private Playthrough Start() => new(new GameOptions { Folder = folder });

    /// <summary>A game that is never ended: its process was killed.</summary>
    [Fact]
    public void AKilledGameHasSavedEveryFrame()
    {
        var killed = Start();
        Saved.Set("coins", 3);
        Saved.Set("volume", 0.1f);
        Saved.Set("name", "波比");
        killed.Step();
        Saved.Set("coins", 4); // it dies within this frame

        using var next = Start();
        Assert.Equal((3, 0.1f, "波比"), (Saved.Whole("coins"), Saved.Real("volume"), Saved.Text("name")));
        Saved.Set("coins", "none"); // a key has one kind at a time
        Saved.Remove("name");
        next.Step();

        using var third = Start();
        Assert.Equal(
            (0, "none", "", false),
            (Saved.Whole("coins"), Saved.Text("coins"), Saved.Text("name"), Saved.Has("name"))
        );
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"whole\":{\"coins\":5")]
    [InlineData("null")]
    [InlineData("{\"whole\":{\"coins\":\"many\"},\"real\":{},\"text\":{}}")]
    public void ADamagedFileCostsOnlyTheLastChange(string damage)
    {
        var game = Start();
        Saved.Set("coins", 3);
        game.Step();
        Saved.Set("coins", 4);
        game.Step();
        File.WriteAllText(Path.Combine(folder, "saved.json"), damage);

        using var next = Start();
        string said = "";
        Log.Written += entry => said += entry.Text;
        Assert.Equal(3, Saved.Whole("coins"));
        Assert.Contains("damaged", said);
        Assert.Equal(damage, File.ReadAllText(Path.Combine(folder, "saved.damaged.json")));
        Saved.Set("coins", 7);
        next.Step();

        using var third = Start();
        Assert.Equal(7, Saved.Whole("coins"));
    }

    /// <summary>The last good state goes on, and is written again.</summary>
    [Theory]
    [InlineData("saved.json", 0, 3)] // a folder
    [InlineData("saved.json", 60_000_000, 3)]
    [InlineData("saved.before.json", 0, 4)]
    public void WhateverLiesInAFilesPlaceIsPushedAside(string file, long size, int coins)
    {
        var game = Start();
        Saved.Set("coins", 3);
        game.Step();
        Saved.Set("coins", 4);
        game.Step();
        string place = Path.Combine(folder, file);
        File.Delete(place);
        if (size == 0)
            Directory.CreateDirectory(place);
        else
            using (var huge = File.Create(place))
                huge.SetLength(size);

        using var next = Start();
        Assert.Equal(coins, Saved.Whole("coins"));
        for (int i = 7; i < 9; i++)
        {
            Saved.Set("coins", i);
            next.Step();
        }
        using var third = Start();
        Assert.Equal(8, Saved.Whole("coins"));
        Assert.True(Path.Exists(place.Replace(".json", ".damaged.json")));
    }

    /// <summary>A stick that is plugged in late, a file that another program holds: what lies there goes on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ProgressThatCantBeReadYetIsNeitherNewNorDamaged(bool isHeld)
    {
        string home = Path.Combine(folder, "stick"),
            file = Path.Combine(home, "saved.json");
        using (var before = new Playthrough(new GameOptions { Folder = home }))
        {
            Saved.Set("coins", 57);
            before.Step();
        }
        string away = Path.Combine(folder, "away");
        FileStream? held = null;
        if (isHeld)
            held = new(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        else
        {
            Directory.Move(home, away);
            File.WriteAllText(home, "no folder");
        }

        using var game = new Playthrough(new GameOptions { Folder = home });
        int told = 0;
        Saved.Replaced += () => told++;
        Saved.Set("coins", 1);
        game.Wait(1.5f);
        Assert.Equal((1, 0), (Saved.Whole("coins"), told));
        held?.Dispose();
        if (!isHeld)
        {
            File.Delete(home);
            Directory.Move(away, home);
        }
        game.Wait(1.1f);
        Assert.Equal((57, 1), (Saved.Whole("coins"), told));

        Saved.Set("coins", 58);
        game.Step();
        using var next = new Playthrough(new GameOptions { Folder = home });
        Assert.Equal(58, Saved.Whole("coins"));
        Assert.Empty(Directory.GetFiles(home, "*damaged*"));
    }

    /// <summary>A full disk, a closed folder: the game goes on, complains once and writes as soon as it can.</summary>
    [Fact]
    public void WhatCantBeWrittenIsWrittenLater()
    {
        string home = Path.Combine(folder, "home");
        File.WriteAllText(home, "no folder"); // even who may do anything can't write below it
        var game = new Playthrough(new GameOptions { Folder = Path.Combine(home, "own") });
        int complaints = 0;
        Log.Written += entry => complaints += entry.Kind == LogKind.Error ? 1 : 0;
        int calls = 0; // for a grown-up
        Saved.Refused += () => calls++;
        for (int i = 1; i <= 9; i++)
        {
            Saved.Set("coins", i);
            game.Wait(1);
        }
        Assert.Equal((1, 1), (complaints, calls));
        File.Delete(home);
        game.Wait(1.1f);

        using var next = new Playthrough(game.Game.Options);
        Assert.Equal(9, Saved.Whole("coins"));
    }

    [Fact]
    public void OneGameAtATimeHasTheFolder()
    {
        using var first = Take("laptop");
        Assert.False(first.IsCalled(1));
        Assert.False(new FolderLock(folder, "", "laptop").Take(patience: 0));
        Assert.True(first.IsCalled(2));
        Assert.False(first.IsCalled(3));

        // the same home on a server: nobody here would see the other one's window
        string elsewhere = Path.Combine(folder, "players", "tablet");
        using (var other = Take("tablet"))
            Assert.Equal(elsewhere, other.Folder);

        _ = Task.Delay(200).ContinueWith(_ => first.Dispose()); // it is just closing
        using var next = Take("tablet");
        using var late = Take("laptop");
        Assert.Equal((elsewhere, folder), (next.Folder, late.Folder));

        FolderLock Take(string computer)
        {
            var taken = new FolderLock(folder, Path.Combine(folder, "players", computer), computer);
            Assert.True(taken.Take());
            return taken;
        }
    }

    /// <summary>Anna finds her coins from any folder of the terminal, also those that she already has in one.</summary>
    [Theory]
    [InlineData(null, "usual")]
    [InlineData("anna", "usual/players/anna")]
    [InlineData("ben", "here/ben")]
    [InlineData("./anna", "here/anna")]
    [InlineData("../anna", "anna")]
    [InlineData("..", "")]
    public void APlayersNameMeansOneFolder(string? wish, string place)
    {
        string here = Path.Combine(folder, "here");
        Directory.CreateDirectory(Path.Combine(here, "ben"));
        Directory.CreateDirectory(Path.Combine(here, "anna"));
        File.WriteAllText(Path.Combine(here, "ben", "saved.json"), "");
        string found = PlayersFolder.Of(wish, Path.Combine(folder, "usual"), here);
        Assert.Equal(Path.GetFullPath(Path.Combine(folder, place)), Path.GetFullPath(found));
    }

    [Fact]
    public void AGameWithoutAFolderKeepsItsFilesToItself()
    {
        using var one = new Playthrough();
        Saved.Set("coins", 3);
        Files.Own.Write("pictures/a.png", [1, 2]);
        one.Step();
        using var other = new Playthrough();
        Assert.Equal(0, Saved.Whole("coins"));
        Assert.Null(Files.Own.Read("pictures/a.png"));
        one.Step();
        Assert.Equal(3, Saved.Whole("coins"));
        Assert.Equal([1, 2], Files.Own.Read("pictures/a.png")!);
    }
}
