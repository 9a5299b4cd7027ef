using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A jug of something that changes all that is in the pan: water, stock, a sauce.</summary>
public sealed class DragCondiment2 : WokCondiment
{
    private const float FlyTime = 0.35f;
    private const float Reaches = 0.5f; // the pan, after it has begun to pour

    public required Particles effect { get; init; }
    public required StirFryWaterChanger water { get; init; }
    public float pourDuration { get; init; } = 1.5f;

    protected override Routine Over()
    {
        yield return Object.MoveTo(pourPos, FlyTime);
        Pour();
        SetDragObjLayer(Standing);
        effect.Play();
        AudioManager.Play(Sfx.LiquidPours, AudioPlayMode.Multiple);
        Object.Get<Animator>()?.Trigger("Play");
        Tweens.Call(Reaches, () => water.StartSteps(() => { }), this);
        yield return Wait.Seconds(pourDuration);
        yield return Run(Rise());
    }
}
