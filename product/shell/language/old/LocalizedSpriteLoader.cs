namespace Kelvo.Product;

/// <summary>
/// A picture with words in it, in the player's language; "$" in the path stands for that. In the game nobody has to read.
/// </summary>
public sealed class LocalizedSpriteLoader : Component
{
    public required string texutrePath { get; init; }
    public Picture? img { get; init; }
    public Renderer? rend { get; init; } // a picture that stands in the world

    protected override void Created()
    {
        if (Assets.FindImage(texutrePath.Replace("$", BasicEntryInternalExt.GetLanguage())) is not { } image)
            return;
        if (rend != null)
            rend.Material.Image = image;
        else
            (img.Alive() ?? Object.Get<Picture>())?.Image = image;
    }
}
