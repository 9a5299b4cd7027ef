using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Foundation.Stage;

/// <summary>A button that slides in when a stage could end and waits until the child wants it to. Today each stage ends by itself.</summary>
public sealed class StageEndButtonController : Component
{
    private const float SlideTime = 0.5f;

    private static readonly PerGame<StageEndButtonController?> newest = new();

    public string uiClickKey { get; set; } = Sounds.BareKey(Sfx.Tap);

    private SceneObject effect = null!;
    private Animator? anim;
    private Element rectTransform = null!;
    private QPVMTweenBase tweener = null!;
    private Vector2 originPosition;
    private Action? stageEndUICallback;

    public static StageEndButtonController? instance => newest.Value.Alive();

    protected override void Created()
    {
        instance?.Object.Destroy();
        newest.Value = this;
        rectTransform = Object.Get<Element>()!;
        originPosition = rectTransform.Place;
        tweener = Object.Get<QPVMTweenUIAnchoredPosition>()!;
        anim = Object.Get<Animator>();
        effect = Object.Children[0];
        Reset();
    }

    public void Reset()
    {
        effect.IsOn = false;
        tweener.Init(new(originPosition, 0), Vector3.Zero, SlideTime, 0);
        rectTransform.Place = originPosition;
        stageEndUICallback = null;
        anim.Alive()?.IsOn = false;
    }

    public void DisplayStageEndUI(Action? callbackAction)
    {
        effect.IsOn = true;
        tweener.Play();
        stageEndUICallback = callbackAction;
        anim.Alive()?.IsOn = true;
    }

    public void OnStageEndUIClicked()
    {
        AudioManager.Play("audio/sfx/" + uiClickKey, AudioPlayMode.Multiple);
        effect.IsOn = false;
        tweener.PlayReverse();
        stageEndUICallback?.Invoke();
    }
}
