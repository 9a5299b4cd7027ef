namespace Kitchen.Foundation.Saving;

/// <summary>How many stages each dish has. The game counts them in `GProcessDict`.</summary>
public sealed class MakeConfigure
{
    public required MakeMessage[] makeList { get; init; }
}
