namespace Kitchen.Stages.CuttingBoard;

/// <summary>While there is something to cut, a bright trail runs behind the finger, and the knife is in the child's hand.</summary>
public sealed partial class CuttingBoardSubController
{
    public required Func<SceneObject> swipeTrailTemplate { get; init; }
    public required Knife Knife { get; init; }

    private TouchArea hush = null!; // the knife is answer enough
    private SceneObject? cuttingEffect;
    private Trail? cuttingEffectTrail;
    private bool canCuttingEffectMove;
    private float cuttingEffectDistanceToCamera;

    private void PrepareCuttingEffect()
    {
        hush ??= Object.Add(new TouchArea { Pressed = _ => { } });
        cuttingEffect.Alive()?.Destroy();
        cuttingEffect = Templates.Create(swipeTrailTemplate, generalParent);
        cuttingEffectTrail = cuttingEffect.Get<Trail>();
        cuttingEffectDistanceToCamera = Vector3.Distance(generalParent!.WorldAt, Camera.Object.WorldAt) / 2;
        SwitchCuttingEffect(false);
    }

    /// <summary>False: it stays where it is.</summary>
    public void SwitchCuttingEffect(bool state)
    {
        if (cuttingEffect == null)
            return;
        canCuttingEffectMove = Knife.IsWanted = hush.IsOn = state;
        if (state)
            cuttingEffect.IsOn = true;
    }

    public void SetCuttingEffectPosition2(Vector2 screenPosition)
    {
        if (cuttingEffect != null && canCuttingEffectMove)
            cuttingEffect.WorldAt = Camera.FromScreen(new(screenPosition, cuttingEffectDistanceToCamera));
    }

    /// <summary>Without a streak from where it was.</summary>
    public void JumpCuttingEffect(Vector2 screenPosition)
    {
        SetCuttingEffectPosition2(screenPosition);
        cuttingEffectTrail?.Clear();
    }

    protected override void Update()
    {
        if (!canCuttingEffectMove || cuttingEffectTrail == null)
            return;
        if (KnifeHand.WentDown)
            JumpCuttingEffect(KnifeHand.At);
        else
            SetCuttingEffectPosition2(KnifeHand.At);
        cuttingEffectTrail.IsEmitting = KnifeHand.IsDown;
    }
}
