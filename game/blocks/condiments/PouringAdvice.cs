using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>For a child that holds a bottle over the food: a shaker wants to be shaken, and enough is enough.</summary>
internal sealed class PouringAdvice
{
    private const float Patience = 1.5f; // seconds
    private const float Again = 6; // until it is said once more

    private float dry,
        enough; // seconds
    private SceneObject? letGo;

    /// <summary>Each frame in which the bottle might pour.</summary>
    public void Watch(CondimentV2Base bottle, bool pours)
    {
        dry = pours ? 0 : dry + Time.Delta;
        if (bottle.GetCurrentProgress() > 1)
            enough += Time.Delta;
        if (enough > Patience)
            letGo = letGo.Alive() ?? bottle.Scene.Add(Prompt.LetGo(bottle.Object));
        else if (dry > Patience)
        {
            Sounds.Say(Lines.ShakeItUpAndDown);
            dry = Patience - Again;
        }
    }

    public void End()
    {
        letGo.Alive()?.Destroy();
        (letGo, dry, enough) = (null, 0, 0);
    }
}
