namespace Kitchen.Stages.Wok;

/// <summary>Water is poured in, and the bean paste in the pan dissolves.</summary>
public sealed class MaPoDouFuWater : StirFryWaterChanger
{
    private const string Paste = "douban";

    public required StirFryHideObjects hides { get; init; }

    public override void StartSteps(Action OnComplete)
    {
        base.StartSteps(OnComplete);
        var pan = Scene.First<StirFryDragFoodIndex>()!.Object;
        hides.objsToHide = [.. pan.Children.Where(thing => thing.Name.StartsWith(Paste))];
        hides.Execute();
    }
}
