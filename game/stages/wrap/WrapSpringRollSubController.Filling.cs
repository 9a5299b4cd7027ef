using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wrap;

/// <summary>A finger takes filling out of the bowl and drops it on the wrapper.</summary>
public sealed partial class WrapSpringRollSubController
{
    private Vector3 partRouJiangOriginalPosition;
    private float partRouJiangDistanceToCamera;
    private bool isDraggingPartRouJiang,
        isPartRouJiangDropped;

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
        isDraggingPartRouJiang = isPartRouJiangDropped = false;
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
        partRouJiangOriginalPosition = partRouJiang2Joint.At;
        springRollAnimator.Set("CancelGrab", false);
        springRollAnimator.Trigger("GrabIngredient");
        partRouJiangDistanceToCamera = Distance(partRouJiang2Joint);
        isDraggingPartRouJiang = true;
        Sounds.Tap();
    }

    public void OnDragIngredientSlideInputReceived(float x, float y)
    {
        if (isDraggingPartRouJiang)
            partRouJiang2Joint.WorldAt = Camera.FromScreen(new(x, y, partRouJiangDistanceToCamera));
    }

    public void OnDragIngredientPointerUpInputReceived(float x, float y)
    {
        if (!isDraggingPartRouJiang)
            return;
        if (IsOver(mianTuanJoint, x, y))
        {
            partRouJiang2Joint.WorldAt = mianTuanJoint.WorldAt;
            isPartRouJiangDropped = true;
            springRollAnimator.Trigger("DropIngredient");
        }
        else
        {
            partRouJiang2Joint.FlyBack(partRouJiangOriginalPosition);
            springRollAnimator.Set("CancelGrab", true);
        }
        AudioManager.Play(Sfx.FillingDrops, AudioPlayMode.Multiple);
        isDraggingPartRouJiang = false;
    }
}
