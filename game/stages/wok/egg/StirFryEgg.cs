using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A fried egg: the child taps it until it breaks, then it slips into the pan and fries.</summary>
public sealed class StirFryEgg : Component, IstirFryInterface
{
    private const float Above = 0.5f;
    private const float ComeTime = 0.5f;
    private const float FallTime = 0.3f;
    private const float Pause = 1;
    private const float FryTime = 4;

    public required SceneObject eggContent { get; init; }
    public required StirFryEggBreaking eggBreaking { get; init; }
    public required SceneObject eggContentDropPos { get; init; }
    public required SceneObject eggProduct { get; init; }
    public required SceneObject eggProductFinalPos { get; init; }
    public required SceneObject eggContentFinalPos { get; init; }

    public void StartSteps(Action OnComplete) => Run(Cook(OnComplete));

    private Routine Cook(Action onComplete)
    {
        yield return Run(Crack());
        yield return Run(Fry());
        while (Scene.First<StirFryController>() is { IsPushed: true })
            yield return null; // else it would lie askew in the pan that comes back

        eggProduct.MoveUnder(Scene.First<StirFryDragFoodIndex>()!.foodParent);
        eggProduct.Get<IStirfryUnmovableIngredient>()?.StartCooking();
        onComplete();
        Object.Destroy();
    }

    private Routine Crack()
    {
        var egg = eggBreaking.Object;
        var rest = egg.WorldAt;
        egg.WorldAt += Above * Vector3.UnitY;
        yield return egg.MoveTo(rest, ComeTime);

        bool isBroken = false;
        Sounds.Say(Lines.TapTheEgg);
        eggBreaking.StartStep();
        eggBreaking.OnEggBroken += (_, _) =>
        {
            (isBroken, egg.IsOn, eggContent.IsOn) = (true, false, true);
        };
        while (!isBroken)
            yield return null;

        eggContent.MoveTo(eggContentDropPos.WorldAt, FallTime, Ease.Linear);
        eggContent.TurnWorldTo(eggContentDropPos.WorldTurn, FallTime, Ease.Linear);
        yield return eggContent.ScaleTo(eggContentDropPos.Scale, FallTime, Ease.Linear);
    }

    private Routine Fry()
    {
        yield return Wait.Seconds(Pause);
        eggProduct.IsOn = true;
        eggContent.MoveTo(eggContentFinalPos.WorldAt, FryTime, Ease.Linear);
        yield return eggProduct.MoveTo(eggProductFinalPos.WorldAt, FryTime, Ease.Linear);
    }
}

/// <summary>The whole egg. Its crack movement calls `Complete` at its end.</summary>
public sealed class StirFryEggBreaking : Component
{
    private const float Pause = 0.3f; // between two taps that count

    public required TourObj tourObj { get; init; }
    public event EventHandler? OnEggBroken;

    private readonly SimpleTimer timer = new();
    private Animator anim = null!;
    private bool started;

    /// <summary>It hangs over the pan, before all that lies there.</summary>
    public static bool IsBelowFinger() =>
        FFU.DoRaycastFromMouseAll(0, out _, (hit, _) => hit.Object.Get<StirFryEggBreaking>() != null);

    protected override void FirstFrame() => anim = Object.Get<Animator>()!;

    public void StartStep()
    {
        tourObj.StartTour();
        started = true;
    }

    protected override void Update()
    {
        timer.Update();
        if (!started || !Pointer.WentDown || !FFU.DoRaycastFromMouseAll(Object))
            return;
        AudioManager.Play(Sfx.EggIsTapped, AudioPlayMode.Multiple);
        if (timer.IsRunning)
            return;
        anim.Trigger("tap");
        tourObj.Suppress();
        timer.Start(Pause);
    }

    public void Complete()
    {
        timer.Stop(resetData: true);
        started = false;
        AudioManager.Play(Sfx.EggBreaks, AudioPlayMode.Multiple);
        OnEggBroken?.Invoke(this, EventArgs.Empty);
        tourObj.StopTour();
    }
}
