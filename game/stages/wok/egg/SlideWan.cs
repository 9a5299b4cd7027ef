using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>
/// The bowl of beaten egg. It slides in beside the pan; drawn over the pan it pours by itself and leaves again. Until then only
/// what is seen of it goes with the finger.
/// </summary>
public sealed class SlideWan : BaseDrag, IstirFryInterface
{
    private const float Way = 1;
    private const float SlideTime = 1.5f;
    private const float PourTime = 2;
    private const float Pull = 0.1f; // of the screen, before it pours

    public required Particles effect { get; init; }
    public string voiceKey { get; init; } = "";
    public Action? StartPlay { get; set; } // it begins to pour
    public bool dragComplete { get; private set; } // it has poured

    private Animator? anim;
    private SceneObject foodCollider = null!,
        pan = null!;
    private Action? complete;
    private Vector2 StartPosi;
    private readonly Lift lift = new();

    protected override void FirstFrame()
    {
        base.FirstFrame();
        anim = Object.Get<Animator>();
    }

    public void StartSteps(Action OnComplete)
    {
        var index = Scene.First<StirFryDragFoodIndex>()!;
        (foodCollider, pan) = (index.foodCollider, index.foodParent);
        complete = OnComplete;
        Object.IsOn = true;
        Move();
    }

    public void Move()
    {
        var rest = Object.WorldAt;
        Object.WorldAt = rest - Way * Vector3.UnitX;
        Object.MoveTo(rest, SlideTime);
    }

    protected override void DragBegin(SceneObject obj)
    {
        if (voiceKey != "")
            Sounds.Answer(voiceKey);
        StartPosi = Pointer.At / Window.Size;
        lift.Begin(Object);
    }

    protected override void DragOver()
    {
        Sounds.GoesHome();
        Object.FlyFrom(Object.WorldAt);
        lift.ShowTheWay(Object, foodCollider);
    }

    protected override void OnDraging(Vector3 posi)
    {
        if (dragComplete)
            return;
        lift.Raise(posi, pan, Camera, Time.Delta, beside: posi - Object.WorldAt);
        if (Vector2.Distance(Pointer.At / Window.Size, StartPosi) <= Pull || !FFU.DoRaycastFromMouseAll(foodCollider))
            return;
        isDrag = false;
        if (anim == null)
            return;
        anim.Trigger("Play");
        lift.HandOver(BowlActs.Arrives);
        StartPlay?.Invoke();
        Tweens.Call(0, PlayEffect, this);
        Tweens.Call(PourTime, MoveOut, this);
        dragComplete = true;
    }

    public void PlayEffect()
    {
        AudioManager.Play(Sfx.EggPours, AudioPlayMode.Multiple);
        effect.Play();
    }

    public void MoveOut()
    {
        complete?.Invoke();
        Object["dj_jidanyeti"].IsOn = false;
        Object.MoveTo(Object.WorldAt - Way * Vector3.UnitX, SlideTime);
    }
}
