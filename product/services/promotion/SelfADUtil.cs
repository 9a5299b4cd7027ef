using System.Globalization;

namespace Kelvo.Product.Megahub;

public static class SelfADUtil
{
    // seconds that a game usually lasts
    private const float ShortestPlay = 300;
    private const float LongestPlay = 1800;

    public static bool CheckPlayTimeCondition(float t) => t is >= ShortestPlay and <= LongestPlay;

    /// <summary>Of the last two games; 0 if one of them was too short or too long.</summary>
    public static float CalculateAveragePlayTime(SelfADData data)
    {
        float result = 0;
        if (data.averagePlayTimes is [.., var a, var b])
        {
            if (CheckPlayTimeCondition(a) && CheckPlayTimeCondition(b))
                result = (a + b) / 2;
            ULog.Info("SelfAD Most Recent Play Time:", a, b);
        }
        ULog.Info("SelfAD APT:", result);
        return result;
    }

    /// <summary>"1.9.9" is 199 and "2.0" is 20, as the shops number the maker's programs; 0 for no number.</summary>
    public static int VersionNumber(string? version) =>
        int.TryParse(version?.Replace(".", ""), CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>The newest version that is offered now; null for none.</summary>
    public static SelfADServerData? GetLatestVersionUpdateData(SelfADServerData[] serverData)
    {
        uint now = TimeUtil.ToTimeStamp(SelfADServiceProvider.WatchDog.CurrentTime);
        SelfADServerData? best = null;
        foreach (var one in serverData)
        {
            if (one.type != SelfADServerDataType.UPDATE)
                continue;
            if (now < one.starttime || one.endtime < now)
                ULog.Info(
                    "更新数据时间不吻合，更新版本：",
                    one.version,
                    "，开始时间：",
                    one.starttime,
                    "，当前时间：",
                    now,
                    "，结束时间：",
                    one.endtime
                );
            else if (VersionNumber(one.version) > VersionNumber(best?.version))
                best = one;
        }
        return best;
    }
}
