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
    public void Watch(SceneObject bottle, bool hasEnough, bool pours)
    {
        if (hasEnough)
            enough += Time.Delta;
        if (enough > Advice.Patience)
            letGo = letGo.Alive() ?? Scenes.Active.Add(Prompt.LetGo(bottle));
        else
            shake.Watch(isInVain: !pours);
    }

    /// <summary>The bottle is let go. `wantsShaking`: a shaker that was above its target, and hasn't given enough.</summary>
    public void End(bool wantsShaking)
    {
        if (wantsShaking && Pointer.WasLifted)
            Sounds.Say(Lines.ShakeItUpAndDown);
        letGo.Alive()?.Destroy();
        (letGo, enough) = (null, 0);
        shake.Watch(isInVain: false);
    }
}
