/*
 * Parse goes through the text once and puts each entry into the section opened last, or into
 * Global before the first header; the first bad line throws, so no half-filled object gets out.
 */
namespace Kelvo.Zanbo;

/// <summary>Keys and values in named sections, as written. A text that breaks the form is refused as a whole.</summary>
public sealed class IniFile
{
    public OrderedDictionary<string, string> Global { get; } = [];
    public OrderedDictionary<string, OrderedDictionary<string, string>> Sections { get; } = [];

    public static IniFile Parse(string text)
    {
        var file = new IniFile();
        var section = file.Global;
        int number = 0;
        foreach (var rawLine in text.AsSpan().EnumerateLines())
        {
            number++;
            var line = rawLine.Trim();
            // A semicolon counts only at the start; in "a = b ; c" it belongs to the value.
            if (line.IsEmpty || line[0] == ';')
                continue;
            // The first "=" divides, so "a=b=c" gives the key "a" and the value "b=c".
            int equals = line.IndexOf('=');
            if (line[0] == '[' && line[^1] == ']')
            {
                string name = line[1..^1].Trim().ToString();
                // The new dictionary becomes the current section in the same step.
                if (!file.Sections.TryAdd(name, section = []))
                    throw new FormatException($"Line {number}: there are two sections [{name}].");
            }
            else if (equals < 0)
                throw new FormatException($"Line {number} is neither a comment, a [section] nor key = value.");
            else if (!section.TryAdd(line[..equals].Trim().ToString(), line[(equals + 1)..].Trim().ToString()))
                throw new FormatException(
                    $"Line {number}: the key \"{line[..equals].Trim()}\" stands twice in its section."
                );
        }
        return file;
    }
}
