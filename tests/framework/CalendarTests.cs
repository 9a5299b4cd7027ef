/*
 * Tests the Chinese lunisolar calendar and the holidays derived from it. The calendar is compared
 * day by day with the one in the base library, then by hand-picked dates for its names and its two
 * ends. HolidayUtil is asked about dates on and just beside each holiday, and its callback must
 * agree with its return value.
 */
namespace Kelvo.Zanbo.Tests;

public class CalendarTests
{
    /// <summary>The base library has a calendar of its own. In two months it puts the new moon on the day beside ours.</summary>
    [Fact]
    public void EveryDayIsThatOfTheBaseLibrary()
    {
        var other = new System.Globalization.ChineseLunisolarCalendar();
        var different = new HashSet<(int Year, int Month)>();
        // These are the first and the last day that the base library's calendar supports; beyond
        // them it throws.
        for (var day = new DateTime(1901, 2, 19); day <= new DateTime(2101, 1, 28); day = day.AddDays(1))
        {
            var ours = new ChineseLunisolarCalendar(day);
            int year = other.GetYear(day),
                month = other.GetMonth(day),
                leap = other.GetLeapMonth(year);
            bool isLeap = month == leap;
            // The base library counts a leap month as a month of its own, so numbers from there on
            // are one too high. In 2023 the leap second month is number 3: it becomes 2 with
            // isLeap set, and number 4 becomes 3. isLeap must be worked out before the number
            // changes. A leap of 0 means the year has none.
            if (leap > 0 && month >= leap)
                month--;
            if ((ours.Year, ours.Month, ours.IsLeapMonth, ours.Day) != (year, month, isLeap, other.GetDayOfMonth(day)))
                different.Add((year, month));
        }
        Assert.Equal([2089, 2097], different.Select(month => month.Year).Distinct());
        // A new moon put on the neighbouring day shifts the days of its month and may touch the
        // month before, so two of them give two to four months.
        Assert.InRange(different.Count, 2, 4);
    }

    /// <summary>
    /// At 23:30 the hour is already the first of the cycle, 甲子, while the day keeps its own name.
    /// The animal changes at the lunar new year: on 4 February 2024, the day of 立春, it is still 兔.
    /// The last column is empty on days without a solar term.
    /// </summary>
    [Theory]
    [InlineData("2024-02-10 23:30", "农历二零二四年正月初一", "甲辰年丙寅月甲辰日", "甲子", "龙", "")]
    [InlineData("2024-02-10 01:01", "农历二零二四年正月初一", "甲辰年丙寅月甲辰日", "乙丑", "龙", "")]
    [InlineData("2024-02-09 12:00", "农历二零二三年腊月三十", "癸卯年乙丑月癸卯日", "戊午", "兔", "")]
    [InlineData("2023-03-22 00:00", "农历二零二三年闰二月初一", "癸卯年乙卯月己卯日", "甲子", "兔", "")]
    [InlineData("2024-02-04 12:00", "农历二零二三年腊月廿五", "癸卯年乙丑月戊戌日", "戊午", "兔", "立春")]
    [InlineData("2024-12-21 12:00", "农历二零二四年十一月廿一", "甲辰年丙子月己未日", "庚午", "龙", "冬至")]
    public void ADateHasManyNames(string date, string name, string stems, string hour, string animal, string term)
    {
        var day = new ChineseLunisolarCalendar(DateTime.Parse(date));
        Assert.Equal(
            (name, stems, hour, animal, term),
            (day.DateInChinese, day.GanZhiDateString, day.HourInChinese, day.AnimalString, day.ChineseTwentyFourDay)
        );
    }

    [Fact]
    public void TheCalendarHasTwoEnds()
    {
        var first = new ChineseLunisolarCalendar(new(1888, 2, 12));
        Assert.Equal((1888, 1, 1, "鼠"), (first.Year, first.Month, first.Day, first.AnimalString));
        // The calendar reaches back to 1888, but the day's name isn't available that early. On 22
        // December 1899 it is, and that day is 甲子, the first of the cycle of sixty.
        Assert.Throws<ArgumentOutOfRangeException>(() => first.GanZhiDayString);
        Assert.Equal("猪", new ChineseLunisolarCalendar(new(1899, 12, 1)).AnimalString);
        Assert.Equal("甲子日", new ChineseLunisolarCalendar(new(1899, 12, 22)).GanZhiDayString);
        Assert.Equal(2111, new ChineseLunisolarCalendar(new(2111, 12, 31)).Year);
        // One day before the first valid date; 1 January 2112 is likewise one day after the last.
        Assert.Throws<ArgumentOutOfRangeException>(() => new ChineseLunisolarCalendar(new(1888, 2, 11)));
        Assert.Throws<ArgumentOutOfRangeException>(() => new ChineseLunisolarCalendar(new(1800, 1, 1)));
        Assert.Throws<ArgumentOutOfRangeException>(() => new ChineseLunisolarCalendar(new(2112, 1, 1)));
    }

    /// <summary>
    /// In 2024 the winter holiday runs from 26 January to 24 February, the 15th day of the first
    /// lunar month. 25 January is outside, and 25 February is an ordinary Sunday. 27 June 2009 is
    /// the fifth day of a leap fifth month, which counts for 端午节 as well.
    /// </summary>
    [Theory]
    [InlineData("2024-02-10 2024-02-24 2024-01-26", ChineseHoliday.寒假_春节)]
    [InlineData("2024-06-10 2024-06-12 2009-06-27", ChineseHoliday.端午节)]
    [InlineData("2024-09-17 2024-09-19 2025-10-06", ChineseHoliday.中秋节)]
    [InlineData("2023-01-01", ChineseHoliday.元旦)]
    [InlineData("2024-04-05", ChineseHoliday.清明节)]
    [InlineData("2024-06-29 2024-09-01", ChineseHoliday.暑假)]
    [InlineData("2024-10-01", ChineseHoliday.国庆节)]
    [InlineData("2024-02-25 2023-03-04", ChineseHoliday.周末)]
    [InlineData("2024-01-25 2024-06-13 2024-04-04 2024-06-28 2024-09-02 2024-10-08 2024-02-29", ChineseHoliday.无)]
    public void HolidaysFollowBothCalendars(string dates, ChineseHoliday holiday)
    {
        foreach (string date in dates.Split(' '))
        {
            var told = new List<(bool, ChineseHoliday)>();
            Assert.Equal(
                holiday != ChineseHoliday.无,
                HolidayUtil.ComplexMatch(DateTime.Parse(date), (isOne, which) => told.Add((isOne, which)))
            );
            // The callback is expected exactly once for each date, also when there is no holiday.
            Assert.Equal([(holiday != ChineseHoliday.无, holiday)], told);
        }
    }
}
