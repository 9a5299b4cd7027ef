namespace Kitchen.Foundation.Saving;

/// <summary>Texts by name. The game's settings stand in `zanbo.cfg`.</summary>
public sealed class KeyValueConfigure
{
    public required KeyValue[] _keyValue { get; init; }
}
