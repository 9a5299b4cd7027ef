using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Skewers;

/// <summary>A piece of food on its way to the stick. It slides on as soon as the finger touches that.</summary>
public sealed class ToothPickStageIngredientController : SlideInputDetector
{
    public required string voiceKey { get; set; }
    public float voiceLength { get; set; } = 1; // seconds in which no other piece speaks
    public required SceneObject subModel { get; set; } // the same piece for the grill
    public string animatorTriggerKey { get; set; } = "";

    public bool isDragging => hand.IsHeld;
    public float distanceToCamera => hand.Distance;
    public Vector3 originalPosition => hand.Origin;

    private Animator? animator;
    private readonly InHand hand = new();
    private Vector2 held; // where the finger is
    private bool canDrag = true;

    private static ToothPickStageSubConroller? Stage => ToothPickStageSubConroller.instance;

    protected override void Created()
    {
        base.Created();
        animator = Object.Get<Animator>();
        subModel.IsOn = false;
        subModel.Get<Renderer>()!.Material.Set(LookValue.Degree, 0);
    }

    public override void OnPointerDown(Touch touch)
    {
        if (isDragging || !canDrag || ToothPickCameraController.instance == null || Stage is not { } stage)
            return;
        base.OnPointerDown(touch);
        Sounds.Take();
        hand.Take(Object, touch.At);
        stage.OnDragFoodPointerDown(this);
        stage.PlayVoice(voiceKey, voiceLength, 0);
        OnDrag(touch);
    }

    public override void OnDrag(Touch touch)
    {
        if (!isDragging || !IsMine(touch) || Stage is not { } stage)
            return;
        base.OnDrag(touch);
        held = touch.At;
        hand.Follow(held);
        Land(stage);
    }

    /// <summary>The next stick may come to a finger that waits for it.</summary>
    protected override void Update()
    {
        if (isDragging && Stage is { } stage)
            Land(stage);
    }

    private void Land(ToothPickStageSubConroller stage)
    {
        if (stage.StickCollider?.Hit(Camera.Ray(held), Camera.Far, out _) != true)
            return;
        canDrag = false;
        hand.Leave();
        stage.OnDrggedIngredientTouchesToothpick(this);
        animator.Alive()?.Trigger(animatorTriggerKey);
        AudioManager.Play(Sfx.PushedOn, AudioPlayMode.Multiple);
    }

    public override void OnPointerUp(Touch touch)
    {
        bool isMine = IsMine(touch);
        base.OnPointerUp(touch);
        if (!isDragging || !isMine)
            return;
        hand.GoHome();
        Stage?.OnDragFoodPointerUp();
    }
}
