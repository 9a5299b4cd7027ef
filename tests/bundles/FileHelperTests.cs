using Kelvo.Zanbo.AssetBundleManager;

namespace Tests.Bundles;

public sealed class FileHelperTests : IDisposable
{
    private readonly Playthrough play = new();
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        play.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("assets", @"C:\game\assets\ui\a.png", "ui/a.png")]
    [InlineData("assets", @"C:\game\ui", "C:/game/ui")]
    [InlineData("assets", "/assets/x/assets", "")]
    public void PathsBeginBehindTheirRoot(string root, string path, string rest) =>
        Assert.Equal(rest, FileHelper.AbsoluteToRelativePath(root, path));

    [Fact]
    public void NothingIsReplacedUnasked()
    {
        string a = Write("a", "new"),
            b = Write("b", "old");
        Assert.False(FileHelper.RenameFile(a, b, overwrite: false));
        Assert.Equal("old", File.ReadAllText(b));
        Assert.True(FileHelper.RenameFile(a, b, overwrite: true));
        Assert.Equal(("new", false), (File.ReadAllText(b), File.Exists(a)));
        Assert.False(FileHelper.RenameFile(a, b, overwrite: true));
    }

    [Fact]
    public void ATreeIsCopiedWithoutWhatNobodyWants()
    {
        Write("from/a.txt", "new");
        Write("from/a.meta", "");
        Write("from/deep/b.txt", "new");
        Write("from/only/c.meta", "");
        Write("from/x.svn/d.txt", "");
        Write("to/a.txt", "old");
        var told = new List<string>();
        FileHelper.CopyDirectoryAllChildren(
            Path.Combine(folder, "from"),
            Path.Combine(folder, "to"),
            [".meta"],
            [".svn"],
            is_cover: false,
            told.Add
        );
        string copy = Path.Combine(folder, "to", "deep", "b.txt");
        Assert.Equal([copy], told);
        Assert.Equal(
            [Path.Combine(folder, "to", "a.txt"), copy],
            Directory.GetFiles(Path.Combine(folder, "to"), "*", SearchOption.AllDirectories).Order()
        );
        Assert.Equal("old", File.ReadAllText(Path.Combine(folder, "to/a.txt")));
        Assert.False(Directory.Exists(Path.Combine(folder, "to/only")));
    }

    private string Write(string name, string text)
    {
        string path = Path.Combine(folder, name);
        FileHelper.WriteTextToFile(path, text);
        return path;
    }
}
