using System.IO.Compression;
using System.Text;

namespace Engine.Tests;

public class AssetsTests
{
    [Fact]
    public void AssetsAreFoundByPathWithoutEnding()
    {
        Assert.Contains("\"customer\"", Assets.Text("art/acting"));
        Assert.Same(Assets.Text("art/acting"), Assets.Text("art/acting.json")); // read once
        var icon = Assets.Image("icons/ui/home");
        Assert.Equal(("home", 256), (icon.Name, icon.Width));
        Assert.Null(Assets.Text("art/nothing"));
        Assert.Null(Assets.Clip("art/acting"));
    }

    /// <summary>It isn't a white square either.</summary>
    [Fact]
    public void AMissingPictureIsNamedInTheLog()
    {
        using var play = new Playthrough();
        List<string> said = [];
        Log.Written += entry => said.Add(entry.Text);
        Assert.Equal(new byte[4], Assets.Image("icons/dishes/nothing").Pixels);
        Assert.Contains("icons/dishes/nothing", Assert.Single(said));
        Assert.Null(Assets.FindImage("icons/dishes/nothing"));
        Assert.Single(said);
    }

    /// <summary>A virus scanner had the file, or a cloud was offline.</summary>
    [Fact]
    public void WhatCouldNotBeReadIsReadAgain()
    {
        int tries = 0;
        var models = new ReadOnce<string>(name => ++tries == 1 ? throw new IOException("held") : $"{name} {tries}");
        Assert.Throws<IOException>(() => models["pot"]);
        Assert.Equal("pot 2", models["pot"]);
        Assert.Same(models["pot"], models["pot"]);
    }

    private sealed class Prices
    {
        public int Tomato = 2;
    }

    [Fact]
    public void EachGameHasTablesOfItsOwn()
    {
        Assets.Add("prices", () => new Prices());
        using var one = new Playthrough();
        Assets.Data<Prices>("prices")!.Tomato = 9;
        Assert.Equal(9, Assets.Data<Prices>("prices")!.Tomato);
        using var other = new Playthrough();
        Assert.Equal(2, Assets.Data<Prices>("prices")!.Tomato);
        Assert.Null(Assets.Data<Prices>("wages"));
    }

    /// <summary>The player's folder may be a whole disk or stick, such as "E:\".</summary>
    [Fact]
    public void ADiskIsAFolderToo()
    {
        string disk = Path.GetPathRoot(Path.GetTempPath())!;
        Assert.Equal(Path.Combine(disk, "saved.json"), new Folder(disk, isReadOnly: true).PathOf("saved.json"));
    }

    [Theory]
    [InlineData("../secret.txt")]
    [InlineData("a/../../secret.txt")]
    [InlineData("/etc/passwd")]
    [InlineData("../own-of-another/x")] // begins like the folder
    public void NoPathLeavesItsFolder(string path)
    {
        var folder = new Folder(Path.Combine(Path.GetTempPath(), "own"), isReadOnly: false);
        Assert.Throws<ArgumentException>(() => folder.Read(path));
        Assert.Throws<ArgumentException>(() => folder.Write(path, [1]));
        Assert.Throws<ArgumentException>(() => new Folder("", isReadOnly: false).Write(path, [1]));
    }

    [Theory]
    [InlineData("")]
    [InlineData("OggS")]
    [InlineData("\u0001vorbis and no more")]
    [InlineData("\u0001vorbis    \u0001\u0044\u00ac\0\0 OggS  \xff\xff\xff\xff\xff\xff\xff\xff")] // it ends before it begins
    public void ABrokenSoundIsMissing(string content)
    {
        string folder = Directory.CreateTempSubdirectory("pobbi").FullName;
        File.WriteAllText(Path.Combine(folder, "Bell.ogg"), content, Encoding.Latin1);
        using var play = new Playthrough();
        string said = "";
        Log.Written += entry => said += entry.Text;
        Assert.Null(Bundle.Open(folder)!.Clip("bell"));
        Assert.Contains("Bell.ogg can't be read", said);
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABundleIsAFolderOrAZip(bool isZip)
    {
        string folder = Directory.CreateTempSubdirectory("pobbi").FullName,
            zip = folder + ".zip";
        Directory.CreateDirectory(Path.Combine(folder, "Menu"));
        File.WriteAllText(Path.Combine(folder, "Menu", "ChaoDan.txt"), "egg");
        ZipFile.CreateFromDirectory(folder, zip, CompressionLevel.NoCompression, includeBaseDirectory: false);

        var bundle = Bundle.Open(isZip ? zip : folder)!;
        Assert.Equal(["menu/chaodan.txt"], bundle.Names);
        Assert.Equal("egg", bundle.Text("menu/chaodan"));
        Assert.Null(bundle.Text("menu/soup"));
        bundle.Close(withTaken: false);
        Assert.Null(bundle.Text("menu/chaodan"));
        Directory.Delete(folder, recursive: true);
        File.Delete(zip);

        using var game = new Playthrough();
        Assert.Null(Bundle.Open(zip)); // gone: said in the log only
    }
}
