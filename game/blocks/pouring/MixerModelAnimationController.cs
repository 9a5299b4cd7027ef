using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Pouring;

/// <summary>A bag or a cup that stands ready. A swipe tips it, and it pours by itself, once.</summary>
public class MixerModelAnimationController : Component, IPressed, IReleased, IDragged
{
    public enum SlideDirection
    {
        left,
        right,
        up,
        down,
    }

    private const float ScreenHeight = 768; // on which the length of a swipe counts

    public string voiceKey { get; set; } = "";
    public SlideDirection inputMethod { get; init; }
    public required Animator animator { get; init; }
    public required SceneObject effect { get; init; } // what comes out
    public required Collider triggerCollider { get; init; }
    public float targetSlideDistance { get; init; } = 60;
    public string initialTriggerName { get; init; } = "";

    /// <summary>A hand that shows the swipe, as long as nobody has done it.</summary>
    public SceneObject? Hint { get; init; }

    public bool hasAnimationStarted { get; protected set; }
    public bool hasAnimationFinished { get; protected set; }
    public List<QPVMTweenBase> pourTweenList { get; init; } = [];
    public bool isPointerDown { get; private set; }
    public float accumulatedHorizontalDistance { get; private set; }
    public float accumulatedVerticalDistance { get; private set; }

    /// <summary>Whether a finger can move it now.</summary>
    public bool draggable
    {
        get;
        set
        {
            if (value && !field)
                Pointer.BeginAnew(); // whoever has it already needn't take it again
            field = value;
            Hint.Alive()?.IsOn = value;
        }
    }

    private Vector2 ToPour =>
        inputMethod switch
        {
            SlideDirection.left => -Vector2.UnitX,
            SlideDirection.right => Vector2.UnitX,
            SlideDirection.up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };

    private int finger;

    protected override void Created()
    {
        SwitchEffect(false);
        hasAnimationStarted = hasAnimationFinished = false;
        Hint.Alive()?.IsOn = draggable;
    }

    public void AddToPourTweenList(QPVMTweenBase tween) => pourTweenList.Add(tween);

    public void SwitchEffect(bool state) => effect.IsOn = state;

    public void SetBool(string key, bool value) => animator.Set(key, value);

    public void SetTrigger(string key) => animator.Trigger(key);

    void IPressed.Pressed(Touch touch) => OnPointerDown(touch);

    void IReleased.Released(Touch touch) => OnPointerUp(touch);

    void IDragged.Dragged(Touch touch) => OnDrag(touch);

    public virtual void OnPointerDown(Touch touch)
    {
        if (!draggable || isPointerDown || !triggerCollider.Hit(Camera.Ray(touch.At), Camera.Far, out _))
            return;
        (isPointerDown, finger) = (true, touch.Finger);
        accumulatedHorizontalDistance = accumulatedVerticalDistance = 0;
        Sounds.Take();
        Object.Rise();
        Sounds.Answer(voiceKey);
        Refusal.On(Object, ToPour).Begin();
    }

    public virtual void OnPointerUp(Touch touch)
    {
        if (touch.Finger == finger)
            isPointerDown = false;
    }

    public virtual void OnDrag(Touch touch)
    {
        if (!isPointerDown || touch.Finger != finger)
            return;
        accumulatedHorizontalDistance += touch.Way.X;
        accumulatedVerticalDistance += touch.Way.Y;
        float way = inputMethod switch
        {
            SlideDirection.left => -accumulatedHorizontalDistance,
            SlideDirection.right => accumulatedHorizontalDistance,
            SlideDirection.up => accumulatedVerticalDistance,
            SlideDirection.down => -accumulatedVerticalDistance,
            _ => 0,
        };
        if (way > MathF.Abs(targetSlideDistance) * Window.Size.Y / ScreenHeight)
        {
            Refusal.On(Object).Succeeded();
            StartAnimation();
        }
    }

    public virtual void StartAnimation()
    {
        triggerCollider.IsOn = isPointerDown = false;
        Hint.Alive()?.IsOn = false;
        animator.Trigger(initialTriggerName);
        hasAnimationStarted = true;
        foreach (var tween in pourTweenList)
            tween.Play();
    }

    public virtual void EndAnimation() { }
}
