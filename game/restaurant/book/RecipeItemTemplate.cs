/*
 * Builds the scene objects for one recipe card and hands its parts to a `RecipeItem`, which
 * `RecipePage` then fills through `SetData`. Two groups, likes and price, share the same place at
 * the foot, and the price starts switched off. `CardOf` and `FillLikes` work on their own: one
 * picks an image by the dish's enum value, the other adds icons to a row that it is given.
 */
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>A card in the recipe book: the dish, and below it thumbs or a price.</summary>
public static class RecipeItemTemplate
{
    /// <summary>
    /// Dish values wrap round this count: 1 gives card_0, 6 gives card_5 and 7 gives card_0 again.
    /// A name that can't be parsed gets card_0.
    /// </summary>
    private const int Colours = 6;
    private const float PictureSize = 160;
    private const float ThumbSize = 36;
    private const float ThumbStep = 35;
    private const float PlaySize = 76;
    private static readonly Vector2 card = new(218, 268),
        foot = new(0, -76),
        play = new(0, -34),
        thumbs = new(0, 18); // the card's shadow is a part of it

    public static SceneObject Create()
    {
        var item = new SceneObject("recipe");
        var ground = item.Add("card").Add(new Picture { Size = card, Edge = 60 });
        var dish = item.Add("dish").Add(new Picture { Size = new(PictureSize), Place = new(0, 34) });

        var likes = item.Add("likes", new(foot, 0)).Add<Group>();
        var price = item.Add(new SceneObject("price") { At = new(foot, 0), IsOn = false }).Add<Group>();
        var tag = price.Object.Add(Pieces.Icon("price_tag", 1)).Get<Picture>()!;
        tag.Size = new(164, 72);
        var number = price.Object.Add("number").Add(new Label { TextSize = 32, Place = new(20, 7) });

        var padlock = item.Add(Pieces.Icon("lock", 74));
        (padlock.At, padlock.IsOn) = (new(66, 88, 0), false);
        var diamond = item.Add(Pieces.Icon("star", 52));
        diamond.At = new(-66, 88, 0);

        item.Add(
            new RecipeItem
            {
                image = dish,
                Card = ground,
                likeContainer = likes,
                priceImage = price,
                PriceParts = [tag],
                label = number,
                lockItem = padlock,
                diamond = diamond,
            }
        );
        return item;
    }

    /// <summary>Each dish is known by its colour, too.</summary>
    public static Image? CardOf(string dish) =>
        Assets.Image($"icons/ui/card_{(Enum.TryParse(dish, out DishesType type) ? (int)type - 1 : 0) % Colours}");

    /// <summary>One thumb after the other, in the middle of the row, and below them "go".</summary>
    public static void FillLikes(SceneObject row, int likes)
    {
        // Icons are only added here and none are removed, so a second call on the same row would
        // double them.
        row.Add(Pieces.Icon("play", PlaySize)).Get<Picture>()!.Place = play;
        // Centres the row about `thumbs`: three likes stand at -35, 0 and 35, two at -17.5 and
        // 17.5. With zero likes only the play icon appears.
        for (int i = 0; i < likes; i++)
            row.Add("like")
                .Add(
                    new Picture
                    {
                        Image = MenuSprite.Of(MenuSprite.Thumb),
                        Size = new(ThumbSize),
                        Place = thumbs + new Vector2((i - (likes - 1) / 2f) * ThumbStep, 0),
                    }
                );
    }
}
