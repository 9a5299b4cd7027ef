namespace Kitchen.Stages.Egg;

/// <summary>Notes that the shell was touched. The game's egg counts its taps itself.</summary>
public sealed class EggShellController : Component, IPressed
{
    void IPressed.Pressed(Touch touch) => EggStirSubController.instance?.isBreakEggInputReceived = true;
}
