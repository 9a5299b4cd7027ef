namespace Kitchen.Stages.Wok;

/// <summary>All food that comes to the wok in pieces, a row for each.</summary>
public static class PanFoods
{
    // cut on the board; the last number is the share that falls off at each end
    public static readonly PanFood Tomato = Cut("tomato", 8, 0.85f, "tomato", Vector3.UnitY, 0.12f) with
    {
        IsFlat = true,
    };
    public static readonly PanFood Carrot = Cut("vegetable", 6, 1.15f, "carrot", Vector3.UnitX, 0.06f);
    public static readonly PanFood Sausage = Cut("vegetable", 6, 1.2f, "sausage", Vector3.UnitX, 0.05f);
    public static readonly PanFood SpringOnion = Cut("vegetable", 5, 1.05f, "spring_onion", Vector3.UnitX, 0.05f);
    public static readonly PanFood Greens = SpringOnion with { Size = 0.7f }; // strewn over a dish
    public static readonly PanFood OnionRings = new(
        "onion",
        12,
        "onion_rings/onion_ring_0",
        "onion_rings/onion_ring_1",
        "onion_rings/onion_ring_2"
    );

    public static readonly PanFood Shrimps = new("shrimp", 5, "whole_shrimp/shrimp_meat")
    {
        Size = 0.78f,
        Raw = Colour.White,
        Done = Colour.Hex(0xFFA88C),
    };
    public static readonly PanFood Cashews = new("cashew", 9, "cashew");
    public static readonly PanFood Ribs = new("rib", 6, [.. Enumerable.Range(0, 6).Select(i => $"ribs/rib_{i}")])
    {
        Size = 1.28f,
        IsLong = true,
        Fried = Colour.Hex(0xB85A28, 0.8f),
        Glazed = Colour.Hex(0x9E3A14, 0.7f),
    };
    public static readonly PanFood Meatballs = new("meatball", 3, "meatball") { Size = 1.25f };
    public static readonly PanFood Pork = new("pork", 6)
    {
        Size = 0.85f,
        Cut = new("pork", Vector3.UnitX, 0, Rows: 2),
        CooksThrough = true,
    };
    public static readonly PanFood PorkToFry = Pork with { Crust = Colour.Hex(0xA8552A, 0.62f) };
    public static readonly PanFood CarrotDice = new("vegetable", 11, "diced/carrot_dice") { Size = 0.95f };
    public static readonly PanFood CucumberDice = new(
        "vegetable",
        17,
        [.. Enumerable.Range(0, 4).Select(i => $"diced/cucumber_dice_{i}")] // some small dice each
    );
    public static readonly PanFood RockSugar = new(
        "sugar",
        6,
        "rock_sugar/rock_sugar_0",
        "rock_sugar/rock_sugar_1",
        "rock_sugar/rock_sugar_2"
    );
    public static readonly PanFood Mince = new("mince", 17, [.. Enumerable.Range(0, 5).Select(i => $"mince/mince_{i}")])
    {
        Size = 1.5f,
    };
    public static readonly PanFood OnionInMince = new(
        "mince",
        5,
        [.. Enumerable.Range(0, 5).Select(i => $"spring_onion_slices/spring_onion_slice_{i}")]
    )
    {
        Size = 1.3f,
        Browns = false,
    };
    public static readonly PanFood ScallionRings = new("vegetable", 12, "mince/mince_5")
    {
        Size = 1.5f,
        Browns = false,
    };
    public static readonly PanFood Tofu = new("tofu", 12, "tofu_cube") { Size = 1.35f, Browns = false };
    public static readonly PanFood Cabbage = new("cabbage", 12)
    {
        Cut = new("cabbage_leaf", Vector3.UnitX, 0),
        Wholes = 3,
        Size = 0.9f,
        CooksThrough = true,
        Raw = Colour.White,
        Done = Colour.Hex(0xB4D46E),
    };

    private static PanFood Cut(string kind, int count, float size, string model, Vector3 way, float ends) =>
        new(kind, count) { Size = size, Cut = new(model, way, ends) };
}
