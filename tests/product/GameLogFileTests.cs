/*
 * Logs 300 long lines and checks that a developer's game keeps the newest of them in a file of
 * limited size, while another game writes no file.
 */
using System.Text;
using Kelvo.Product;
using Kelvo.Zanbo.LogCat;

namespace Tests.Product;

public class GameLogFileTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void DevelopersFindTheNewestLinesInAFile(bool isForDevelopers)
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = isForDevelopers });
        Host.Registered = new DesktopHost();
        SceneObject.Create("console").Add<LogCat>();
        for (int i = 0; i < 300; i++)
            Log.Info($"{new string('蛋', 1000)} {i}");
        play.Wait(1.1f);
        string? text = Files.Own.Read(GameLogFile.Name) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
        Assert.Equal(isForDevelopers, text != null);
        if (text == null)
            return;
        // The lines come to over 300,000 characters, so staying below 201,000 shows that old ones
        // were dropped. These are characters, not bytes: 蛋 takes three bytes in UTF-8.
        Assert.InRange(text.Length, 90_000, 201_000);
        Assert.EndsWith("299", text.TrimEnd());
    }
}
