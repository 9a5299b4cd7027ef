using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>For a child that holds a bottle over the food: a shaker wants to be shaken, and enough is enough.</summary>
internal sealed class PouringAdvice
{
    private readonly Advice shake = new(Lines.ShakeItUpAndDown);
    private float enough; // seconds since all that is needed has come out
    private SceneObject? letGo;

    /// <summary>Each frame in which the bottle might pour.</summary>
    public void Watch(CondimentV2Base bottle, bool pours)
    {
        if (bottle.GetCurrentProgress() > 1)
            enough += Time.Delta;
        if (enough > Advice.Patience)
            letGo = letGo.Alive() ?? bottle.Scene.Add(Prompt.LetGo(bottle.Object));
        else
            shake.Watch(isInVain: !pours);
    }

    /// <summary>The bottle is let go. `wasOver`: it was above its target. Then a shaker wants to be shaken.</summary>
    public void End(CondimentV2Base bottle, bool wasOver)
    {
        if (wasOver && Pointer.WasLifted && !bottle.isLiquidCondiment && bottle.GetCurrentProgress() <= 1)
            Sounds.Say(Lines.ShakeItUpAndDown);
        letGo.Alive()?.Destroy();
        (letGo, enough) = (null, 0);
        shake.Watch(isInVain: false);
    }
}
