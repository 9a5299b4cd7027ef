namespace Engine;

/// <summary>A text in its lines, measured in units. `room`: lines that would be wider are broken, those that don't fit below are left out.</summary>
internal sealed class Paragraph
{
    // for a text size of 1
    public const float LineHeight = 1.25f;
    public const float BaseLine = LineHeight / 2 + 0.36f; // below the line's upper end: digits stand in its middle

    private const string NeverFirst = "，。！？、；：）》」』”’…,.!?;:)%";
    private const string NeverLast = "（《「『“‘(";

    private readonly List<(string Text, float Width)> lines = [];

    public Paragraph(string text, float size, Vector2? room = null)
    {
        var letters = Lettering.Ours;
        float widest = 0;
        foreach (string line in text.Split('\n'))
        {
            float width = letters.Measure(line, size);
            widest = Math.Max(widest, width);
            if (room is { } limit && width > limit.X)
                Break(letters, line, size, limit.X);
            else
                lines.Add((line, width));
        }
        float high = LineHeight * size;
        Wished = new(widest, lines.Count * high);

        int fitting = room is { } whole ? Math.Max((int)((whole.Y + 0.01f) / high), 1) : lines.Count;
        if (fitting < lines.Count)
            lines.RemoveRange(fitting, lines.Count - fitting);
        foreach (var line in lines)
            Size = Vector2.Max(Size, new(line.Width, lines.Count * high));
    }

    public IReadOnlyList<(string Text, float Width)> Lines => lines;
    public Vector2 Size { get; }

    /// <summary>Without breaking it would be so wide; as it is broken, it would need this height.</summary>
    public Vector2 Wished { get; }

    private void Break(Lettering letters, string line, float size, float room)
    {
        int start = 0;
        for (int end = 0, next; end < line.Length; end = next)
        {
            next = NextGap(line, end);
            if (end > start && letters.Measure(line[start..next].TrimEnd(), size) > room)
                Add(ref start, end);
        }
        Add(ref start, line.Length);

        void Add(ref int from, int to)
        {
            string part = line[from..to].Trim();
            lines.Add((part, letters.Measure(part, size)));
            from = to;
        }
    }

    /// <summary>Lines end after blanks and between Chinese letters, but no line begins with a comma.</summary>
    private static int NextGap(string line, int at)
    {
        for (at++; at < line.Length; at++)
        {
            char before = line[at - 1],
                after = line[at];
            if (char.IsLowSurrogate(after) || NeverFirst.Contains(after) || NeverLast.Contains(before) || after == ' ')
                continue;
            if (before == ' ' || IsWhole(before) || IsWhole(after))
                break;
        }
        return at;
    }

    /// <summary>A letter that is a word.</summary>
    private static bool IsWhole(char letter) => letter >= '\u2e80';
}
