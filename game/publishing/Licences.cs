using System.Net;
using System.Text;

namespace Kitchen.Publishing;

/// <summary>
/// The page beside a published game: how to let it in, then the licences that the packages and `resources/` bring along.
/// `texts` holds what packages leave out, named after the package and its version, or the beginnings of both: another version
/// stops the build until somebody has looked.
/// </summary>
public sealed class Licences(string texts)
{
    private static readonly string[] names = ["*LICENSE*", "*LICENCE*", "*NOTICES*", "*CREDITS*"];

    private readonly List<(string Text, List<string> Owners)> terms = [];

    /// <summary>
    /// "licences" on the command line, as publishing says it. Then follow the list of the game's files ("package|version|path"),
    /// the folder of our texts, the page's beginning, and the page.
    /// </summary>
    public static int Run(string[] words)
    {
        try
        {
            var page = new Licences(words[1]);
            foreach (string line in File.ReadLines(words[0]).DistinctBy(line => line[..line.LastIndexOf('|')]))
                if (line.Split('|') is [var package, var version, var file])
                    page.AddPackage(package, version, file);
            page.AddFolder(Files.Resources.Root);
            File.WriteAllText(words[3], page.Write(File.ReadAllText(words[2])));
            return 0;
        }
        catch (InvalidDataException problem)
        {
            Console.Error.WriteLine($"error : {problem.Message}"); // the build shows what looks like this
            return 1;
        }
    }

    /// <summary>`file`: any that the package has brought.</summary>
    public void AddPackage(string package, string version, string file)
    {
        string? folder = file;
        while (folder != null && Path.GetFileName(folder) != version)
            folder = Path.GetDirectoryName(folder);
        string[] ours = [.. Directory.GetFiles(texts).Where(text => package.StartsWith(Split(text).Package))];
        if (ours.Length > 0 && !ours.Any(IsOfThisVersion))
            throw new InvalidDataException(
                $"{package} {version} is new: see whether {ours[0]} still tells all that it leaves out, and name it after this version."
            );
        string[] found = [.. folder == null ? [] : Find(folder), .. ours.Where(IsOfThisVersion)];
        if (found.All(text => text.Contains("NOTICES", StringComparison.OrdinalIgnoreCase)))
            throw new InvalidDataException(
                $"{package} {version} brings no licence along. Look up its makers' and put it into {texts}/{package} {version}.txt"
            );
        foreach (string text in found)
            Add($"{package} {version}", text);

        bool IsOfThisVersion(string text) => $"{version}.".StartsWith($"{Split(text).Version}.");
    }

    /// <summary>Of "Silk.NET 2.23.0.txt".</summary>
    private static (string Package, string Version) Split(string text)
    {
        string name = Path.GetFileNameWithoutExtension(text);
        int space = name.LastIndexOf(' ');
        return (name[..space], name[(space + 1)..]);
    }

    public void AddFolder(string folder)
    {
        foreach (string text in Find(folder, andBelow: true))
            Add(Path.GetRelativePath(folder, text).Replace('\\', '/'), text);
    }

    public string Write(string beginning)
    {
        var page = new StringBuilder(
            $$"""
            <!doctype html>
            <meta charset="utf-8">
            <title>Pobbi's Kitchen</title>
            <style>body { font: 18px sans-serif; max-width: 50em; margin: 2em auto; padding: 0 1em } summary { cursor: pointer; margin: 0.5em 0 } pre { white-space: pre-wrap }</style>
            <h1>Pobbi's Kitchen · 波比的小厨房</h1>
            {{beginning.Trim()}}
            <h2>Thank you · 感谢</h2>
            <p>The game is made with the work of many others. Their terms unfold with a click.</p>

            """
        );
        foreach (var (text, owners) in terms)
            page.Append(
                $"<details><summary>{string.Join(", ", owners)}</summary><pre>{WebUtility.HtmlEncode(text)}</pre></details>\n"
            );
        return page.ToString();
    }

    private static IEnumerable<string> Find(string folder, bool andBelow = false)
    {
        var options = new EnumerationOptions
        {
            MatchCasing = MatchCasing.CaseInsensitive,
            RecurseSubdirectories = andBelow,
        };
        return names.SelectMany(name => Directory.GetFiles(folder, name, options)).Distinct().Order();
    }

    /// <summary>What several have in common is there once.</summary>
    private void Add(string owner, string file)
    {
        string text = File.ReadAllText(file).ReplaceLineEndings("\n").Trim();
        int known = terms.FindIndex(one => one.Text == text);
        if (known < 0)
            terms.Add((text, [owner]));
        else if (!terms[known].Owners.Contains(owner))
            terms[known].Owners.Add(owner);
    }
}
