namespace Engine;

/// <summary>
/// What lies below `resources/`, by path without ending. Read once for all games of the process and never changed.
/// Missing: null, no error.
/// </summary>
public static class Assets
{
    public static string? Text(string path) => throw new NotImplementedException();
    public static byte[]? Bytes(string path) => throw new NotImplementedException();
    public static Image? Image(string path) => throw new NotImplementedException();
    public static SoundClip? Clip(string path) => throw new NotImplementedException();
    public static Material? Material(string path) => throw new NotImplementedException();

    /// <summary>A table written in C#: `make` runs once for each game that asks.</summary>
    public static void Add<T>(string path, Func<T> make) where T : class => throw new NotImplementedException();
    public static void Add(string path, Func<Material> make) => throw new NotImplementedException();
    public static T? Data<T>(string path) where T : class => throw new NotImplementedException();

    /// <summary>Lets go of what nobody uses, without a stall.</summary>
    public static void Sweep() { }
}
