namespace Engine;

/// <summary>
/// Touches written as text: "tap egg; wait 1; drag spoon bowl 0.5; key Escape". Whoever runs the frames calls
/// <see cref="Step"/> before each of them.
/// </summary>
public sealed class Script
{
    public const string Usage =
        "tap X; press X; move X [seconds]; rub seconds; release; drag X Y [seconds]; swipe X Y [seconds]; wait seconds; key Escape. "
        + "X: a name like egg, a path like mixer/mixer_lid, or pixels from the bottom left like 640,360";

    private readonly Queue<Routine> steps = [];
    private readonly Gestures finger = new(0);

    public Script(string text)
    {
        foreach (string line in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        foreach (var step in Read(line, line.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            steps.Enqueue(step);
    }

    public bool HasEnded => steps.Count == 0;

    /// <summary>False once nothing is left to do. Throws a <see cref="ScriptException"/> where a finger can't do as told.</summary>
    public bool Step()
    {
        while (steps.TryPeek(out var step))
        {
            if (step.MoveNext())
                return true;
            steps.Dequeue();
        }
        return false;
    }

    private IEnumerable<Routine> Read(string line, string[] words)
    {
        return words switch
        {
            ["tap", var x] => [finger.Press(Place(x)), finger.Release()],
            ["press", var x] => [finger.Press(Place(x))],
            ["move", var x, ..] when words.Length <= 3 => [finger.MoveTo(Place(x), Seconds(2))],
            ["rub", _] => [finger.Rub(Seconds(1))],
            ["release"] => [finger.Release()],
            ["drag", var x, var y, ..] when words.Length <= 4 =>
            [
                finger.Press(Place(x)),
                finger.MoveTo(Place(y), Seconds(3)),
                finger.Release(),
            ],
            ["swipe", var x, var y, ..] when words.Length <= 4 =>
            [
                finger.Press(Place(x), aims: false),
                finger.MoveTo(Place(y), Seconds(3)),
                finger.Release(),
            ],
            ["wait", _] => [Gestures.Rest(Seconds(1))],
            ["key", var name] when Enum.TryParse<Key>(name, ignoreCase: true, out var key) => [Gestures.Type(key)],
            _ => throw Wrong(),
        };

        float Seconds(int word) =>
            word >= words.Length ? 0.3f
            : float.TryParse(words[word], out float seconds) ? seconds
            : throw Wrong();
        ScriptException Wrong() => new($"Nobody understands \"{line}\". There are: {Usage}.");
    }

    private static Spot Place(string word) =>
        word.Split(',') is [var x, var y] && float.TryParse(x, out float right) && float.TryParse(y, out float up)
            ? new Vector2(right, up)
            : word;
}
