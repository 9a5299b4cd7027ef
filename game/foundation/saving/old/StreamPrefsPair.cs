namespace Kitchen.Foundation.Saving;

/// <summary>A line of the defaults that <see cref="StreamPrefs"/> begins with. The game's defaults stand in its code.</summary>
public sealed class StreamPrefsPair
{
    public string Key { get; set; } = "";
    public object? Value { get; set; }
}
