namespace Kitchen;

/// <summary>A card in the recipe book: the dish, and below it thumbs or a price.</summary>
public static class RecipeItemTemplate
{
    private const float PictureSize = 146, ThumbSize = 32, ThumbStep = 27;
    private static readonly Vector2 card = new(218, 268), foot = new(0, -76); // the card's shadow is a part of it

    public static SceneObject Create()
    {
        var item = new SceneObject("recipe");
        item.Add(new SceneObject("card")).Add(new Picture { Image = Assets.Image("icons/ui/panel"), Size = card, Edge = 60 });
        var dish = item.Add(new SceneObject("dish")).Add(new Picture { Size = new(PictureSize), Place = new(0, 26) });

        var likes = item.Add(new SceneObject("likes") { At = new(foot, 0) }).Add<Group>();
        var price = item.Add(new SceneObject("price") { At = new(foot, 0), IsOn = false }).Add<Group>();
        var tag = price.Object.Add(Pieces.Icon("price_tag", 1)).Get<Picture>()!;
        tag.Size = new(164, 72);
        var number = price.Object.Add(new SceneObject("number")).Add(new Label { TextSize = 32, Place = new(20, 7) });

        var padlock = item.Add(Pieces.Icon("lock", 74));
        (padlock.At, padlock.IsOn) = (new(66, 88, 0), false);
        var diamond = item.Add(Pieces.Icon("star", 52));
        diamond.At = new(-66, 88, 0);

        item.Add(new RecipeItem
        {
            image = dish,
            likeContainer = likes,
            priceImage = price,
            PriceParts = [tag],
            label = number,
            lockItem = padlock,
            diamond = diamond,
        });
        return item;
    }

    /// <summary>One thumb after the other, in the middle of the row.</summary>
    public static void FillLikes(SceneObject row, int likes)
    {
        for (int i = 0; i < likes; i++)
            row.Add(new SceneObject("like")).Add(new Picture { Image = MenuSprite.Of(MenuSprite.Thumb), Size = new(ThumbSize), Place = new((i - (likes - 1) / 2f) * ThumbStep, 0) });
    }
}
