using Kitchen.Blocks.Fx;

namespace Kitchen.Blocks.Condiments;

/// <summary>What falls beside a stream, as long as something is poured.</summary>
public static class Drops
{
    public static Particles Of(Colour colour)
    {
        var drops = Effects.Splash(colour);
        (drops.Burst, drops.Rate, drops.Loops) = (0, 14, true);
        (drops.Speed, drops.Spread, drops.Life) = ((0.05f, 0.1f), 180, (0.2f, 0.32f)); // gone before they are through the pan
        return drops;
    }
}
