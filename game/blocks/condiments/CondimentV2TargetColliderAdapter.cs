namespace Kitchen.Blocks.Condiments;

/// <summary>Tells the bottle beside it what to pour into.</summary>
public sealed class CondimentV2TargetColliderAdapter : Component, ICondimentDrag
{
    public void SetPourPosition(Collider target) => Object.Get<CondimentV2Base>()?.targetCollider = target;
}
