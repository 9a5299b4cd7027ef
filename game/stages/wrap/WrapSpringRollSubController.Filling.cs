using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wrap;

/// <summary>A finger takes filling out of the bowl and drops it on the wrapper.</summary>
public sealed partial class WrapSpringRollSubController
{
    public bool isDraggingPartRouJiang => filling.IsHeld;
    public Vector3 partRouJiangOriginalPosition => filling.Origin;
    public float partRouJiangDistanceToCamera => filling.Distance;

    private readonly InHand filling = new();
    private bool isPartRouJiangDropped;

    private Routine DragIngredientProcedure()
    {
        DragIngredientReset();
        while (!isPartRouJiangDropped)
            yield return null;
        indicationUISetController.SwitchIndicationUISetController(false);
        rouJiangController.IsOn = false;
        yield return Wait.Seconds(Pause);
    }

    private void DragIngredientReset()
    {
        filling.Leave();
        isPartRouJiangDropped = false;
        partRouJiang2Joint.WorldAt = mainRouJiangJoint.WorldAt;
        BannerComponent.AddBannerComponentVector3(partRouJiang2Joint, new(50, 210, 0));
        Ask(Fill, Lines.PutTheFillingOn);
        Model.Reset();
        springRollAnimator.Trigger("Reset");
        mianTuanMeshRenderer.IsOn = true;
        rouJiangController.IsOn = true;
        Pointer.BeginAnew(); // a quick child holds some already
    }

    public void OnDragIngredientPointerDownInputReceived(float x, float y)
    {
        if (isDraggingPartRouJiang || !IsOver(mainRouJiangJoint, x, y))
            return;
        springRollAnimator.Set("CancelGrab", false);
        springRollAnimator.Trigger("GrabIngredient");
        filling.Take(partRouJiang2Joint, new Vector2(x, y), filling.DistanceTo(partRouJiang2Joint));
        Sounds.Tap();
    }

    public void OnDragIngredientSlideInputReceived(float x, float y) => filling.Follow(new Vector2(x, y));

    public void OnDragIngredientPointerUpInputReceived(float x, float y)
    {
        if (!isDraggingPartRouJiang)
            return;
        if (filling.LetGo(new Vector2(x, y), mianTuanJoint.Get<Collider>()!))
        {
            partRouJiang2Joint.WorldAt = mianTuanJoint.WorldAt;
            isPartRouJiangDropped = true;
            springRollAnimator.Trigger("DropIngredient");
        }
        else
            springRollAnimator.Set("CancelGrab", true);
        AudioManager.Play(Sfx.FillingDrops, AudioPlayMode.Multiple);
    }
}
