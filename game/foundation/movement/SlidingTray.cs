using Kitchen.Foundation.Sound;

namespace Kitchen.Foundation.Movement;

/// <summary>A tray beside a stage: it brings what comes next and leaves again, on the way that its <see cref="QPVMTweenPosition"/> has.</summary>
public static class SlidingTray
{
    /// <summary>On a plate or in a bottle: below a thing of this name hangs what is taken from it.</summary>
    public const string Food = "IngredientParent";

    public static void SlideIn(this SceneObject tray)
    {
        tray.Get<QPVMTweenPosition>()!.Play();
        Sounds.Slide();
    }

    public static void SlideOut(this SceneObject tray)
    {
        tray.Get<QPVMTweenPosition>()!.PlayReverse();
        Sounds.Slide();
    }
}
