namespace Kelvo.Product;

/// <summary>
/// Takes its text from the table of the player's language; "$" in the path stands for that. In the game nobody has to
/// read.
/// </summary>
public sealed class LocalizedLabel : Component
{
    public required string localizedDataPath { get; init; }
    public required string key { get; init; }
    public Label? customLabel { get; init; }

    protected override void FirstFrame()
    {
        var label = customLabel.Alive() ?? Object.Get<Label>();
        string language = BasicEntryInternalExt.GetLanguage();
        label?.Overflows = language == "ar"; // its lines aren't broken
        if (label != null && Assets.Data<LocalizedTextData>(localizedDataPath.Replace("$", language)) is { } table)
            label.Text = table[key];
    }
}
