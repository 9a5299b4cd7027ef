namespace Kitchen.Blocks.Condiments;

/// <summary>A bottle that acts: one movement while it pours, another one when it is put back.</summary>
public sealed class CondimentV2Animation : CondimentV2Base
{
    private const float Blend = 0.3f; // of the movement's length

    public required Animator anim { get; init; }
    public string pourAnimationName { get; init; } = "pour";
    public string putBackAnimationName { get; init; } = "putback";

    protected override void FirstFrame()
    {
        base.FirstFrame();
        OnInZone += (_, _) => anim.Play(pourAnimationName);
        PutBackFunction = (bottle, origin) =>
        {
            anim.CrossFade(putBackAnimationName, Blend);
            DefaultPutBackFunction(bottle, origin);
        };
        FlyOffFunction = (bottle, point) =>
        {
            anim.CrossFade(putBackAnimationName, Blend);
            return DefaultFlyOffFunction(bottle, point);
        };
    }
}
