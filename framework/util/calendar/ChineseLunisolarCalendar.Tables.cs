/*
 * Holds the month table and the solar term data, and works out from the table when each year
 * begins. FindNewYears walks through the years once, adding up month lengths, and the constructor
 * in the other part of the class uses the result to find the year of a date. Index i stands for
 * the year YearBefore + i in both arrays.
 */
namespace Kelvo.Zanbo;

/// <summary>What nobody can compute: the length of each month. The rest follows.</summary>
public sealed partial class ChineseLunisolarCalendar
{
    /// <summary>
    /// Fills index 0 as well, so that the first real year has index 1. That entry is no month data,
    /// and the constructor rejects index 0.
    /// </summary>
    private const int YearBefore = 1887; // the tables begin with it

    /// <summary>A bit for each month, the first one highest: 30 days or 29. Above them the month that a leap month follows, or 0.</summary>
    // csharpier-ignore
    private static readonly int[] _lunar_month_days =
    [
        YearBefore,
        5780, 5802, 19157, 2742, 50359, 1198, 2646, 46378, // 1888
        7466, 3412, 30122, 5482, 67949, 2396, 5294, 43597, // 1896
        6732, 6954, 36181, 2772, 4954, 18781, 2396, 54427, // 1904
        5274, 6730, 47781, 5800, 6868, 21210, 4790, 59703, // 1912
        2350, 5270, 46667, 3402, 3496, 38325, 1388, 4782, // 1920
        18735, 2350, 52374, 6804, 7498, 44457, 2906, 1388, // 1928
        29294, 4700, 63789, 6442, 6804, 56138, 5802, 2772, // 1936
        38235, 1210, 4698, 22827, 5418, 63125, 3476, 5802, // 1944
        43701, 2484, 5302, 27223, 2646, 70954, 7466, 3412, // 1952
        54698, 5482, 2412, 38062, 5294, 2636, 32038, 6954, // 1960
        60245, 2772, 4826, 43357, 2394, 5274, 39501, 6730, // 1968
        72357, 5800, 5844, 53978, 4790, 2358, 38039, 5270, // 1976
        87627, 3402, 3496, 54708, 5484, 4782, 43311, 2350, // 1984
        3222, 27978, 7498, 68965, 2904, 5484, 45677, 4700, // 1992
        6444, 39573, 6804, 6986, 19285, 2772, 62811, 1210, // 2000
        4698, 47403, 5418, 5780, 38570, 5546, 76469, 2420, // 2008
        5302, 51799, 2646, 5414, 36501, 3412, 5546, 18869, // 2016
        2412, 54446, 5276, 6732, 48422, 6822, 2900, 28010, // 2024
        4826, 92509, 2394, 5274, 55883, 6730, 6820, 47956, // 2032
        5812, 2778, 18779, 2358, 62615, 5270, 5450, 46757, // 2040
        3492, 5556, 27318, 4718, 67887, 2350, 3222, 52554, // 2048
        7498, 3428, 38252, 5468, 4700, 31022, 6444, 64149, // 2056
        6804, 6986, 43861, 2772, 5338, 35421, 2650, 70955, // 2064
        5418, 5780, 54954, 5546, 2740, 38074, 5302, 2646, // 2072
        29991, 3366, 61011, 3412, 5546, 43445, 2412, 5294, // 2080
        35406, 6732, 72998, 6820, 6996, 52586, 2778, 2396, // 2088
        38045, 5274, 6698, 23333, 6820, 64338, 5812, 2746, // 2096
        43355, 2358, 5270, 39499, 5450, 79525, 3492, 5548, // 2104
    ];

    /// <summary>The day on which each year begins, packed as year, month and day.</summary>
    private static readonly int[] _solar_1_1 = FindNewYears();

    // ---- solar terms

    private const double YearInMinutes = 525948.76;
    /// <summary>
    /// A term lies at this moment plus YearInMinutes for each year since 1900 plus its entry in
    /// sTermInfo. For 1900 and entry 1, 21208 minutes are 14 days, 17 hours and 28 minutes, which
    /// gives January 20, 19:33.
    /// </summary>
    private static readonly DateTime FirstTerm = new(1900, 1, 6, 2, 5, 0);

    /// <summary>Minutes from a year's first term.</summary>
    // csharpier-ignore
    private static readonly int[] sTermInfo =
    [
        0, 21208, 42467, 63836, 85337, 107014, 128867, 150921,
        173149, 195551, 218072, 240693, 263343, 285989, 308563, 331033,
        353350, 375494, 397447, 419210, 440795, 462224, 483532, 504758 ,
    ];

    // csharpier-ignore
    private static readonly string[] _lunarHolidayName =
    [
        "小寒", "大寒", "立春", "雨水", "惊蛰", "春分", "清明", "谷雨", "立夏", "小满", "芒种", "夏至",
        "小暑", "大暑", "立秋", "处暑", "白露", "秋分", "寒露", "霜降", "立冬", "小雪", "大雪", "冬至",
    ];

    /// <summary>
    /// The 13 low bits belong to the months, so the shift drops them: 19157 &gt;&gt; 13 is 2, a
    /// leap month after the second.
    /// </summary>
    private static int LeapMonthOf(int i) => GetBitInt(_lunar_month_days[i], 4, 13);

    /// <summary>`number` counts a leap month, too.</summary>
    private static int LengthOf(int i, int number) => 29 + GetBitInt(_lunar_month_days[i], 1, 13 - number);

    /// <summary>
    /// With the year highest and the day lowest, packed dates compare like dates, which the
    /// constructor relies on. 1888-02-12 becomes 966656 + 64 + 12 = 966732.
    /// </summary>
    private static int Pack(DateTime day) => day.Year << 9 | day.Month << 5 | day.Day;

    private static DateTime Unpack(int day) => new(GetBitInt(day, 12, 9), GetBitInt(day, 4, 5), GetBitInt(day, 5, 0));

    /// <summary>
    /// Runs as a static initializer, in textual order, so _lunar_month_days must stay declared
    /// above _solar_1_1.
    /// </summary>
    private static int[] FindNewYears()
    {
        int[] days = new int[_lunar_month_days.Length];
        days[0] = YearBefore;
        // The first day of the first year in the table. Later years build on it, so a wrong month
        // length would shift every new year after it.
        var day = new DateTime(1888, 2, 12);
        for (int i = 1; i < days.Length; i++)
        {
            days[i] = Pack(day);
            int months = LeapMonthOf(i) == 0 ? 12 : 13;
            for (int number = 1; number <= months; number++)
                day = day.AddDays(LengthOf(i, number));
        }
        return days;
    }
}
