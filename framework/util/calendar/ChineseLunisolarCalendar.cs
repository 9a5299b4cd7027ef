namespace Kelvo.Zanbo;

public sealed class ChineseLunisolarCalendarException : Exception
{
    public ChineseLunisolarCalendarException(string message)
        : base(message) { }

    public ChineseLunisolarCalendarException(string message, Exception inner)
        : base(message, inner) { }
}

/// <summary>One date in the Chinese calendar, from 1888-02-12 to the end of 2111.</summary>
public sealed partial class ChineseLunisolarCalendar
{
    private const string HZNum = "零一二三四五六七八九";
    private const string _ganStr = "甲乙丙丁戊己庚辛壬癸";
    private const string _zhiStr = "子丑寅卯辰巳午未申酉戌亥";
    private const string _animalStr = "鼠牛虎兔龙蛇马羊猴鸡狗猪";
    private const string _nStr1 = "日一二三四五六七八九";
    private const string _nStr2 = "初十廿卅";

    // each with the first of its names
    private const int GanZhiStartYear = 1864;
    private const int AnimalStartYear = 1900;
    private static readonly DateTime GanZhiStartDay = new(1899, 12, 22);

    private static readonly string[] _monthString =
    [
        "出错",
        "正月",
        "二月",
        "三月",
        "四月",
        "五月",
        "六月",
        "七月",
        "八月",
        "九月",
        "十月",
        "十一月",
        "腊月",
    ];

    public ChineseLunisolarCalendar(DateTime dt)
    {
        OriginDateTime = dt;
        int i = dt.Year - YearBefore;
        if (i > 0 && i < _solar_1_1.Length && _solar_1_1[i] > Pack(dt))
            i--; // the new year is still to come
        if (i < 1 || i >= _solar_1_1.Length)
            throw new ArgumentOutOfRangeException(
                nameof(dt),
                dt,
                "The Chinese calendar is known from 1888-02-12 to 2111-12-31."
            );

        var newYear = Unpack(_solar_1_1[i]);
        long day = SolarToInt(dt.Year, dt.Month, dt.Day) - SolarToInt(newYear.Year, newYear.Month, newYear.Day) + 1;
        int number = 1; // of the month, a leap month counted, too
        for (; day > LengthOf(i, number); number++)
            day -= LengthOf(i, number);

        int leap = LeapMonthOf(i);
        (Year, Day) = (YearBefore + i, (int)day);
        Month = leap != 0 && number > leap ? number - 1 : number;
        IsLeapMonth = leap != 0 && number == leap + 1;
        IsChineseLeapYear = leap != 0;
    }

    public DateTime OriginDateTime { get; }
    public int Year { get; }
    public int Month { get; } // 1 to 12; a leap month has the number of the one before
    public int Day { get; }
    public bool IsLeapMonth { get; }
    public bool IsChineseLeapYear { get; } // it has thirteen months

    /// <summary>1 is the rat.</summary>
    public int Animal => (Year - AnimalStartYear + 60) % 12 + 1;
    public string AnimalString => _animalStr[Animal - 1].ToString();

    // ---- in words

    public string YearInChinese => $"{string.Concat(Year.ToString().Select(ConvertNumToChineseNum))}年";
    public string MonthInChinese => _monthString[Month];
    public string DayInChinese =>
        Day switch
        {
            10 => "初十",
            20 => "二十",
            30 => "三十",
            _ => $"{_nStr2[Day / 10]}{_nStr1[Day % 10]}",
        };
    public string DateInChinese => $"农历{YearInChinese}{(IsLeapMonth ? "闰" : "")}{MonthInChinese}{DayInChinese}";

    // ---- stems and branches, in a round of sixty

    public string GanZhiYearString => $"{GanZhi(YearNumber, YearNumber)}年";
    public string GanZhiMonthString => $"{GanZhi(2 * YearNumber + Month + 1, Month + 1)}月";
    public string GanZhiDayString => $"{GanZhi(DayNumber, DayNumber)}日";
    public string GanZhiDateString => GanZhiYearString + GanZhiMonthString + GanZhiDayString;

    /// <summary>Of two hours each, the first one around midnight.</summary>
    public string HourInChinese => GetChineseHour(OriginDateTime);

    private int YearNumber => Year - GanZhiStartYear;
    private int DayNumber =>
        (int)(OriginDateTime - GanZhiStartDay).TotalDays is >= 0 and var days
            ? days
            : throw new ArgumentOutOfRangeException(
                nameof(OriginDateTime),
                "The names of days are known from 1899-12-22."
            );

    /// <summary>The solar term that begins on this day, else "".</summary>
    public string ChineseTwentyFourDay
    {
        get
        {
            for (int i = 0; i < sTermInfo.Length; i++)
            {
                double minutes = YearInMinutes * (OriginDateTime.Year - FirstTerm.Year) + sTermInfo[i];
                if (FirstTerm.AddMinutes(minutes).DayOfYear == OriginDateTime.DayOfYear)
                    return _lunarHolidayName[i];
            }
            return "";
        }
    }

    /// <summary>Some bits of a number, moved down.</summary>
    public static int GetBitInt(int data, int length, int shift) => data >> shift & (1 << length) - 1;

    /// <summary>Counts days: two dates differ by the days between them.</summary>
    public static long SolarToInt(int y, int m, int d)
    {
        m = (m + 9) % 12;
        y -= m / 10;
        return 365L * y + y / 4 - y / 100 + y / 400 + (m * 306 + 5) / 10 + (d - 1);
    }

    private string GetChineseHour(DateTime dt)
    {
        int hour = (dt.Minute != 0 ? dt.Hour + 1 : dt.Hour) / 2 % 12;
        return GanZhi(2 * DayNumber + hour, hour);
    }

    private static string GanZhi(int stem, int branch) => $"{_ganStr[stem % 10]}{_zhiStr[branch % 12]}";

    private static char ConvertNumToChineseNum(char n) => HZNum[n - '0'];
}
