using Kitchen.Blocks.Noodles;

namespace Kitchen.Stages.Boiling;

/// <summary>Noodles among other food in the pot: they go round with the spoon and get soft.</summary>
public sealed class StewedNoodles : Component, IBoilingDetailedIngredient
{
    private const float SinkTime = 0.35f; // seconds
    private const float Height = 0.032f; // above the pot's ground
    private const float Turns = 1.5f;

    private BoilingStageController? stage;
    private NoodleNest nest = null!;

    protected override void Created()
    {
        nest = Object.GetBelow<NoodleNest>(withInactive: true)!;
        nest.Parted = 1; // in the wok
    }

    public void OnPlace(BoilingStageController controller)
    {
        stage = controller;
        Object.MoveLocalTo(new(0, Height, 0), SinkTime, Ease.InQuad);
        Tweens.Value(0, 1, 1, part => nest.Wet = part, owner: this);
    }

    public void OnStir() { }

    public void OnDry() { }

    protected override void Update()
    {
        if (stage != null)
            nest.Turned = Turns * 360 * stage.pot.StirProgress;
    }
}
