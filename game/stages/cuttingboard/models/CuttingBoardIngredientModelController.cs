using Kitchen.Foundation.Input;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>On food that is handled in a way of its own. The step waits until it has finished.</summary>
public abstract class CuttingBoardIngredientModelController : Component
{
    public bool isAnimationFinished { get; protected set; }

    protected Animator? animator { get; private set; }

    /// <summary>Before that no finger counts, however fast.</summary>
    protected bool HasLanded => Object.Parent == CuttingBoardSubController.instance?.ingredientComponentParent;

    protected override void Created()
    {
        animator = Object.Get<Animator>();
        Reset();
    }

    public virtual void Reset() => isAnimationFinished = false;

    public virtual void OnSlidePointerDown(SlideInputDetector detector) { }

    public virtual void OnSlidePointerUp(SlideInputReceiver finger) { }

    public void SetTrigger(string name) => animator.Alive()?.Trigger(name);
}
