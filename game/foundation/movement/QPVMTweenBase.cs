namespace Kitchen.Foundation.Movement;

public enum TweenerStyle
{
    Once,
    Loop,
    PingPong,
}

/// <summary>
/// Moves one value of one thing. Unlike the engine's tweens it can be stopped, scrubbed, played backwards and moved on by
/// single frames, and it rests while its object is off.
/// </summary>
public abstract class QPVMTweenBase : Component
{
    private const int RandomSlices = 10;

    public SceneObject? targetTransform { get; set; } // its own object unless given
    public bool autoPlay { get; set; }
    public bool useCurrentValueAsStartingValue { get; set; }
    public bool useRelativeValueBasedOnStartingValue { get; set; } // from and to count from where the thing was at first
    public bool generateRandomCurveBasedOnFromAndTo { get; set; }
    public Vector3 fromValue { get; set; }
    public Vector3 toValue { get; set; }
    public Curve animationXCurve { get; set; } = Curve.Linear();
    public Curve animationYCurve { get; set; } = Curve.Linear();
    public Curve animationZCurve { get; set; } = Curve.Linear();
    public TweenerStyle style { get; set; }
    public float startDelay { get; set; }
    public float duration { get; set; } = 1;
    public Action? tweenEndEvent { get; set; } // when a single play has ended

    /// <summary>So many frames a tween moves on that doesn't play.</summary>
    public int playingFramesNumber { get; set; }
    public bool isTweenerPlaying { get; private set; }
    public bool isPlayingReverse { get; private set; }
    protected bool isCurrentAnimationBackwards { get; private set; }
    protected Vector3 startingValue { get; set; }
    protected Vector3 currentValue { get; private set; }
    protected Vector3 diffValue { get; private set; }
    public float accumulatedTime { get; private set; } // the start delay included

    private Running? burst;

    /// <summary>What it moves, as far as that has three parts.</summary>
    protected abstract Vector3 Value { get; set; }
    protected virtual bool CanBurst => true;
    protected virtual bool CanBeRelative => true;
    protected SceneObject Target => targetTransform!;

    private Vector3 Start => useRelativeValueBasedOnStartingValue ? fromValue + startingValue : fromValue;

    // ---- playing

    public QPVMTweenBase Init(Vector3 start, Vector3 end, float time, float delay, bool autoPlay = false)
    {
        (fromValue, toValue, duration, startDelay) = (start, end, time, delay);
        Init();
        if (autoPlay)
            PlayWithDelay();
        return this;
    }

    public QPVMTweenBase InitAutoDestroyGO(Vector3 start, Vector3 end, float time, float delay, bool autoPlay = false)
    {
        Init(start, end, time, delay, autoPlay);
        tweenEndEvent += () =>
        {
            Object.IsOn = false;
            Object.Destroy();
        };
        return this;
    }

    public QPVMTweenBase InitAutoDestroyComponent(
        Vector3 start,
        Vector3 end,
        float time,
        float delay,
        bool autoPlay = false
    )
    {
        Init(start, end, time, delay, autoPlay);
        tweenEndEvent += () => Destroy();
        return this;
    }

    public QPVMTweenBase InitWithEndEvent(
        Vector3 start,
        Vector3 end,
        float time,
        float delay,
        Action endEvent,
        bool autoPlay = false
    )
    {
        tweenEndEvent = endEvent;
        return Init(start, end, time, delay, autoPlay);
    }

    /// <summary>At once, without the start delay.</summary>
    public void Play() => Begin(reverse: false, at: startDelay);

    public void PlayWithDelay() => Begin(reverse: false, at: 0);

    public void PlayReverse() => Begin(reverse: true, at: startDelay);

    public void PauseTweener() => isTweenerPlaying = false;

    public void ResumeTweener() => isTweenerPlaying = true;

    private void Begin(bool reverse, float at)
    {
        Init();
        (isPlayingReverse, isTweenerPlaying, accumulatedTime) = (reverse, true, at);
    }

    // ---- scrubbing

    public void ResetTweener() => (accumulatedTime, diffValue) = (0, toValue - fromValue);

    public void SetToBeginning() => accumulatedTime = startDelay;

    public void SetToEndding() => accumulatedTime = startDelay + duration;

    public void SetToPercentagePoint(float p)
    {
        accumulatedTime = startDelay + Math.Clamp(p, 0, 1) * duration;
        CalculateCurrentValue();
        UpdateTweener();
    }

    public float GetCurrentPercentage() => Math.Clamp(Share(accumulatedTime - startDelay), 0, 1);

    public void BurstTweenBasedOnFrames(int n) => playingFramesNumber = n;

    public Routine BurstTweenBasedOnFramesRoutine(int n)
    {
        isTweenerPlaying = true;
        for (; n > 0; n--)
            yield return null;
        (isTweenerPlaying, burst) = (false, null);
    }

    public void BurstTweenBasedOnTime(float t)
    {
        burst?.Stop();
        burst = Run(BurstTweenBasedOnTimeRoutine(t));
    }

    public Routine BurstTweenBasedOnTimeRoutine(float t)
    {
        isTweenerPlaying = true;
        yield return Wait.Seconds(t);
        (isTweenerPlaying, burst) = (false, null);
    }

    // ---- frame by frame

    protected override void Created() => targetTransform ??= Object;

    protected override void FirstFrame()
    {
        PreStart();
        Init();
        isTweenerPlaying |= autoPlay;
    }

    protected override void Update()
    {
        if (!isTweenerPlaying)
        {
            if (!CanBurst || playingFramesNumber < 1)
                return;
            playingFramesNumber--;
        }
        accumulatedTime += Time.Delta;
        CalculateCurrentValue();
        UpdateTweener();
    }

    /// <summary>Reads where the thing is before it is first moved.</summary>
    protected virtual void PreStart()
    {
        if (CanBeRelative)
            startingValue = Value;
        if (useCurrentValueAsStartingValue)
            fromValue = Value;
    }

    protected void Init()
    {
        accumulatedTime = 0;
        (currentValue, diffValue) = (Start, toValue - fromValue);
        if (!generateRandomCurveBasedOnFromAndTo)
            return;
        GenerateRandomCurve(animationXCurve, RandomSlices);
        GenerateRandomCurve(animationYCurve, RandomSlices);
        GenerateRandomCurve(animationZCurve, RandomSlices);
    }

    protected virtual void CalculateCurrentValue()
    {
        if (accumulatedTime < startDelay)
            return;
        if (accumulatedTime > startDelay + duration)
            PassEnd();
        currentValue = new(
            GetValueBasedOnAnimationCurve(animationXCurve, diffValue.X, Start.X),
            GetValueBasedOnAnimationCurve(animationYCurve, diffValue.Y, Start.Y),
            GetValueBasedOnAnimationCurve(animationZCurve, diffValue.Z, Start.Z)
        );
        PostCurrentValueCalculation();
    }

    private void PassEnd()
    {
        accumulatedTime -= duration;
        if (style == TweenerStyle.PingPong)
            isCurrentAnimationBackwards = !isCurrentAnimationBackwards;
        if (style != TweenerStyle.Once)
            return;
        isTweenerPlaying = false;
        SetToEndding();
        tweenEndEvent?.Invoke();
    }

    protected virtual void PostCurrentValueCalculation() { }

    protected virtual void UpdateTweener()
    {
        if (accumulatedTime > startDelay || (duration <= 0 && accumulatedTime == startDelay))
            Value = currentValue;
    }

    protected virtual float GetValueBasedOnAnimationCurve(Curve curve, float diff, float from)
    {
        float share = Share(accumulatedTime - startDelay);
        return from + curve.At(isCurrentAnimationBackwards == isPlayingReverse ? share : 1 - share) * diff;
    }

    /// <summary>A movement without a length is at its end.</summary>
    private float Share(float elapsed) => duration > 0 ? elapsed / duration : 1;

    protected static void GenerateRandomCurve(Curve curve, int slices)
    {
        while (curve.Count > 0)
            curve.RemoveAt(0);
        for (int i = 0; i <= slices; i++)
            curve.Add(new((float)i / slices, Chance.Real()));
    }
}
