using Kitchen.Testing;

namespace Tests.Testing;

[Collection(nameof(Alone))] // the console belongs to all
public class DeveloperToolTests
{
    /// <summary>Whatever goes wrong, whoever asked for it reads why; the game's own chatter is no part of that.</summary>
    [Theory]
    [InlineData("--cook soap", "Nobody knows \"soap\"")]
    [InlineData("--cook soap --sound soap.wav", "Nobody knows \"soap\"")]
    [InlineData("--cook chaodan --stage 9 --sound egg.wav", "chaodan has the stages 1 to 3")]
    [InlineData("--cook chaodan --stage 2 --sound FILE/egg.wav", "FILE")]
    public void AToolSaysWhyItFails(string words, string reason)
    {
        string file = Path.GetTempFileName(); // no folder: nothing can be written into it
        var (before, heard) = (Console.Error, new StringWriter());
        Console.SetError(heard);
        try
        {
            var wish = new Launch(words.Replace("FILE", file).Split(' '));
            Assert.Equal(1, wish["sound"] != null ? CookSound.Run(wish) : CookShot.Run(wish));
        }
        finally
        {
            Console.SetError(before);
            File.Delete(file);
        }
        Assert.Contains(reason.Replace("FILE", file), Assert.Single(heard.ToString().Trim().Split('\n')));
    }
}
