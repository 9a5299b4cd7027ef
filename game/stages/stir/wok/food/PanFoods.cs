/*
 * Lists the food that comes to the wok in pieces, each row with its kind, its number of pieces and
 * where their shape comes from. Rows made by Cut have a whole vegetable sliced by Slices; the
 * others name ready models. Several rows share the kind "vegetable".
 */
namespace Kitchen.Stages.Wok;

/// <summary>All food that comes to the wok in pieces, a row for each.</summary>
public static class PanFoods
{
    // cut on the board; the last number is the share that falls off at each end
    public static readonly PanFood Tomato = Cut("tomato", 5, 0.95f, "tomato", Vector3.UnitY, 0.12f);
    /// <summary>
    /// Seven slices from the middle 88 percent of the carrot, so each is about 12.6 percent of its
    /// length.
    /// </summary>
    public static readonly PanFood Carrot = Cut("vegetable", 7, 1.15f, "carrot", Vector3.UnitX, 0.06f);
    public static readonly PanFood Sausage = Cut("vegetable", 8, 1.2f, "sausage", Vector3.UnitX, 0.05f);
    public static readonly PanFood SpringOnion = Cut("vegetable", 8, 1.05f, "spring_onion", Vector3.UnitX, 0.05f);
    public static readonly PanFood Onion = Cut("onion", 6, 1, "onion", Vector3.UnitY, 0.1f);

    public static readonly PanFood Shrimps = new("shrimp", 5, "peeled_shrimp") { Raw = Colour.Hex(0x8FA3AD) };
    public static readonly PanFood Cashews = new("cashew", 9, "cashew");
    public static readonly PanFood Ribs = new("rib", 6, "rib");
    public static readonly PanFood Meatballs = new("meatball", 3, "meatball") { Size = 1.25f };
    public static readonly PanFood Pork = new("pork", 6, "pork_cube");
    public static readonly PanFood CarrotDice = new("vegetable", 8, "diced/carrot_dice");
    public static readonly PanFood CucumberDice = new("vegetable", 8, "diced/cucumber_dice");
    public static readonly PanFood RockSugar = new(
        "sugar",
        6,
        "rock_sugar/rock_sugar_0",
        "rock_sugar/rock_sugar_1",
        "rock_sugar/rock_sugar_2"
    );
    public static readonly PanFood Tofu = new("tofu", 12, "tofu_cube");
    public static readonly PanFood Cabbage = new(
        "cabbage",
        12,
        "cabbage_strip/cabbage_strip_0",
        "cabbage_strip/cabbage_strip_1",
        "cabbage_strip/cabbage_strip_2"
    );

    /// <summary>
    /// `way` must be the unit vector X or Y: Slices leaves Y as it is and turns anything else by 90
    /// degrees about Z, which sets only X upright. `ends` must stay below 0.5, or no length is left
    /// between the two ends.
    /// </summary>
    private static PanFood Cut(string kind, int count, float size, string model, Vector3 way, float ends) =>
        new(kind, count) { Size = size, Cut = new(model, way, ends) };
}
