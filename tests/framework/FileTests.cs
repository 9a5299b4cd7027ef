namespace Kelvo.Zanbo.Tests;

public sealed class FileTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    private void Fill(params string[] files)
    {
        foreach (string file in files)
            KVFileUtil.WriteAllText($"{root}/{file}", file);
    }

    private string Files(string folder) =>
        string.Join(
            ' ',
            Directory
                .GetFiles($"{root}/{folder}", "*", SearchOption.AllDirectories)
                .Select(file =>
                    $"{Path.GetRelativePath($"{root}/{folder}", file).Replace('\\', '/')}={File.ReadAllText(file)}"
                )
                .Order(StringComparer.Ordinal)
        );

    [Theory]
    [InlineData(@"a\b", new string[0], @"a\b")]
    [InlineData(@"a\b", new[] { "c" }, "a/b/c")]
    [InlineData("/data/x", new[] { "/abs" }, "/abs")]
    [InlineData("a/", new[] { "b" }, "a/b")]
    [InlineData("d", new[] { "", "f" }, "d/f")]
    [InlineData("", new[] { "f" }, "f")]
    public void PathsAreJoined(string path, string[] parts, string whole) =>
        Assert.Equal(whole, PathUtil.Build(path, parts));

    [Fact]
    public void ACopyLeavesOutWhatItShould()
    {
        Fill("a/x.png", "a/x.png.meta", "a/sub.meta/y.png", "a/empty/z.meta", "a/.svn/s", "a/deep/w.txt");
        KVFileUtil.Copy($"{root}/a", $"{root}/b", overwrite: true);
        Assert.Equal("deep/w.txt=a/deep/w.txt x.png=a/x.png", Files("b"));
        Assert.Equal(["deep"], KVFileUtil.GetDirectoriesName($"{root}/b")!);

        KVFileUtil.CopyDirectory($"{root}/a", $"{root}/c", [".txt"]);
        Assert.Equal("deep/w.txt=a/deep/w.txt", Files("c"));

        KVFileUtil.CopyDirectory($"{root}/a", $"{root}/d", [".meta"], folder => !folder.EndsWith("deep"));
        Assert.Equal("sub.meta/y.png=a/sub.meta/y.png x.png=a/x.png", Files("d"));
    }

    [Theory]
    [InlineData(true, "1=a/1 2=a/2 3=b/3", "")]
    [InlineData(false, "1=b/1 2=a/2 3=b/3", "1=a/1")]
    public void MovingFileByFileMayLeaveOldOnes(bool overwrite, string there, string left)
    {
        Fill("a/1", "a/2", "b/1", "b/3");
        KVFileUtil.RecursiveMove($"{root}/a", $"{root}/b", overwrite);
        Assert.Equal((there, left), (Files("b"), Files("a")));
    }

    /// <summary>It would never end, and a move would lose what it had moved.</summary>
    [Theory]
    [InlineData("a/deep/new")]
    [InlineData("a/deep")]
    [InlineData("a/../a/new")]
    [InlineData("a/")]
    public void AFolderStaysOutOfItself(string into)
    {
        Fill("a/1", "a/deep/2", "ab/3");
        using var play = new Playthrough();
        foreach (
            var go in new Action<string, string>[]
            {
                (from, to) => KVFileUtil.Copy(from, to, overwrite: true),
                (from, to) => KVFileUtil.CopyDirectory(from, to),
                (from, to) => KVFileUtil.RecursiveCopy(from, to, overwrite: true),
                (from, to) => KVFileUtil.RecursiveMove(from, to, overwrite: true),
                KVFileUtil.Move,
            }
        )
            go($"{root}/a", $"{root}/{into}");
        Assert.Equal("a/1=a/1 a/deep/2=a/deep/2 ab/3=ab/3", Files("."));
        Assert.Equal(["deep"], KVFileUtil.GetDirectoriesName($"{root}/a")!);

        KVFileUtil.Copy($"{root}/a", $"{root}/ab", overwrite: true); // only its name begins alike
        Assert.Equal("1=a/1 3=ab/3 deep/2=a/deep/2", Files("ab"));
    }

    /// <summary>Also what is called as a helper file might be.</summary>
    [Fact]
    public void NobodyElsesFilesAreTouched()
    {
        Fill("a/1", "b/2", "b.old/3", "c.new");
        KVFileUtil.Move($"{root}/a", $"{root}/b");
        KVFileUtil.WriteAllText($"{root}/c", null);
        Assert.Equal("b.old/3=b.old/3 b/1=a/1 c.new=c.new c=", Files("."));
        KVFileUtil.Move($"{root}/b.old", $"{root}/b");
        Assert.Equal("b/3=b.old/3 c.new=c.new c=", Files("."));
    }

    [Fact]
    public void AFolderTakesThePlaceOfAnother()
    {
        Fill("a/1", "b/2");
        Assert.Throws<IOException>(() => KVFileUtil.CopyFile($"{root}/a/1", $"{root}/b/2", overwrite: false));
        KVFileUtil.Move($"{root}/a", $"{root}/b");
        Assert.Equal("1=a/1", Files("b"));
        Assert.Equal(["b"], KVFileUtil.GetDirectoriesName(root)!);
        Assert.Equal((0, null), (KVFileUtil.GetFileSize($"{root}/none"), KVFileUtil.GetFiles($"{root}/none")));
    }

    [Theory]
    [InlineData("jar:file:///data/app/base.apk!/assets/cfg/a.txt", "cfg/a.txt", true)]
    [InlineData("/data/app/base.apk!assets/cfg/a.txt", "cfg/a.txt", true)]
    [InlineData("/sdcard/x.txt", "/sdcard/x.txt", false)]
    public void APackagedFileIsReadByItsPathInThePackage(string path, string expected, bool isInside)
    {
        Assert.Equal(expected, KVFileUtil.StreamingAssetsParsePath(path, out bool isAndroidStreamingAssets));
        Assert.Equal(isInside, isAndroidStreamingAssets);
    }
}
