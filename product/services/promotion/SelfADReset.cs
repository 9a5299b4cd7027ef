/*
 * Decides when the list of play times is emptied, so that later averages rest on newer games only.
 * Calculate looks at the latest times first, and only if they stay does it compare today's holiday
 * with the stored one. It changes just the object it is given, and saving is left to the caller.
 */
namespace Kelvo.Product.Megahub;

/// <summary>When the history of play times begins anew: after four much alike, and where holidays begin or end.</summary>
public static class SelfADReset
{
    public const int MAX_PLAY_TIME_COUNT = 8;
    public const int PLAY_TIME_CHECK_NUM = 4;
    private const float Alike = 180; // seconds

    public static void Calculate(SelfADData data)
    {
        if (data.averagePlayTimes.Count >= PLAY_TIME_CHECK_NUM)
        {
            var last = data.averagePlayTimes.TakeLast(PLAY_TIME_CHECK_NUM).ToArray();
            // 600, 650, 700 and 760 differ by 160 and are cleared; with 800 as the last they
            // differ by 200 and stay. One time outside 300 to 1800 also keeps them.
            bool isAlike = last.All(SelfADUtil.CheckPlayTimeCondition) && last.Max() - last.Min() <= Alike;
            ULog.Info("SelfAD 4次游玩时间小于3min：", isAlike);
            if (isAlike)
            {
                data.averagePlayTimes.Clear();
                // The stored holiday is left as it was, so a change of holiday is still noticed at
                // the next call.
                return;
            }
        }

        var holiday = HolidayUtil.GetHoliday(SelfADServiceProvider.WatchDog.CurrentTime);
        var before = (ChineseHoliday)data.holidayIndex;
        // Going straight from one holiday to another counts as the same one and keeps the first
        // index. Both -1, the initial value, and 0, set on leaving, mean no holiday.
        if (holiday != 0 && before > 0)
            ULog.Info("SelfAD 继续节日:", holiday);
        else if (holiday != 0)
        {
            ULog.Info("SelfAD 进入节日:", holiday);
            Reset(data, holiday);
        }
        else if (before < (ChineseHoliday)1)
            ULog.Info("SelfAD 非节日");
        else
        {
            ULog.Info("SelfAD 离开节日:", before);
            Reset(data, 0);
        }
    }

    public static void Reset(SelfADData data, ChineseHoliday holiday)
    {
        data.holidayIndex = (int)holiday;
        data.averagePlayTimes.Clear();
        ULog.Info("SelfAD 节日清空AT:", holiday);
    }
}
