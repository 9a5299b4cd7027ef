using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>The loading screen: a dish hops up and down, and comes back as another one each time.</summary>
public sealed class LoadingScene : Component
{
    // how flat it lands, and how soon it is round again
    private const float Squash = 0.2f;
    private const float Soft = 4;
    private const float Pop = 0.12f; // the part of a hop in which it comes, and goes
    private const float Calm = 0.35f; // seconds between two dishes at least: more than three a second would be a flicker

    // it was nudged
    private const float Tilt = 14; // degrees
    private const float TiltTime = 0.3f; // seconds

    public required Picture vegitable { get; init; }
    public required Picture shadow { get; init; }
    public required Image[] vegSprites { get; init; }
    public required Curve flyCurve { get; init; }
    public float flyTime { get; init; } = 1;
    public float flyHeight { get; init; } = 128;

    private int currentIndex;
    private float accumulatedTime,
        changedAt; // in this hop

    protected override void FirstFrame()
    {
        vegSprites.Shuffle();
        UpdateSprite();
    }

    protected override void Update()
    {
        accumulatedTime += Time.Delta;
        if (accumulatedTime > flyTime)
        {
            accumulatedTime = changedAt = 0;
            currentIndex++;
            UpdateSprite();
        }
        float height = flyCurve.At(accumulatedTime / flyTime),
            flat = Squash * Math.Max(0, 1 - Soft * height);
        vegitable.Place = new(0, flyHeight * height);
        float size = Math.Min(1, Math.Min(accumulatedTime, flyTime - accumulatedTime) / (Pop * flyTime));
        vegitable.Object.Scale = new(size * (1 + flat), size * (1 - flat), 1);
        shadow.Object.Scale = new(height);
    }

    /// <summary>Who can't wait taps: another dish! Just before or after another one the tap only nudges it.</summary>
    public void Next()
    {
        AudioManager.Play(Sfx.PopsUp, AudioPlayMode.Multiple);
        if (accumulatedTime - changedAt < Calm || flyTime - accumulatedTime < Calm)
        {
            Tweens.Value(0, 1, TiltTime, Nudge, Ease.Linear, owner: this);
            return;
        }
        changedAt = accumulatedTime;
        currentIndex++;
        UpdateSprite();
    }

    private void Nudge(float part) =>
        vegitable.Object.Angles = new(0, 0, Tilt * MathF.Sin(part * MathF.Tau) * (1 - part));

    public void UpdateSprite() => vegitable.Image = vegSprites[currentIndex % vegSprites.Length];
}

/// <summary>Lets go of what the last place has left behind.</summary>
public sealed class LoadingManager : Component
{
    protected override void FirstFrame() => Load();

    public static void Load() => Assets.Sweep();

    /// <summary>Lets a scene in that was held back, a frame later.</summary>
    public static Routine UntilLoaded(SceneLoad load)
    {
        yield return null;
        load.IsHeldBack = false;
    }
}
