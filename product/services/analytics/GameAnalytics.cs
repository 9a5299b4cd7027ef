using System.Globalization;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Singletons;

namespace Kelvo.Product;

/// <summary>
/// Counts starts and times of play, on this computer only, and remembers the day of the first play: the recipe book tells
/// how long it took to own every dish.
/// </summary>
public sealed class GameAnalytics : KSingleton<GameAnalytics>
{
    public const string FIRST_PLAY_DATE = "first_play_date";
    private const string Day = "yyyy-MM-dd";
    private const int LaunchEvent = 7;
    private const int PlayTimeEvent = 1;

    // minutes at which the bands of play time end
    private static readonly float[] bands = [0.5f, 1, 3, 5, 10, 15, 20, 25, 30, 35, 40, 50, 60];

    protected override void Created()
    {
        base.Created();
        if (Instance == this)
            Object.KeepAcrossScenes();
        else
            Object.Destroy();
    }

    protected override void FirstFrame()
    {
        TryRecordLaunchCount();
        if (Saved.Text(FIRST_PLAY_DATE) == "")
            Saved.Set(FIRST_PLAY_DATE, Today);
        PlayTimeAnalysis.Init(OnPlayTimeSection);
    }

    private static string Today => Engine.Time.Date.ToString(Day, CultureInfo.InvariantCulture);

    private static void OnPlayTimeSection(float t)
    {
        TryRecordLaunchCount();
        RecordTimeData(t);
    }

    private static void RecordTimeData(float t) => KAnalysis.CollectByAge(TimeBand(t), PlayTimeEvent);

    /// <summary>The counter goes on over the days; each new day is told how far it has come.</summary>
    private static void TryRecordLaunchCount()
    {
        string counter = KAnalysis.GetFullPrefKey("launch_times_single_day"),
            day = KAnalysis.GetFullPrefKey("date");
        int count = Saved.Whole(counter);
        if (Saved.Text(day) != Today)
        {
            if (count <= 0)
                Log.Info("启动次数0");
            else
                KAnalysis.CollectByAge(LaunchBand(count), LaunchEvent);
            Saved.Set(day, Today);
        }
        Saved.Set(counter, count + 1);
    }

    internal static string LaunchBand(int count) =>
        count switch
        {
            <= 10 => $"{count}",
            <= 15 => "10-15",
            <= 20 => "15-20",
            _ => "20+",
        };

    /// <summary>"0-30s", "30s-1m", "1m-3m" ... "60m+". The upper end belongs to a band.</summary>
    internal static string TimeBand(float seconds)
    {
        int band = Array.FindIndex(bands, end => seconds <= end * 60);
        return band switch
        {
            0 => "0-30s",
            1 => "30s-1m",
            -1 => "60m+",
            _ => string.Create(CultureInfo.InvariantCulture, $"{bands[band - 1]}m-{bands[band]}m"),
        };
    }
}
