using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>Scrambled egg: the child pours it from the bowl, it sets in the pan and is torn into golden pieces.</summary>
public sealed class StirFryEggControl : Component, IstirFryInterface
{
    private const float Reaches = 0.7f; // seconds from the first drag until the egg is in the pan

    public required EggTearing dragEgg { get; init; }
    public required LiquidEggTransition eggLiquid { get; init; }
    public SceneObject foodParent { get; set; } = null!; // the pan's unless given
    public OilColor? oilColor { get; private set; }

    private SlideWan wan = null!;
    private Action? OnComplete;

    public void StartSteps(Action OnComplete)
    {
        if (foodParent == null)
        {
            foodParent = Scene.First<StirFryDragFoodIndex>()!.foodParent;
            oilColor = Scene.First<OilColor>();
        }
        this.OnComplete = OnComplete;
        wan = Scene.First<SlideWan>(withInactive: true)!;
        wan.StartPlay += Listent;
        wan.Object.IsOn = true;
        wan.StartSteps(() => { });
    }

    public void Listent() => After(Reaches, Late);

    public void Late()
    {
        eggLiquid.StartSteps(() => dragEgg.StartSteps(OnComplete!));
        wan.StartPlay -= Listent;
    }
}
