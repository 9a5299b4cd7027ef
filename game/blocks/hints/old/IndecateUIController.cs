using Kitchen.Foundation.Movement;

namespace Kitchen.Blocks.Hints;

/// <summary>A hint that only moves. The game's are an <see cref="IndicationUIController"/>.</summary>
public sealed class IndecateUIController : Component
{
    public void Play() => Object.Get<QPVMTweenBase>()!.Play();
}
