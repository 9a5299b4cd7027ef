using System.Globalization;
using Kitchen.Foundation.Singletons;

namespace Kelvo.Product;

/// <summary>Remembers the day of the first play: the recipe book tells how long it took to own every dish.</summary>
public sealed class GameAnalytics : KSingleton<GameAnalytics>
{
    public const string FIRST_PLAY_DATE = "first_play_date";

    protected override void FirstFrame()
    {
        if (Saved.Text(FIRST_PLAY_DATE) == "")
            Saved.Set(FIRST_PLAY_DATE, Time.Date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
    }
}
