namespace Kitchen.Stages.CuttingBoard;

/// <summary>While there is something to cut, a bright trail runs behind the finger, and the knife is in the child's hand.</summary>
public sealed class SwipeTrail : Craft
{
    public required Func<SceneObject> Template { get; init; }
    public required Knife Knife { get; init; }

    private TouchArea hush = null!; // takes the presses, or things further up would answer them, too
    private SceneObject? cuttingEffect;
    private Trail? cuttingEffectTrail;
    private bool canCuttingEffectMove;
    private float cuttingEffectDistanceToCamera;

    public void Prepare()
    {
        hush ??= Object.Add(new TouchArea { Pressed = _ => { } });
        cuttingEffect.Alive()?.Destroy();
        cuttingEffect = Templates.Create(Template, Things);
        cuttingEffectTrail = cuttingEffect.Get<Trail>();
        cuttingEffectDistanceToCamera = Vector3.Distance(Things.WorldAt, Camera.Object.WorldAt) / 2;
        Switch(false);
    }

    /// <summary>False: it stays where it is.</summary>
    public void Switch(bool state)
    {
        if (cuttingEffect == null)
            return;
        canCuttingEffectMove = Knife.IsWanted = hush.IsOn = state;
        if (state)
            cuttingEffect.IsOn = true;
    }

    /// <summary>To a place on the screen, in pixels.</summary>
    public void Follow(Vector2 finger)
    {
        if (cuttingEffect != null && canCuttingEffectMove)
            cuttingEffect.WorldAt = Camera.FromScreen(new(finger, cuttingEffectDistanceToCamera));
    }

    /// <summary>Puts the trail there without drawing a streak from where it was.</summary>
    public void Jump(Vector2 finger)
    {
        Follow(finger);
        cuttingEffectTrail.Alive()?.Clear();
    }

    protected override void Update()
    {
        if (!canCuttingEffectMove || cuttingEffectTrail == null)
            return;
        if (KnifeHand.WentDown)
            Jump(KnifeHand.At);
        else
            Follow(KnifeHand.At);
        cuttingEffectTrail.IsEmitting = KnifeHand.IsDown;
    }
}
