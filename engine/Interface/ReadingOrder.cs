namespace Engine;

/// <summary>
/// Where the parts of a line stand when some of it is Arabic: those words run from right to left, Latin ones and numbers
/// between them don't. The line goes the way of its first letter.
/// </summary>
internal static class ReadingOrder
{
    private const string WithinNumbers = ".,:/-";
    private const string Brackets = "()[]{}<>«»";

    private enum Way
    {
        Any, // blanks and signs go along with what is around them
        Right, // to the right, as this comment
        Left, // to the left
        Number, // to the right, but a part of what goes left
    }

    public static bool IsPlain(string text)
    {
        foreach (char letter in text)
            if (WayOf(letter) == Way.Left)
                return false;
        return true;
    }

    /// <summary>The parts as they stand from left to right.</summary>
    public static List<(string Text, bool GoesLeft)> Parts(string text)
    {
        Way[] ways = [.. text.Select(WayOf)];
        var main = Array.Find(ways, way => way is Way.Right or Way.Left);
        Settle(text, ways, main);

        var parts = new List<(string, bool)>();
        for (int from = 0, to; from < text.Length; from = to)
        {
            bool goesLeft = ways[from] == Way.Left;
            for (to = from + 1; to < text.Length && ways[to] == Way.Left == goesLeft; )
                to++;
            parts.Add((text[from..to], goesLeft));
        }
        if (main == Way.Left)
            parts.Reverse();
        return parts;
    }

    /// <summary>Signs as they stand in a text that runs to the left.</summary>
    public static string Mirror(string signs)
    {
        char[] letters = signs.ToCharArray();
        Array.Reverse(letters);
        for (int i = 0; i < letters.Length; i++)
            if (Brackets.IndexOf(letters[i]) is >= 0 and var at)
                letters[i] = Brackets[at ^ 1];
        return new(letters);
    }

    private static Way WayOf(char letter) =>
        letter switch
        {
            >= '0' and <= '9' or >= '\u0660' and <= '\u0669' or >= '\u06f0' and <= '\u06f9' => Way.Number,
            >= '\u0590' and <= '\u08ff' or >= '\ufb1d' and <= '\ufdff' or >= '\ufe70' and <= '\ufefe' => Way.Left,
            _ => char.IsLetter(letter) ? Way.Right : Way.Any,
        };

    private static void Settle(string text, Way[] ways, Way main)
    {
        for (int i = 0; i < ways.Length; i++)
        {
            var before = i == 0 ? main : ways[i - 1];
            if (ways[i] == Way.Number && before == Way.Right)
                ways[i] = Way.Right;
            if (ways[i] != Way.Any)
                continue;
            int next = Array.FindIndex(ways, i, way => way != Way.Any);
            var after = next < 0 ? main : ways[next];
            bool isOneNumber =
                before == Way.Number && after == Way.Number && next == i + 1 && WithinNumbers.Contains(text[i]);
            ways[i] =
                isOneNumber ? Way.Number
                : before == Way.Right && after is Way.Right or Way.Number ? Way.Right
                : before != Way.Right && after != Way.Right ? Way.Left
                : main;
        }
    }
}
