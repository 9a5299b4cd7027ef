using Kitchen.Blocks.Condiments;

namespace Kitchen.Stages.Wok;

/// <summary>The bowl in the pan is stirred until all is melted.</summary>
public sealed class MeltingBowlStirStep : StirsMeltingBowl
{
    protected override bool Begin(MeltingBowl bowl) => bowl.Stir();

    protected override bool IsDone(MeltingBowl bowl) => bowl.StirComplete;
}

/// <summary>It is stirred again, until the milk has gone in.</summary>
public sealed class MeltingBowlStirStep2 : StirsMeltingBowl
{
    protected override bool Begin(MeltingBowl bowl) => bowl.Stir2();

    protected override bool IsDone(MeltingBowl bowl) => bowl.Stir2Complete;
}

public abstract class StirsMeltingBowl : Component, IstirFryInterface
{
    private Action? onComplete;
    private MeltingBowl? bowl;

    protected abstract bool Begin(MeltingBowl bowl);

    protected abstract bool IsDone(MeltingBowl bowl);

    public void StartSteps(Action OnComplete)
    {
        onComplete = OnComplete;
        bowl = Scene.First<StirFryDragFoodIndex>()!.foodParent.GetBelow<MeltingBowl>();
        if (bowl == null)
            Log.Error("can't find the melting bowl.");
        else if (!Begin(bowl))
            Log.Error("The melting bowl can't be stirred yet.");
        else
            return;
        Finish();
    }

    protected override void Update()
    {
        if (bowl.Alive() is { } mine && IsDone(mine))
            Finish();
    }

    private void Finish()
    {
        bowl = null;
        onComplete?.Invoke();
        Object.Destroy();
    }
}

/// <summary>On a bottle of milk: it whitens the liquid in the bowl.</summary>
public sealed class MeltingBowlChangeColorStep : Component
{
    private const float Rise = 0.01f;
    private const float Seconds = 1;
    private const float Delay = 0.5f; // until the milk is in

    protected override void FirstFrame() => Object.Get<DragCondimentBase>()?.OnPour += Dcb_OnPour;

    public void Dcb_OnPour(object? sender, EventArgs args) =>
        Scene
            .First<StirFryDragFoodIndex>()
            ?.foodParent.GetBelow<MeltingBowlLiquidModifier>()
            ?.PutMilk(Rise, Seconds, Delay);
}
