using Kitchen.Foundation.Movement;

namespace Kitchen.Blocks.Condiments;

public enum PouringDirection
{
    Left,
    Right,
}

/// <summary>A jug or bowl that a press and a slide to one side empties. The mixer has containers of its own.</summary>
public sealed class PourIngredient : Component, IPressed, IReleased
{
    private const float EffectTime = 0.5f; // seconds from the first drops until it really falls

    public Collider? triggerCollider { get; set; } // its own unless given
    public bool hasStartedPouring { get; private set; }
    public bool hasFinishedPouring { get; private set; }
    public float pourDelay { get; private set; } // seconds until the first drops
    public float pourDuration { get; private set; } // seconds, all in all
    public PouringDirection pourDirection { get; private set; }
    public Camera? referenceCamera { get; private set; }
    public Action? pouringStartEvent { get; private set; }
    public Action? pouringFinishEvent { get; private set; }

    private SceneObject containerTweenParent = null!,
        ingredientParent = null!,
        effectParent = null!;
    private readonly List<QPVMTweenBase> containerTweeners = [],
        ingredientParentTweeners = [];
    private Vector2 pointerDownPosition;
    private int? finger; // that holds it

    protected override void Created()
    {
        triggerCollider ??= Object.Get<Collider>();
        containerTweenParent = Object["ContainerTweenParent"];
        ingredientParent = Object["IngredientParent"];
        effectParent = Object["EffectParent"];
        (pourDelay, pourDuration) = (0.5f, 2);
    }

    public void Reset(
        Camera camera,
        Collider collider,
        float delay,
        float duration,
        PouringDirection direction,
        Action? startAction,
        Action? finishAction
    )
    {
        (pourDelay, pourDuration, pourDirection, referenceCamera) = (delay, duration, direction, camera);
        hasStartedPouring = hasFinishedPouring = false;
        Object.Angles = default;
        ingredientParent.Pose = Pose.None;
        Gather(containerTweenParent, containerTweeners);
        Gather(ingredientParent, ingredientParentTweeners);
        (pouringStartEvent, pouringFinishEvent) = (startAction, finishAction);

        static void Gather(SceneObject from, List<QPVMTweenBase> into)
        {
            into.Clear();
            into.AddRange(from.Components.OfType<QPVMTweenBase>());
        }
    }

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    public void OnPointerDown(Touch touch)
    {
        if (
            finger != null
            || triggerCollider.Alive()?.Hit(referenceCamera!.Ray(touch.At), referenceCamera.Far, out _) != true
        )
            return;
        (pointerDownPosition, finger) = (touch.At, touch.Finger);
    }

    public void OnPointerUp(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        finger = null;
        float way = touch.At.X - pointerDownPosition.X;
        if (pourDirection == PouringDirection.Left ? way < 0 : way > 0)
            PlayPourIngredientAnimation();
    }

    public void PlayPourIngredientAnimation()
    {
        triggerCollider.Alive()?.IsOn = false;
        if (!hasFinishedPouring)
            Run(Pour());
    }

    private Routine Pour()
    {
        foreach (var tween in containerTweeners)
            tween.Play();
        foreach (var tween in ingredientParentTweeners)
            tween.Play();
        yield return Wait.Seconds(pourDelay);
        foreach (var effect in effectParent.AllBelow<Particles>())
            effect.Play(withBelow: false);
        yield return Wait.Seconds(EffectTime);
        hasStartedPouring = true;
        pouringStartEvent?.Invoke();
        yield return Wait.Seconds(pourDuration - pourDelay - EffectTime);
        hasFinishedPouring = true;
        pouringFinishEvent?.Invoke();
    }
}
