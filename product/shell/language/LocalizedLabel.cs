namespace Kelvo.Product;

/// <summary>Takes its text from the table of the player's language; "$" in the path stands for that.</summary>
public sealed class LocalizedLabel : Component
{
    public required string localizedDataPath { get; init; }
    public required string key { get; init; }
    public Label? customLabel { get; init; }

    protected override void FirstFrame()
    {
        var label = customLabel ?? Object.Get<Label>();
        string language = BasicEntryInternalExt.GetLanguage();
        label?.Overflows = language == "ar"; // its lines aren't broken
        if (label != null && Assets.Data<LocalizedTextData>(localizedDataPath.Replace("$", language)) is { } table)
            label.Text = table[key];
    }
}

/// <summary>The same for a picture with words in it.</summary>
public sealed class LocalizedSpriteLoader : Component
{
    public required string texutrePath { get; init; }
    public Picture? img { get; init; }
    public Renderer? rend { get; init; } // a picture that stands in the world

    protected override void Created()
    {
        if (Assets.Image(texutrePath.Replace("$", BasicEntryInternalExt.GetLanguage())) is not { } image)
            return;
        if (rend != null)
            rend.Material.Image = image;
        else
            (img ?? Object.Get<Picture>())?.Image = image;
    }
}
