using System.Net;
using System.Text;

namespace Kitchen.Publishing;

/// <summary>
/// The page of licences beside a published game, made of what the packages and `resources/` bring along. For a package
/// without a licence of its own `texts` holds one, named after it and its version: a new version stops the build until
/// somebody has looked.
/// </summary>
public sealed class Licences(string texts)
{
    private static readonly string[] names = ["*LICENSE*", "*LICENCE*", "*NOTICES*", "*CREDITS*"];

    private readonly List<(string Text, List<string> Owners)> terms = [];

    /// <summary>
    /// "licences" on the command line, as publishing says it. Then follow the list of the game's files ("package|version|path"),
    /// the folder of our texts, and the page.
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
            File.WriteAllText(words[2], page.Write());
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
        string[] found =
        [
            .. folder == null ? [] : Find(folder),
            .. Directory.GetFiles(texts).Where(text => IsFor(Path.GetFileNameWithoutExtension(text))),
        ];
        if (found.All(text => text.Contains("NOTICES", StringComparison.OrdinalIgnoreCase)))
            throw new InvalidDataException(
                $"{package} {version} brings no licence along. Look up its makers' and put it into {texts}/{package} {version}.txt"
            );
        foreach (string text in found)
            Add($"{package} {version}", text);

        bool IsFor(string name) => name.EndsWith($" {version}") && package.StartsWith(name[..^(version.Length + 1)]);
    }

    public void AddFolder(string folder)
    {
        foreach (string text in Find(folder, andBelow: true))
            Add(Path.GetRelativePath(folder, text).Replace('\\', '/'), text);
    }

    public string Write()
    {
        var page = new StringBuilder(
            """
            <!doctype html>
            <meta charset="utf-8">
            <title>Pobbi's Kitchen: licences</title>
            <style>body { font: 18px sans-serif; max-width: 50em; margin: 2em auto } summary { cursor: pointer; margin: 0.5em 0 } pre { white-space: pre-wrap }</style>
            <h1>Pobbi's Kitchen</h1>
            <p>is made with the work of many others. Thank you! Their terms unfold with a click.</p>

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
