using System.Diagnostics;
using Kitchen.Foundation.Singletons;

namespace Kelvo.Product;

/// <summary>How long the child plays at a stretch. A break of more than half a minute ends it.</summary>
public sealed class PlayTimeAnalysis : Singleton<PlayTimeAnalysis>
{
    public const string PLAYER_PREF_KEY = "play_time_analysis_final_play_time"; // of the last game, told by the next one
    private const float LongBreak = 30; // seconds

    private float timeMark, // when this stretch began
        lastPauseTime;
    private long pausedAt; // the game's own clock stands still while its window is away

    public event Action<float>? OnPlayTimeSectionEnds;

    public static void Init(Action<float> playTimeSectionEndsCallback) =>
        SceneObject.Create("[PlayTimeAnalysis]").Add<PlayTimeAnalysis>().OnPlayTimeSectionEnds +=
            playTimeSectionEndsCallback;

    protected override void Created()
    {
        base.Created();
        if (Instance != this)
        {
            Object.Destroy();
            return;
        }
        timeMark = Time.Real;
        Object.KeepAcrossScenes();
        Game.Paused += Pause;
        Game.Resumed += Resume;
    }

    protected override void FirstFrame()
    {
        float last = Saved.Real(PLAYER_PREF_KEY);
        if (last <= 0)
            return;
        OnPlayTimeSectionEnds?.Invoke(last);
        Saved.Set(PLAYER_PREF_KEY, 0f);
    }

    private void Pause()
    {
        Saved.Set(PLAYER_PREF_KEY, Time.Real - timeMark);
        (lastPauseTime, pausedAt) = (Time.Real, Stopwatch.GetTimestamp());
    }

    private void Resume()
    {
        double away = Math.Max(Time.Real - lastPauseTime, Stopwatch.GetElapsedTime(pausedAt).TotalSeconds);
        if (away <= LongBreak)
            return;
        Log.Info($"上次单次时长:{lastPauseTime - timeMark}");
        OnPlayTimeSectionEnds?.Invoke(lastPauseTime - timeMark);
        timeMark = Time.Real;
    }
}
