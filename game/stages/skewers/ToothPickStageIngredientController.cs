using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Skewers;

/// <summary>A piece of food on its way to the stick. It slides on as soon as the finger touches that.</summary>
public sealed class ToothPickStageIngredientController : SlideInputDetector
{
    private const float Nearer = 0.8f; // while it is carried, of its distance from the camera

    public required string voiceKey { get; set; }
    public float voiceLength { get; set; } = 1; // seconds in which no other piece speaks
    public required SceneObject subModel { get; set; } // the same piece for the grill
    public string animatorTriggerKey { get; set; } = "";

    private Animator? animator;
    private float distanceToCamera;
    private Vector2 held; // where the finger is
    private Vector3 originalPosition,
        home; // the same within its parent
    private bool canDrag = true;
    private bool isDragging;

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
        if (isDragging || !canDrag || ToothPickCameraController.instance is not { } view || Stage is not { } stage)
            return;
        base.OnPointerDown(touch);
        isDragging = true;
        Sounds.Take();
        (originalPosition, home) = (Object.WorldAt, Object.At);
        distanceToCamera = Nearer * Vector3.Distance(view.Object.WorldAt, originalPosition);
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
        Object.WorldAt = Camera.FromScreen(new(held, distanceToCamera));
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
        canDrag = isDragging = false;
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
        isDragging = false;
        Object.At = home;
        Sounds.GoesHome();
        Stage?.OnDragFoodPointerUp();
    }
}
