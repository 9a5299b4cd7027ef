using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>The oil bottle sinks in over the pan. The child leads it about, and the more it moves the more the pan shines.</summary>
public sealed class StirFryDragOil : BaseDrag, IstirFryInterface
{
    // where it comes from
    private const float Above = 2;
    private const float SinkTime = 1;

    private const float Smallest = 0.4f; // share of its size, when the bottle is empty
    private const float Shine = 0.5f; // of the oil, when all is in
    private const float LastDrops = 2; // seconds until the stream has run out
    private const float Swings = 0.3f; // seconds that it pours on once it stands still
    private const float ComeTime = 0.25f; // seconds, to a finger that has come down beside it
    private const string Counter = "oil";

    public required SceneObject OilComplete { get; init; }
    public required Particles particles { get; init; }
    public required SceneObject tour { get; init; }
    public required SceneObject Seen { get; init; } // of this object
    public required Action<SceneObject> Farewell { get; init; } // how that leaves at last
    public string voiceKey { get; init; } = "";
    public float dis { get; init; } = 0.1f;
    public float dragTime { get; set; } = 2; // seconds of moving

    public float timeDragged { get; private set; }

    /// <summary>Only a bottle that moves gives oil.</summary>
    public bool Pours => isDrag && Time.Now - lastMove < Swings;

    private readonly Advice turnIt = new(Lines.TurnItRoundAndRound);
    private Action? complete;
    private OilColor oilColor = null!;
    private InvisibleBounds? bounds;
    private BallCollider? touch;
    private float reach; // of a finger: it doesn't shrink with the bottle
    private float lastMove = float.NegativeInfinity;
    private bool isBeside; // a finger came down in the pan, not on the bottle
    private float away; // share of the way to it that is left
    private Vector3 startPosi,
        originScale;

    private float Part => timeDragged / dragTime;

    public void StartInit()
    {
        startPosi = Object.WorldAt;
        oilColor = OilComplete.Get<OilColor>()!;
        OilComplete.IsOn = false;
        bounds = Scene.First<InvisibleBounds>();
        if (bounds == null)
            Log.Error("未找到InvisibleBounds");
        if (dragTime <= 0)
            dragTime = 1;
        originScale = Object.Scale;
        touch = Object.Get<BallCollider>();
        reach = touch.Alive()?.Radius ?? 0;
    }

    public void StartSteps(Action OnComplete)
    {
        StartInit();
        complete = OnComplete;
        Object.IsOn = true;
        Object.WorldAt = startPosi + Above * Vector3.UnitY;
        Object
            .MoveTo(startPosi, SinkTime)
            .With(ended: () =>
            {
                particles.Play();
                tour.IsOn = true;
                if (!isDrag)
                    Pointer.BeginAnew(); // it was pressed where the bottle has come since
            });
        Sounds.Say(voiceKey, AudioPlayMode.Restart);
        CollectByTimes(0);
    }

    public static void CollectByTimes(int step) => KAnalysis.CollectByStep(37, step, 2, Counter, 3);

    protected override void Update()
    {
        base.Update();
        particles.Object.WorldAt = Object.WorldAt;
        turnIt.Watch(isInVain: isDrag && !Pours);
    }

    protected override void DragBegin(SceneObject obj)
    {
        OilComplete.IsOn = true;
        oilColor.SetAlpha(0);
        tour.IsOn = false;
        isBeside = touch != null && !FFU.DoRaycastFromMouseAll(touch);
        away = 1;
        Sounds.Take();
        Object.Rise();
    }

    protected override void OnDraging(Vector3 posi)
    {
        tour.IsOn = false;
        if (isBeside)
            away = Math.Max(away - Time.Delta / ComeTime, 0);
        var target = AtOwnHeight(posi + offset * (1 - away));
        if (bounds != null)
            target = bounds.Clamp(target, dis);
        if (target.IsNear(Object.WorldAt))
            return;
        timeDragged += Time.Delta;
        lastMove = Time.Now;
        Object.WorldAt = target;
        SetScale();
        if (timeDragged >= dragTime)
            Empty();
    }

    /// <summary>It stays where it was let go, and waits for the finger.</summary>
    protected override void DragOver() => tour.IsOn = true;

    public void SetScale()
    {
        float size = Math.Max(Smallest, 1 - Part);
        Object.Scale = originScale * size;
        touch.Alive()?.Radius = reach / size;
        oilColor.SetAlphaInstantly(Shine * Part);
    }

    private void Empty()
    {
        CollectByTimes(1);
        complete?.Invoke();
        complete = null;
        tour.Destroy();
        Seen.MoveUnder(Object.Parent);
        Farewell(Seen);
        Object.Destroy();
        Tweens.Call(LastDrops, () => particles.Object.Destroy(), particles);
    }
}
