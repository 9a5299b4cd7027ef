using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>Soup in its crock, with bread and cheese for the oven.</summary>
internal static class OnionSoupFilling
{
    private const float Size = 1.15f;
    private const float Empty = 0.055f; // the soup's surface then lies below the crock's ground
    private const float First = 0.2f; // of its size, as it comes
    private static readonly Colour brown = Colour.Hex(0xD88A48);

    public static BowlDish Dish =>
        new(
            DishesType.yancongtan,
            ("tangwan", Crock),
            ("tang", Soup),
            ("mianbao", () => Serving.Plate(Lines.PutInTheBread, Size, Food("bread_0", 1), Food("bread_1", 2))),
            ("nailao", () => Serving.Plate(Lines.NowTheCheese, Size, Food("cheese_0", 3), Food("cheese_1", 4))),
            ("zhuangshi_yezi", () => Serving.Plate(Lines.ALittleLeafOnTop, Size, Food("leaf", 5, larger: 1.8f)))
        );

    private static SceneObject Soup() =>
        Pouring.Pan(Lines.PourTheSoupIntoTheBowl, brown, spot: 0, swims: Art.Place("pan_onions"));

    private static SceneObject Food(string node, int place, float larger = 1) =>
        Serving.Piece("onion_soup/soup_" + node, place, larger: larger);

    private static SceneObject Crock()
    {
        var crock = Art.Place("onion_soup");
        crock["soup_melted"].MoveUnder(null);
        var bowl = Serving.Bowl(
            crock,
            Size,
            new(0.36f, 0.12f, 0.36f),
            "soup_bread_0",
            "soup_bread_1",
            "soup_cheese_0",
            "soup_cheese_1",
            "soup_leaf"
        );
        bowl.fillPositions = [Pouring.Spot(crock, 0.26f), .. bowl.fillPositions];
        var soup = bowl.contentSurface = crock["soup_crock_soup"];
        bowl.highestLevel = crock.Add(new SceneObject("full") { Pose = soup.Pose });
        bowl.lowestLevel = crock.Add(
            new SceneObject("empty")
            {
                Pose = soup.Pose with { At = new(soup.At.X, Empty, soup.At.Z), Scale = new(First) },
            }
        );
        bowl.fillFx = Effects.Over(crock, bowl.highestLevel.At, Hot());
        return crock;
    }

    private static Particles Hot()
    {
        var steam = Effects.Steam();
        (steam.Rate, steam.Source) = (14, new(0.13f, 0.01f, 0.1f)); // it only rises while the soup does
        return steam;
    }
}
