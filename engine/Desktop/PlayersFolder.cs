namespace Engine;

/// <summary>Where a player's progress lies.</summary>
internal static class PlayersFolder
{
    private const string Others = "players"; // within the usual folder

    /// <summary>Where this system keeps what belongs to a program.</summary>
    public static string Usual(string title) =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            title
        );

    /// <summary>
    /// A plain name, such as "anna", means the same folder wherever the terminal stands (`here`), unless Anna has already
    /// played in one that lies there.
    /// </summary>
    public static string Of(string? wish, string usual, string here)
    {
        if (wish == null)
            return usual;
        string full = Path.GetFullPath(wish, here);
        bool isName = Path.GetFileName(wish) == wish && !Path.IsPathRooted(wish) && wish.Trim('.') != "";
        return isName && !File.Exists(Path.Combine(full, "saved.json")) ? Named(wish, usual) : full;
    }

    public static string Named(string name, string usual) => Path.Combine(usual, Others, name);
}
