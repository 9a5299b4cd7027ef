using Kitchen.Publishing;

namespace Tests.Publishing;

public sealed class LicencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pobbi").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>What was written for one version says nothing about the next.</summary>
    [Theory]
    [InlineData("packages/soup.pot/1.2/LICENSE.txt", true)]
    [InlineData("packages/soup.pot/1.2/license", true)]
    [InlineData("packages/soup.pot/1.2/THIRD-PARTY-NOTICES.txt", false)] // those of others
    [InlineData("texts/Soup.Pot 1.2.txt", true)]
    [InlineData("texts/Soup 1.2.txt", true)] // for all that begin so
    [InlineData("texts/Soup.Pot 1.txt", true)]
    [InlineData("texts/Soup.Pot 1.1.txt", false)]
    [InlineData("texts/Salt 1.2.txt", false)]
    public void NoPackageIsGivenAwayWithoutItsLicence(string text, bool isFound)
    {
        string library = Write("packages/soup.pot/1.2/lib/Soup.dll", "");
        Directory.CreateDirectory(Path.Combine(folder, "texts"));
        Write(text, "Be kind & <share>.");

        var page = new Licences(Path.Combine(folder, "texts"));
        if (isFound)
        {
            page.AddPackage("Soup.Pot", "1.2", library);
            Assert.Contains("Be kind &amp; &lt;share&gt;.", page.Write(""));
        }
        else
            Assert.Throws<InvalidDataException>(() => page.AddPackage("Soup.Pot", "1.2", library));

        // what we have added to its own licence isn't lost with the next version
        Write("packages/soup.pot/1.2/LICENSE.txt", "");
        Write("texts/Soup.Pot 1.1.txt", "");
        if (!isFound)
            Assert.Throws<InvalidDataException>(() => page.AddPackage("Soup.Pot", "1.2", library));
    }

    private string Write(string path, string text)
    {
        path = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return path;
    }
}
