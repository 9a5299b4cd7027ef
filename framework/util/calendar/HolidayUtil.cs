/*
 * Tells which holiday a date falls in, judged by the Chinese calendar for some holidays and by the
 * ordinary one for the rest. GetHoliday turns the date into a pair of both calendars and walks an
 * ordered table of rules; IsInHoliday and ComplexMatch only rephrase its answer. A date that fits
 * several rules gets the one listed first, so the place of a new rule in the table matters.
 */
namespace Kelvo.Zanbo;

public enum ChineseHoliday
{
    无 = 0,
    元旦 = 1,
    清明节 = 2,
    劳动节 = 3,
    儿童节 = 4,
    端午节 = 5,
    暑假 = 6,
    中秋节 = 7,
    国庆节 = 8,
    寒假_春节 = 9,
    周末 = 99,
}

/// <summary>Whether children in China have a day off.</summary>
public static class HolidayUtil
{
    /// <summary>The first one that fits counts.</summary>
    private static readonly HolidayRules[] rules =
    [
        new(day => day.Lunar is { Month: 12, Day: >= 16 } or { Month: 1, Day: <= 15 }, ChineseHoliday.寒假_春节),
        new(day => day.Lunar is { Month: 5, Day: >= 5 and <= 7 }, ChineseHoliday.端午节),
        new(day => day.Lunar is { Month: 8, Day: >= 15 and <= 17 }, ChineseHoliday.中秋节),
        new(day => day.Date is { Month: 1, Day: <= 3 }, ChineseHoliday.元旦),
        new(day => day.Date is { Month: 4, Day: >= 5 and <= 7 }, ChineseHoliday.清明节),
        new(day => day.Date is { Month: 5, Day: <= 3 }, ChineseHoliday.劳动节),
        new(day => day.Date is { Month: 6, Day: <= 3 }, ChineseHoliday.儿童节),
        new(
            day => day.Date is { Month: 6, Day: >= 29 } or { Month: 7 or 8 } or { Month: 9, Day: 1 },
            ChineseHoliday.暑假
        ),
        new(day => day.Date is { Month: 10, Day: <= 7 }, ChineseHoliday.国庆节),
        new(day => day.Date.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday, ChineseHoliday.周末),
    ];

    /// <summary>
    /// A class and not a struct, so that Array.Find gives null when no rule fits and GetHoliday can
    /// fall back to 无.
    /// </summary>
    private sealed record HolidayRules(
        Func<(DateTime Date, ChineseLunisolarCalendar Lunar), bool> condition,
        ChineseHoliday holiday
    );

    public static ChineseHoliday GetHoliday(DateTime dt)
    {
        // When day 15 of lunar month 8 falls on 1 October, both 中秋节 and 国庆节 fit, and 中秋节 wins as
        // it stands earlier. A Saturday in July gives 暑假, since 周末 comes last.
        var day = (dt, new ChineseLunisolarCalendar(dt));
        return Array.Find(rules, rule => rule.condition(day))?.holiday ?? ChineseHoliday.无;
    }

    public static bool IsInHoliday(DateTime dt) => GetHoliday(dt) != ChineseHoliday.无;

    /// <summary>
    /// Calls matchResult whether or not a holiday was found, before it returns; without one it gets
    /// false and 无.
    /// </summary>
    public static bool ComplexMatch(DateTime dt, Action<bool, ChineseHoliday> matchResult)
    {
        var holiday = GetHoliday(dt);
        matchResult(holiday != ChineseHoliday.无, holiday);
        return holiday != ChineseHoliday.无;
    }
}

/// <summary>A festival by its date in the Chinese calendar.</summary>
public sealed class LunarHoliday(int m, int d, string n)
{
    public int Month => m;
    public int Day => d;
    public string Name => n;
}
