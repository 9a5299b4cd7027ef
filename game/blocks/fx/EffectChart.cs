using Kitchen.Foundation;

namespace Kitchen.Blocks.Fx;

public enum EffectName
{
    金币闪光,
    vegshow,
    subMoney,
}

/// <summary>Shows the effects that the game's messages ask for, each time anew.</summary>
public sealed class EffectChart : Component
{
    public sealed record Effects(EffectName name, SceneObject effectObject);

    public required Effects[] effect { get; init; }

    protected override void Created() => this.Hear(GNotify.GameInfo.Gam_Effect, PlayEffects);

    /// <summary>Wherever the chart is.</summary>
    public static void Show(EffectName effect) => GNotify.GameInfo.Gam_Effect.Send(effect.ToString());

    private void PlayEffects(string? name)
    {
        foreach (var one in effect)
        {
            if (one.name.ToString() != name)
                continue;
            one.effectObject.IsOn = false;
            one.effectObject.IsOn = true;
        }
    }
}
