using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>
/// Assets that come as one piece: a folder, or a zip (stored without compression it opens at once). They are found by
/// their lower-case path, with or without ending.
/// </summary>
public sealed class Bundle
{
    private readonly ZipArchive? zip;
    private readonly Folder? folder;
    private readonly AssetFiles files;
    private readonly HashSet<Samples> taken = [];
    private readonly Lock gate = new(); // one reader at a time, and nobody reads while it closes

    private Bundle(string path)
    {
        Name = Path.GetFileNameWithoutExtension(path);
        if (Directory.Exists(path))
            folder = new(path, isReadOnly: true);
        else
            zip = ZipFile.OpenRead(path);
        string[] names =
        [
            .. folder != null
                ? Assets.NamesBelow(path)
                : zip!.Entries.Where(entry => entry.Name != "").Select(entry => entry.FullName),
        ];
        files = new(names);
        Names = [.. names.Select(name => name.ToLowerInvariant()).Order(StringComparer.Ordinal)];
    }

    public string Name { get; }
    public IReadOnlyList<string> Names { get; }
    public bool IsClosed { get; private set; }

    /// <summary>Null, and an entry in the log, if there is nothing or it can't be read.</summary>
    public static Bundle? Open(string path)
    {
        try
        {
            return new(path);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The bundle {path} can't be opened: {error.Message}");
            return null;
        }
    }

    public bool Has(string path) => !IsClosed && files.Find(path, AssetFiles.Others) != null;

    public byte[]? Bytes(string path) => Get(path, AssetFiles.Others, Read);

    public string? Text(string path) => Get(path, AssetFiles.Others, file => Encoding.UTF8.GetString(Read(file)));

    public Image? Image(string path) =>
        Get(path, AssetFiles.Pictures, file => new Image(Assets.NameOf(file), Read(file)));

    public SoundClip? Clip(string path) =>
        Get(path, AssetFiles.Sounds, file => new Samples(Read(file), SoundClip.KindOf(file))) is { } samples
            ? new(Assets.NameOf(path), samples, SoundClip.KindOf(path))
            : null;

    /// <summary>Gives nothing more. What was taken stays good, unless `withTaken`: then its sounds fall silent and free their memory.</summary>
    public void Close(bool withTaken)
    {
        lock (gate)
        {
            if (IsClosed)
                return;
            IsClosed = true;
            files.Sweep();
            if (withTaken)
                foreach (var sound in taken)
                    sound.Empty();
            taken.Clear();
            zip?.Dispose();
        }
    }

    private T? Get<T>(string path, string[] endings, Func<string, T> make)
        where T : class
    {
        lock (gate)
        {
            if (IsClosed)
                return null;
            var thing = files.Get(path, endings, make);
            if (thing is Samples sound)
                taken.Add(sound);
            return thing;
        }
    }

    private byte[] Read(string file)
    {
        if (folder != null)
            return folder.Read(file)!;
        using var from = zip!.GetEntry(file)!.Open();
        using var to = new MemoryStream();
        from.CopyTo(to);
        return to.ToArray();
    }
}
