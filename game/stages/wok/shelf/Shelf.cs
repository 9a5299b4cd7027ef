using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Wok;

/// <summary>What stands beside the stove: bottles, and a bowl of eggs. All answer a tap.</summary>
internal static class Shelf
{
    // so much nearer to the child than its mark: the cooking bar would hide its cap, or seem to set fire to it
    private static readonly (string Mark, string Bottle, float Nearer)[] bottles =
    [
        ("wok_oil", "oil_bottle", 0.06f),
        ("wok_soy", "soy_bottle", 0.1f),
        ("wok_chili", "chili_bottle", 0.07f),
        ("wok_salt", "salt_shaker", 0.04f),
    ];

    private const float TwinkleSize = 0.8f;

    public static void Fill(SceneObject station)
    {
        foreach (var (mark, name, nearer) in bottles)
        {
            var bottle = station[mark].Add(Art.Place($"{name}/{name}"));
            bottle.Name = mark; // not to be mixed up with one that a step brings
            bottle.Scale = new(Bottles.Oil.Size);
            bottle.At += nearer * Vector3.UnitZ;
            bottle.Add(new BoxCollider { IsZone = true });
            bottle.Add<Wobble>();
            bottle.Add(new OnShelf { Bottle = name });
        }
        station["wok_eggs"]
            .Add(
                new BallCollider
                {
                    Radius = 0.13f,
                    Middle = new(0, 0.07f, 0),
                    IsZone = true,
                }
            );
        station["wok_eggs"].Add<HoppingEggs>();

        var sparkles = station.Add(new SceneObject("twinkle") { Scale = new(TwinkleSize) }).Add(Effects.Sparkles());
        station["wall_wok"].Add(new BoxCollider { IsZone = true });
        station["stove"].Add(new BoxCollider { IsZone = true });
        station["worktop_wok"]
            .Add(
                new BoxCollider
                {
                    Size = new(4, 0.01f, 0.6f),
                    Middle = new(0, 0, -0.15f), // not its edge, where wrists lie
                    IsZone = true,
                }
            );
        foreach (string place in (string[])["wall_wok", "stove", "worktop_wok"])
            station[place].Add(new Twinkle { Sparkles = sparkles });
    }
}
