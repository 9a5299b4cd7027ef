namespace Kitchen.Blocks.Condiments;

/// <summary>Milk: its stream comes first, and a little later what splashes where it lands.</summary>
public sealed class NiuNaiCondimentTween : CondimentTween
{
    private const float FallTime = 0.7f;

    private bool pours;

    protected override Routine SwitchPourParticle(bool state)
    {
        var parts = Object.Children[0].Children;
        pours = state;
        if (!state)
        {
            parts[0].IsOn = parts[1].IsOn = false;
            yield break;
        }
        parts[0].IsOn = true;
        yield return Wait.Seconds(FallTime);
        parts[1].IsOn = pours; // it may have ended meanwhile
    }
}
