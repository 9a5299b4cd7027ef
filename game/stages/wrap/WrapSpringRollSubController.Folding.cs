using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wrap;

/// <summary>Swipes to the right, to the left and up fold the wrapper and roll it up.</summary>
public sealed partial class WrapSpringRollSubController
{
    private const float LeanTime = 0.5f; // seconds, to look closer

    public int wrapIndex { get; private set; } // folds so far
    private bool isWrappingCompleted;

    /// <summary>The direction on the screen that counts now; none while the wrapper still moves.</summary>
    public Vector2 AskedStroke =>
        !Model.mianTuanSlideInputDetector.IsOn || springRollAnimator.State().Time < 1
            ? default
            : wrapIndex switch
            {
                0 => Vector2.UnitX,
                1 => -Vector2.UnitX,
                _ => Vector2.UnitY,
            };

    private Routine WrapIngredientMainProcedure()
    {
        WrapIngredientReset();
        mainCameraController.Alive()?.TweenToZoomInCamera(LeanTime, 0);
        SwitchWrapInputDetectors(true);
        Ask(ToTheRight, Lines.FoldItOver);
        while (!isWrappingCompleted)
            yield return null;
        SwitchWrapInputDetectors(false);
        indicationUISetController.SwitchIndicationUISetController(false);
        mainCameraController.Alive()?.TweenToZoomOutCamera(LeanTime, 0);
    }

    private void WrapIngredientReset()
    {
        wrapIndex = 0;
        SwitchWrapInputDetectors(false);
        isWrappingCompleted = false;
    }

    public void SwitchWrapInputDetectors(bool state) => Model.SwitchMianTuanSlideInputDetector(state);

    public void OnWrapSlidePointerUp(SlideInputReceiver slide)
    {
        var way = slide.pointerUpPosition - slide.pointerDownPosition;
        switch (wrapIndex)
        {
            case 0 when way.X > 0:
                Wrap("Wrap1", Sfx.WrapperIsFolded);
                Ask(ToTheLeft, Lines.NowTheOtherSide);
                break;
            case 1 when way.X < 0:
                Wrap("Wrap2", Sfx.WrapperIsFolded);
                Ask(Up, Lines.RollItUp);
                break;
            case 2 when way.Y > 0:
                Wrap("FinalWrap", Sfx.RollsUp);
                SwitchWrapInputDetectors(false);
                indicationUISetController.SwitchIndicationUISetController(false);
                indicationUISetController.UpdateIndex(ToTheRight);
                break;
            case > 2:
                SwitchWrapInputDetectors(false);
                break;
        }
    }

    private void Wrap(string trigger, string sound)
    {
        springRollAnimator.Trigger(trigger);
        AudioManager.Play(sound, AudioPlayMode.Multiple);
        wrapIndex++;
        Refusal.On(mianTuanMeshRenderer.Object).Succeeded();
    }

    public void OnWrappingCompleted()
    {
        isWrappingCompleted = true;
        currentResult = Templates.Create(resultSpringRollPrefab, generalParent);
        (currentResult.WorldAt, currentResult.WorldTurn) = (mianTuanJoint.WorldAt, Quaternion.Identity);
        currentResult.Get<Body>()!.IsHeld = true;
        BannerComponent.AddBannerComponentVector3(currentResult, new(220, 110, 0));
        mianTuanMeshRenderer.IsOn = false;
    }
}
