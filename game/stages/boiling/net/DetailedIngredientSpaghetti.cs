namespace Kitchen.Stages.Boiling;

/// <summary>A nest of noodles that gets soft in its net.</summary>
public sealed class DetailedIngredientSpaghetti : Component, IBoilingDetailedIngredient
{
    public const string LaidIn = "放回";
    public const string Stirred = "网抄水";
    public const string LiftedOut = "网沥水";

    private const float SinkTime = 0.3f; // seconds

    private BoilingStageController ctrl = null!;
    private Animator anim = null!;

    public void OnPlace(BoilingStageController controller)
    {
        ctrl = controller;
        Object.MoveUnder(ctrl.net.contentRoot);
        Object.Turn = Quaternion.Identity;
        Object.MoveLocalTo(Vector3.Zero, SinkTime);
        anim = Object.Get<Animator>()!;
        anim.Play(LaidIn);
    }

    public void OnStir() => anim.Play(Stirred);

    public void OnDry() => anim.Play(LiftedOut);
}
