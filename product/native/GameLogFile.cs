using System.Text;

namespace Kelvo.Product;

/// <summary>The newest lines of the log, for developers, in the player's folder. The file is written once a second at most.</summary>
internal sealed class GameLogFile
{
    public const string Name = "log.txt";

    private const int Longest = 200_000; // characters
    private const float Pause = 1; // seconds

    private readonly Folder folder = Files.Own;
    private readonly StringBuilder lines = new();
    private bool isWaiting;

    public GameLogFile() => Game.Quitting += Write;

    public object? Add(string text, string source, int level)
    {
        lines.AppendLine($"{Time.Date:s} {source} {level} {text.TrimEnd()}");
        if (lines.Length > Longest)
            lines.Remove(0, lines.Length - Longest / 2);
        if (!isWaiting)
            Tweens.Call(Pause, Write);
        isWaiting = true;
        return null;
    }

    private void Write()
    {
        isWaiting = false;
        try
        {
            folder.Write(Name, Encoding.UTF8.GetBytes(lines.ToString()));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // an entry about it would come back here
    }
}
