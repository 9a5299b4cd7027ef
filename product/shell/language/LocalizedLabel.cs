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
        var table = Assets.Data<LocalizedTextData>(localizedDataPath.Replace("$", BasicEntryInternalExt.GetLanguage()));
        if (label != null && table != null) label.Text = table[key];
    }
}

/// <summary>The same for a picture with words in it.</summary>
public sealed class LocalizedSpriteLoader : Component
{
    public required string texutrePath { get; init; }
    public Picture? img { get; init; }

    protected override void Created()
    {
        if ((img ?? Object.Get<Picture>()) is { } picture && Assets.Image(texutrePath.Replace("$", BasicEntryInternalExt.GetLanguage())) is { } image)
            picture.Image = image;
    }
}
