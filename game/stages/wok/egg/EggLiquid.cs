namespace Kitchen.Stages.Wok;

/// <summary>Egg runs about the pan and melts away into the dish.</summary>
public sealed class EggLiquid : Component, IstirFryInterface
{
    private const float SpreadTime = 3;
    private const float CookTime = 5;
    private const float FadeTime = 2;

    public required SceneObject eggLiquid { get; init; }
    public required Particles effect { get; init; }

    protected override void Created() => eggLiquid.IsOn = false;

    public void StartSteps(Action OnComplete) => Run(Spread(OnComplete));

    private Routine Spread(Action complete)
    {
        eggLiquid.IsOn = true;
        Scene.First<Flames>()?.IsCovered = true;
        var size = eggLiquid.Scale;
        eggLiquid.Scale = Vector3.Zero;
        eggLiquid.ScaleTo(size, SpreadTime);
        var look = eggLiquid.Get<Renderer>()!.Material;
        look.Set(LookValue.Alpha, 0f);
        look.ValueTo(LookValue.Alpha, 1, SpreadTime);
        effect.Object.IsOn = true;
        effect.Play();
        yield return Wait.Seconds(CookTime);
        complete();
        look.ValueTo(LookValue.Alpha, 0, FadeTime);
    }
}
