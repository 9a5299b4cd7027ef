namespace Kitchen.Stages.Egg;

/// <summary>Notes that the egg was touched. The game's egg counts its taps itself.</summary>
public sealed class EggShellTapInputDetect : Component, IPressed
{
    void IPressed.Pressed(Touch touch) => EggStirSubController.instance?.isBreakEggInputReceived = true;
}
