namespace Kitchen.Foundation.Saving;

/// <summary>A line of <see cref="MakeConfigure"/>. The game has a `GProcessInfo`.</summary>
public sealed record MakeMessage(string name, int procedureTimes);
