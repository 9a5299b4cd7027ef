using Kitchen.Blocks.Condiments;

namespace Kitchen.Stages.Stirring;

/// <summary>On a bottle of oil: what it pours spreads over the meat in the bowl, and that shines from now on.</summary>
internal sealed class OiledMeat : Component
{
    private const float Seconds = 1.6f;

    // of the meat: a film that is wider than high lies below its skin, but for the middle
    private static readonly Vector3 drop = new(0.3f, 1.05f, 0.3f),
        all = new(1, 1.02f, 1);

    private CondimentTween bottle = null!;

    protected override void Created() => bottle = Object.Get<CondimentTween>()!;

    protected override void Update()
    {
        if (!bottle.pouringParticles.Object.IsActive || !bottle.isTweenStarted)
            return;
        IsOn = false;
        if (StirStageSubMainController.instance!.containerIngredientParent.GetBelow<Seasoning>() is not { } beef)
            return;
        var film = beef.Meat.Object.Add(Art.Place("steak/steak_oil"));
        film.Pose = Pose.None;
        film.Scale = drop;
        film.ScaleTo(all, Seconds, Ease.OutSine);
    }
}
