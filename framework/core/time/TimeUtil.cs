/*
 * Converts by way of UTC and whole seconds, so fractions are lost on a round trip, and a date
 * before 1970 wraps round: one second before gives 4294967295.
 */
using System.Globalization;

namespace Kelvo.Zanbo;

/// <summary>Local dates as seconds since 1970, and back.</summary>
public static class TimeUtil
{
    /// <summary>The date counts as local, whatever its kind.</summary>
    public static uint ToTimeStamp(DateTime date) =>
        unchecked(
            (uint)
                (long)
                    (DateTime.SpecifyKind(date, DateTimeKind.Local).ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds
        );

    public static DateTime FromTimeStamp(uint seconds) => DateTime.UnixEpoch.AddSeconds(seconds).ToLocalTime();

    public static string TimeStampToString(DateTime date) => ToTimeStamp(date).ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Throws on null, on text that is no whole number, on "-1" and above 4294967295.
    /// </summary>
    public static DateTime TimeStampFromString(string text) =>
        FromTimeStamp(uint.Parse(text, CultureInfo.InvariantCulture));
}
