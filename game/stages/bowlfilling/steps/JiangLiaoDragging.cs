using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A bottle of sauce. A finger held down anywhere lets it pour; it leaves when its sauce has spread on the plate.</summary>
public sealed class JiangLiaoDragging : PlaneDragging, IBowlFiller, ICondiment
{
    private const string Sauce = "jiangliao"; // on the plate, with the movement that spreads it

    // seconds
    private const float LeaveTime = 0.5f;
    private const float GlideTime = 0.3f;

    // within its parent
    private static readonly Pose pouring = new(
        new(-0.062f, 0.1734f, 0.05136466f),
        World.Turn(new(0, 0, -35)),
        Vector3.One
    );

    /// <summary>What is seen of the bottle: it glides where the bottle jumps. `Pours`: its pose on it meanwhile.</summary>
    public required SceneObject Model { get; init; }
    public required Pose Pours { get; init; }
    public required Vector3 Away { get; init; } // where nobody sees it, from the middle
    public string voiceKey { get; init; } = "";

    public event EventHandler? OnComplete;

    private IBowl? bowl;
    private QPVMTweenScale? spreading;
    private Quaternion originRotation = Quaternion.Identity;
    private int count; // frames of pouring
    private Pose upright; // of the model

    bool ICondiment.CanDrag
    {
        get => CanDrag;
        set => Draggable = value;
    }

    private Particles Drops => Object.Children[0].GetBelow<Particles>()!;

    public void SetBowl(IBowl bowl) => this.bowl = bowl;

    /// <summary>A finger that is down already pours.</summary>
    protected override void BeginListening() { }

    protected override void OnStartDrag()
    {
        if (voiceKey != "")
            Sounds.Answer(voiceKey);
        Object.Get<Body>()?.IsHeld = true;
    }

    protected override void OnMouseButtonDown()
    {
        base.OnMouseButtonDown();
        originRotation = Object.Turn;
    }

    protected override void OnMouseButton()
    {
        if (count++ > 0)
            return;
        (Draggable, isDragging) = (false, false);
        upright = Model.Pose;
        Jump(pouring.At, pouring.Turn, Pours);
        spreading = (bowl as Component)?.Object.Find(Sauce)?.Get<QPVMTweenScale>();
        if (spreading == null)
            Log.Error($"There is no \"{Sauce}\" for {Object.Name} to pour.");
        spreading.Alive()?.Play();
        Drops.Play();
        AudioManager.Play(Sfx.SaucePours, AudioPlayMode.Multiple, delay: GlideTime);
    }

    /// <summary>The shortest taps end before anything can pour.</summary>
    protected override void OnMouseButtonUp()
    {
        base.OnMouseButtonUp();
        if (count == 0 && Pointer.WasLifted)
            Refusal.On(Model).Answer();
    }

    protected override void Update()
    {
        base.Update();
        if (count == 0 || !canDragInternally || isDragging || spreading.Alive() is { isTweenerPlaying: true })
            return;
        canDragInternally = false;
        Jump(Object.At, originRotation, upright);
        Drops.Stop();
        Object
            .MoveTo(Object.Parent!.ToWorld(Away), LeaveTime, Ease.InQuad)
            .With(ended: () => OnComplete?.Invoke(this, EventArgs.Empty));
    }

    private void Jump(Vector3 at, Quaternion turn, Pose model)
    {
        var seen = Model.Place;
        (Object.At, Object.Turn) = (at, turn);
        Model.Place = seen;
        Model.MoveTo(model, GlideTime);
    }
}
