using Kitchen.Foundation.Input;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>The knife that falls at each tap. It beckons until the child has understood, and after each longer rest.</summary>
public sealed class CuttingBoardKnifeModelController : Component
{
    // seconds until it beckons again, and while it does
    private const float Patience = 5;
    private const float Shown = 10000;

    public required SceneObject tapEffect { get; init; }
    public required TapInputReceiver tapInputReceiver { get; init; }

    public int tapCount => tapInputReceiver.tapCount;
    private float tapEffectHideCountDown = Shown;

    public void SwitchTapEffect(bool on) => tapEffect.IsOn = on;

    public void OnTapInputReceived()
    {
        SwitchTapEffect(false);
        tapEffectHideCountDown = Patience;
    }

    protected override void Created() => SwitchTapEffect(true);

    protected override void Update()
    {
        tapEffectHideCountDown -= Time.Delta;
        if (tapEffectHideCountDown >= 0)
            return;
        SwitchTapEffect(true);
        tapEffectHideCountDown = Shown;
    }
}
