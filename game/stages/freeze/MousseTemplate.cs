using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Freeze;

/// <summary>The mousse cake in its ring.</summary>
internal static class MousseTemplate
{
    private const float Size = 1.25f; // it fills the freezer
    private const float StrokeLength = 220; // units of the screen

    public static SceneObject Create()
    {
        var whole = Art.Place("mousse_cake");
        var ring = whole["mousse_ring"];
        var food = new SceneObject("ring") { Scale = new(Size) };
        food.Add(ring).Pose = Pose.None;
        var cake = food.Add(whole["mousse_cake"]);
        var liquid = cake.Add(whole["mousse_liquid"]);
        liquid.Get<Renderer>()!.SetLook(Material.Food);

        food.Add(new BoxCollider { Middle = new(0, 0.06f, 0), Size = new(0.3f, 0.14f, 0.3f) });
        var hand = food.Add(Prompt.Later(Glove.Swipe(food, new(0, StrokeLength)), Lines.LiftTheRing));
        food.Add(
            new MangGuoMuSiProcessPost
            {
                place = Blocks.Progress.BakeProcessBase.ProcessPlace.Post,
                cake = cake,
                Tin = ring,
                cakeMoveUpOffset = new(0, 0.2f, 0),
                tour = hand,
            }
        );
        food.Add(new MangGuoMuSiFreezeProgress { fluid = liquid.Get<Renderer>()! });
        return food;
    }
}
