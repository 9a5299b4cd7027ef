namespace Kitchen.Stages.Wok;

/// <summary>Food that is rubbed takes in the loose pieces of one kind, one after the other. Done when all is mixed.</summary>
public sealed class IngredientMergeControllerTag : Component, IstirFryInterface
{
    private const float SinkTime = 0.25f; // of a piece into the food

    public required string specialTag { get; init; }

    private readonly List<StirFrySpecialTag> targets = [];
    private IIngredientMerger merger = null!;
    private Action? OnComplete;
    private float stepSize; // the progress in which one piece sinks

    public void StartSteps(Action OnComplete)
    {
        var pan = Scene.First<StirFryDragFoodIndex>()!.foodParent;
        if (pan.GetBelow<IIngredientMerger>() is not { } found)
        {
            OnComplete();
            return;
        }
        merger = found;
        merger.StartMerge();
        targets.AddRange(StirFrySpecialTag.FindManyWithTag(pan, specialTag));
        (stepSize, this.OnComplete) = (1f / targets.Count, OnComplete);
    }

    protected override void Update()
    {
        if (OnComplete == null)
            return;
        float progress = merger.Progress,
            nextStep = 1 - (targets.Count - 1) * stepSize;
        if (targets.Count > 0 && progress >= nextStep)
            Sink(Chance.Whole(targets.Count)); // one a frame
        if (progress < 1 || targets.Count > 0)
            return;
        OnComplete();
        Object.Destroy();
    }

    private void Sink(int index)
    {
        var piece = targets[index].Object;
        targets.RemoveAt(index);
        piece.Get<StirFryFoodShake>()?.Destroy();
        piece.Get<Body>()?.Destroy();
        piece.MoveTo(((Component)merger).Object.WorldAt, SinkTime, Ease.InQuad);
        piece.ScaleTo(0, SinkTime, Ease.InQuad).With(ended: () => piece.Destroy());
    }
}
