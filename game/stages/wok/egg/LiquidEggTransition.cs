namespace Kitchen.Stages.Wok;

/// <summary>Beaten egg spreads in the pan, then it sets.</summary>
public sealed class LiquidEggTransition : Component, IstirFryInterface
{
    private const float SpreadTime = 2;
    private const float SetTime = 3;

    public required SceneObject eggModel { get; init; }
    public required Particles particle { get; init; }

    private Renderer eggRend = null!;

    protected override void FirstFrame()
    {
        eggRend = eggModel.Get<Renderer>()!;
        eggModel.IsOn = false;
    }

    public void StartSteps(Action OnComplete)
    {
        eggModel.IsOn = true;
        var size = eggModel.Scale;
        eggModel.Scale = Vector3.Zero;
        eggRend.Material.Set(LookValue.Firmness, 0f);
        particle.Play();
        Tweens
            .Sequence()
            .Then(eggModel.ScaleTo(size, SpreadTime))
            .Then(
                eggRend
                    .Material.ValueTo(LookValue.Firmness, 1, SetTime)
                    .With(ended: () =>
                    {
                        particle.Object.IsOn = false;
                        OnComplete();
                    })
            );
    }
}
