using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>
/// A bottle that a finger carries over a pot, a jar, a bowl. Held there it pours; once enough has come out it flies off when
/// it is let go, else it returns to its place and goes on the next time.
/// </summary>
public class CondimentV2Base : Component, ICondiment, ITaken
{
    private const float Reach = 10; // of a finger into the world
    private const float WayHome = 0.5f; // seconds

    // seconds until it leaves, on its way, until it counts as gone
    private const float Hesitates = 0.3f;
    private const float WayOff = 0.5f;
    private const float Gone = 0.9f;

    // shaking: so much up or down in a frame, and so long a rest is overlooked
    private const float Shake = 0.001f;
    private const float ShakeRest = 0.1f;

    public Collider? selfCollider { get; set; } // its own object's unless given
    public Collider? targetCollider { get; set; }
    public float zOffset { get; set; } = 0.5f; // towards +z while it is carried
    public float pourToleranceTime { get; set; } = 0.5f; // so long it may leave the target
    public required Particles pouringParticles { get; init; }
    public float pourParticlesDelay { get; set; } = 0.5f;
    public float completeDuration { get; set; } = 2;
    public Vector3 flyOffOffset { get; set; }
    public bool autoDestroyWhenCompleted { get; set; }
    public bool isLiquidCondiment { get; set; } // others pour only while they are shaken
    public bool canDrag { get; set; } = true;

    public event EventHandler? OnComplete;
    public event EventHandler? OnDragStart;
    public event EventHandler? OnDragEnd;
    public event EventHandler? OnInZone;
    public event EventHandler? OnSprayStart;
    public event EventHandler<CondimentPourEventArgs>? PourState;

    /// <summary>Is it over its target? Without one it never is.</summary>
    public Func<CondimentV2Base, bool>? PourDetectionCallback { get; set; } = DefaultDetectionCallback;
    public Action<CondimentV2Base, Vector3> PutBackFunction { get; set; } = DefaultPutBackFunction;

    /// <summary>Answers how many seconds later it is gone.</summary>
    public Func<CondimentV2Base, Vector3, float> FlyOffFunction { get; set; } = DefaultFlyOffFunction;

    public bool IsDragging { get; private set; }
    public bool CanDrag
    {
        get => canDrag && canDragInternally;
        set => canDrag = value;
    }
    bool ITaken.CanBeTaken => CanDrag;
    public float pourAccumulatedTime { get; private set; }

    /// <summary>Seconds over its target until it has poured enough.</summary>
    public float TimeToPour => pourParticlesDelay + completeDuration;

    protected bool canDragInternally { get; set; }

    private readonly PouringAdvice advice = new();
    private SoundSource? aud;
    private Vector3 origin,
        home, // the same within its parent, which may still be on its way
        dragOffset,
        lastPosition;
    private float pourOutsideTime,
        pourStateTimeRemain,
        dragTime;
    private bool beenInZoneOnce,
        pourState,
        sprayedOnce,
        isAwaited; // a finger wanted it on its way home

    protected override void FirstFrame()
    {
        selfCollider ??= Object.Get<Collider>();
        aud = Object.Get<SoundSource>();
        canDragInternally = true;
        pourOutsideTime = pourToleranceTime;
    }

    /// <summary>How much has come out: 1 is enough, and it may be more.</summary>
    public float GetCurrentProgress() => pourAccumulatedTime / completeDuration;

    protected override void Update()
    {
        if (canDrag && !canDragInternally && Pointer.WentDown)
            Await();
        isAwaited &= Pointer.IsDown;
        if (!CanDrag || (IsDragging && FFU.IsTouchCountGreaterOne()))
        {
            if (IsDragging)
                ReleaseDrag();
            return;
        }
        if (Pointer.WentDown || isAwaited)
            Grab();
        else if (Pointer.IsDown && IsDragging)
            Carry();
        if (Pointer.WentUp && IsDragging)
            ReleaseDrag();
    }

    /// <summary>Who takes it again before it is home has it as soon as it is there.</summary>
    private void Await()
    {
        isAwaited = selfCollider != null && FFU.IsFirstToTake(selfCollider.Object, Reach);
        dragOffset = BelowFinger(Object.WorldAt) - Object.WorldAt;
    }

    private bool IsBelowFinger() => selfCollider != null && FFU.DoRaycastFromMouse(selfCollider, Reach);

    private void Grab()
    {
        bool wasAwaited = isAwaited;
        isAwaited = false;
        if (!wasAwaited && !IsBelowFinger())
            return;
        (origin, home) = (Object.WorldAt, Object.At);
        if (!wasAwaited)
            dragOffset = BelowFinger(origin) - origin;
        UpdatePosition();
        Object.Rise(origin);
        IsDragging = true;
        Sounds.Take();
        OnDragStart?.Invoke(this, EventArgs.Empty);
    }

    private void Carry()
    {
        lastPosition = Object.WorldAt;
        UpdatePosition();
        if (PourDetectionCallback?.Invoke(this) != true)
        {
            if (!beenInZoneOnce)
                return;
            if (pourOutsideTime > 0)
                pourOutsideTime -= Time.Delta;
            else
                ReleaseDrag();
            return;
        }
        if (!beenInZoneOnce)
        {
            beenInZoneOnce = true;
            OnInZone?.Invoke(this, EventArgs.Empty);
        }
        pourOutsideTime = pourToleranceTime;
        dragTime += Time.Delta;
        if (dragTime <= pourParticlesDelay)
            return;
        UpdateParticles();
        if (pourState)
            Spray();
        advice.Watch(Object, hasEnough: GetCurrentProgress() > 1, pourState);
    }

    private void Spray()
    {
        pourAccumulatedTime += Time.Delta;
        if (aud.Alive() is { Clip: not null, IsPlaying: false } sound)
            sound.Play();
        if (sprayedOnce)
            return;
        sprayedOnce = true;
        OnSprayStart?.Invoke(this, EventArgs.Empty);
    }

    public virtual void UpdatePosition() => Object.WorldAt = BelowFinger(origin + zOffset * Vector3.UnitZ) - dragOffset;

    public virtual void UpdateParticles()
    {
        if (isLiquidCondiment)
        {
            if (!pourState)
                SetPourState(true);
            return;
        }
        bool isShaken = MathF.Abs(Object.WorldAt.Y - lastPosition.Y) > Shake;
        if (!pourState)
        {
            if (isShaken)
                SetPourState(true);
        }
        else if (isShaken)
            pourStateTimeRemain = ShakeRest;
        else if (pourStateTimeRemain > 0)
            pourStateTimeRemain -= Time.Delta;
        else
            SetPourState(false);
    }

    private void SetPourState(bool pours)
    {
        pourState = pours;
        if (pours)
            pouringParticles.Play();
        else
            Dry();
        PourState?.Invoke(this, new(pours));
    }

    private void Dry()
    {
        pouringParticles.Stop();
        aud.Alive()?.Stop();
    }

    public virtual void ReleaseDrag()
    {
        advice.End(wantsShaking: beenInZoneOnce && !isLiquidCondiment && GetCurrentProgress() <= 1);
        (dragTime, pourOutsideTime) = (0, pourToleranceTime);
        IsDragging = beenInZoneOnce = pourState = sprayedOnce = false;
        Dry();
        OnDragEnd?.Invoke(this, EventArgs.Empty);
        if (pourAccumulatedTime <= completeDuration)
        {
            PutBackFunction(this, Object.Parent?.ToWorld(home) ?? home);
            Sounds.GoesHome();
            return;
        }
        BannerComponent.RemoveLimit(Object);
        Tweens.Call(FlyOffFunction(this, Object.WorldAt + flyOffOffset), Complete, this);
    }

    private void Complete()
    {
        OnComplete?.Invoke(this, EventArgs.Empty);
        if (autoDestroyWhenCompleted)
            Object.Destroy();
    }

    // ---- what it does unless somebody says otherwise

    public static bool DefaultDetectionCallback(CondimentV2Base bottle) =>
        bottle.targetCollider.Alive() is { } target && FFU.DoRaycastFromMouseAll(target, Reach);

    public static void DefaultPutBackFunction(CondimentV2Base bottle, Vector3 origin)
    {
        bottle.canDragInternally = false;
        bottle
            .Object.MoveLocalTo(bottle.Object.Parent?.ToLocal(origin) ?? origin, WayHome)
            .With(ended: () => bottle.canDragInternally = true);
    }

    public static float DefaultFlyOffFunction(CondimentV2Base bottle, Vector3 point)
    {
        bottle.canDragInternally = false;
        bottle.Object.MoveTo(point, WayOff).With(delay: Hesitates);
        return Gone;
    }

    private Vector3 BelowFinger(Vector3 depthOf) => Camera.FromScreen(new(Pointer.At, Camera.ToScreen(depthOf).Z));
}

/// <summary>`Pour`: it begins to pour, or a shaker has stopped.</summary>
public sealed class CondimentPourEventArgs(bool pour) : EventArgs
{
    public bool Pour => pour;
}
