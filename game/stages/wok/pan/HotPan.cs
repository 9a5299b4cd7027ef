using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

internal static class HotPan
{
    /// <summary>Food that falls into the pan is heard, and hisses if the fire burns.</summary>
    public static void HearFall(this Scene scene) => Sounds.Fall(isHot: scene.First<IFire>() is { IsFireOn: true });
}
