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
        Assert.Equal((0, "none", "", false), (Saved.Whole("coins"), Saved.Text("coins"), Saved.Text("name"), Saved.Has("name")));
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
