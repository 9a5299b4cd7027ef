/*
 * Tests SectionedFileStream, which keeps a film as separate sections until they are merged into
 * one file. A caller asks GenerateRequestRange what to fetch, then writes the bytes from there.
 * The theory reopens half-filled sections and checks the ranges; the fact writes them out of
 * order, merges and cleans up.
 */
using Kelvo.Zanbo.Downloading;

namespace Tests.Bundles;

public sealed class SectionTests : IDisposable
{
    private readonly Playthrough play = new();
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    private string Film => Path.Combine(folder, "film.mp4");

    public void Dispose()
    {
        play.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Sections at 100 (10 bytes) and at 200 (10 bytes), gaps of 20 and more are asked for anew.</summary>
    [Theory]
    [InlineData(50, 50, 99)] // before the first
    [InlineData(100, 110, 199)]
    [InlineData(105, 110, 199)] // there already: what comes next
    [InlineData(125, 110, 199)] // near enough
    [InlineData(150, 150, 199)]
    [InlineData(200, 210, 999)]
    [InlineData(500, 500, 999)]
    public void WhoWantsAByteLearnsWhatToAskFor(long position, long first, long last)
    {
        // Disposed before the next stream opens, so the second one can know the sections only from
        // the disk.
        using (var begun = new SectionedFileStream(Film, 1000) { SmallestSectionGap = 20 })
            foreach (long start in new[] { 100, 200 })
            {
                Assert.Equal(start, begun.GenerateRequestRange(start).First);
                begun.Write(start, new byte[10], 0, -1);
            }
        using var film = new SectionedFileStream(Film, 1000) { SmallestSectionGap = 20 }; // another day
        // The section at 100 ends before 110. For 125 the gap of 15 is below 20, so the request
        // starts at 110; for 150 the gap of 40 is too wide, so it starts at 150. It ends at 199,
        // before the next section.
        Assert.Equal((first, last), film.GenerateRequestRange(position));
        Assert.Throws<ArgumentOutOfRangeException>(() => film.GenerateRequestRange(1000));
    }

    [Fact]
    public void TheFileComesTogetherInAnyOrder()
    {
        string neighbour = Film + "+notes";
        File.WriteAllText(neighbour, "not ours");
        byte[] whole = [.. Enumerable.Range(0, 30).Select(i => (byte)i)];
        using (var film = new SectionedFileStream(Film, whole.Length) { SmallestSectionGap = 5 })
        {
            // Nothing was asked for yet, so there is no section that could take the byte.
            Assert.Throws<IOException>(() => film.Write(0, whole, 0, 1));
            film.GenerateRequestRange(20);
            film.Write(20, whole, 20, 10);
            film.GenerateRequestRange(0);
            film.Write(0, whole, 0, 5);
            Assert.Equal((true, false, true), (film.HasData(4), film.HasData(5), film.HasData(20)));
            byte[] read = new byte[30];
            Assert.Equal(5, film.Read(0, read, 0, -1)); // up to the gap
            // The first section ends at 5, so a write at 7 would leave a hole and is refused.
            Assert.Throws<IOException>(() => film.Write(7, whole, 7, 3));
            // Bytes 5 to 24 overlap the section at 20 by five bytes, which must not upset the ones
            // behind them.
            film.Write(5, whole, 5, 20); // on into the next section
            Assert.Equal(30, film.Read(0, read, 0, -1));
            Assert.Equal(whole, read);
            film.MergeToDisk(deleteSectionFiles: true);
            Assert.Throws<IOException>(() => film.MergeToDisk(false, overwrite: false));
        }
        Assert.Equal(whole, File.ReadAllBytes(Film));
        // Must take only section files: the merged film stays, and so does a neighbour whose name
        // merely begins like the film's.
        SectionedFileStream.Delete(Film);
        Assert.Equal([Film, neighbour], Directory.GetFiles(folder).Order());
    }
}
