using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

internal static class HotPan
{
    /// <summary>Food that falls into the pan is heard: it splashes into water or sauce, and hisses in hot fat.</summary>
    public static void HearFall(this Scene scene)
    {
        bool isWet = scene.First<StirFryWater>()?.Drops != null;
        Sounds.Fall(isHot: !isWet && scene.First<IFire>() is { IsFireOn: true });
        if (isWet)
            AudioManager.Play(Sfx.IntoTheWater, AudioPlayMode.Multiple);
    }
}
