namespace Kitchen.Foundation.Saving;

/// <summary>A line of <see cref="KeyValueConfigure"/>. The game's settings stand in `zanbo.cfg`.</summary>
public sealed record KeyValue(string name, string value);
