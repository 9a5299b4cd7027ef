namespace Kelvo.Product;

/// <summary>An advertisement in the native program's lists.</summary>
public sealed class TikoAdvertismentData
{
    public string adID = "",
        adType = "",
        appLink = "",
        appKey = "",
        appName = "",
        ident = "",
        iconPath = "",
        localApkPath = "",
        localImagePath = "",
        mediaAge = "",
        mediaType = "",
        openType = "",
        showNum = "",
        updateTime = "",
        vertiserId = "",
        tag = "",
        adId = "",
        adKey = "",
        folderPath = "";

    [KVJsonIgnore]
    public string AdID => string.IsNullOrEmpty(adId) ? adID : adId;

    /// <summary>Those that come with the game lie among its files.</summary>
    [KVJsonIgnore]
    public string LocalImagePath =>
        !string.IsNullOrEmpty(iconPath) ? iconPath
        : adType == AdKind.DEFAULTAD ? $"{Files.Packaged.Root}/{localImagePath}"
        : localImagePath;
}

public sealed class TikoAdvertismentDataArrayWrapper
{
    public TikoAdvertismentData[]? array;
}

/// <summary>For whom an advertisement is made.</summary>
public static class TikoAdMediaType
{
    public const string INDEPENDENT = "1";
    public const string ALL_AGE = "2";
    public const string ONE_AGE = "3";
}

/// <summary>The same under its other name.</summary>
public static class MediaType
{
    public const string INDEPENDENT = TikoAdMediaType.INDEPENDENT;
    public const string ALL_AGE = TikoAdMediaType.ALL_AGE;
    public const string ONE_AGE = TikoAdMediaType.ONE_AGE;
}

public sealed class TikoAdType;

/// <summary>Which advertisements of a list are shown.</summary>
public static class TikoAdDataHelper
{
    /// <summary>The one for the start: a bought one, else the maker's own for everybody.</summary>
    public static TikoAdvertismentData?[]? StartUpData(TikoAdvertismentData[]? tempData)
    {
        if (tempData == null)
        {
            Log.Error("StartUpData null ");
            return null;
        }
        return Find("ad", data => data.adType == AdKind.AD)
            ?? Find("INDEPENDENT", data => data.mediaType == TikoAdMediaType.INDEPENDENT)
            ?? Find("ALL_AGE", data => data.mediaType == TikoAdMediaType.ALL_AGE)
            ?? Find("ONE_AGE", data => data.mediaType == TikoAdMediaType.ONE_AGE)
            ?? Nothing();

        TikoAdvertismentData?[]? Find(string name, Predicate<TikoAdvertismentData> choice)
        {
            if (Array.Find(tempData, choice) is not { } found)
                return null;
            Log.Error($"StartUpData {name} ");
            return [found];
        }

        static TikoAdvertismentData?[] Nothing()
        {
            Log.Info("data error");
            return [null];
        }
    }

    /// <summary>A bought one alone, else the maker's own: first those for every age.</summary>
    public static List<TikoAdvertismentData> SortKVData(IReadOnlyList<TikoAdvertismentData> data)
    {
        if (data.FirstOrDefault(one => one.adType == AdKind.AD) is { } bought)
            return [bought];
        return [.. Own(TikoAdMediaType.ALL_AGE), .. Own(TikoAdMediaType.ONE_AGE)];

        IEnumerable<TikoAdvertismentData> Own(string mediaType) =>
            data.Where(one => one.adType == AdKind.SELFAD && one.mediaType == mediaType);
    }
}
