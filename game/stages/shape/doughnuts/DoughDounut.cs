using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A doughnut that is turned over, dipped into the glaze, and put on its plate.</summary>
public sealed class DoughDounut : IngredientDragDropArea
{
    // seconds
    private const float WayTime = 0.35f;
    private const float GlazedAfter = 0.67f;
    private const float LandTime = 0.2f;

    protected override void SwitchedOn()
    {
        if (Object.Name.Contains("tiantian"))
            BannerComponent.AddBannerComponentVector3(Object, new(60, 60, 0));
    }

    public Routine MoveToDipPositionYield(SceneObject spot)
    {
        Object.MoveTo(spot.WorldAt, WayTime);
        yield return Object.TurnWorldTo(World.Turn(new(0, 0, 180)), WayTime);
        Object.MoveUnder(spot);
    }

    public Routine DoDipActionYield()
    {
        var acts = Object.Get<Animator>()!;
        acts.IsOn = true;
        acts.Play("dip");
        AudioManager.Play(Sfx.DoughnutIsDipped, AudioPlayMode.Multiple);
        yield return Wait.Seconds(GlazedAfter);
        Object.GetBelow<Renderer>()!.Material.Set(LookValue.Degree, 1);
        while (acts.State().Name != "empty")
            yield return null;
        yield return null;
        acts.IsOn = false;
    }

    /// <summary>From now on it is touched exactly as it is seen: sprinkles lie on it.</summary>
    public void PlaceToProductPlate(SceneObject plate, int index)
    {
        Object.MoveUnder(plate.Children[index]);
        Object.MoveTo(Pose.None, LandTime);
        Object.Get<Collider>()?.Destroy();
        Object.Add<MeshCollider>();
    }
}
