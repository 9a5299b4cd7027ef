namespace Kelvo.Zanbo.Linqo.DataConvert;

// What callers of the facade and its services hand each other.

public enum ParentCenterVerifyType
{
    ParentVerify = 1,
    ParentCenterVerify,
    WifiVerify,
    KidVerify,
    WelcomeRe,
    WifiVerifyNoSound,
}

public enum LinqoSocialPlatform
{
    SINA = 1,
    WEIXIN = 22,
    WEIXIN_CIRCLE = 23,
    QQ = 24,
    QZONE = 6,
}

public enum SelfADLnqoDataType
{
    Regular,
    Install,
    Update,
}

public sealed class SelfADLaunchLnqoData
{
    public string? fromAppKey;
    public string? subPackageName;
}

public sealed class SelfADOutputLnqoData
{
    public SelfADLnqoDataType adType;
    public string? icon = "";
    public SelfADOutputLnqoDataAudio[]? audio = [];
    public string? moduleName = "";

    /// <summary>There is nothing to show.</summary>
    public bool IsDefault => icon == "" && audio is null or [];
}

public sealed class SelfADOutputLnqoDataAudio
{
    public string? content;
    public string? url;
}

public sealed class SelfADLnqoData
{
    public bool normalChannelDisabled,
        installChannelDisabled,
        updateChannelDisabled;
    public byte installChannelDisableTimes,
        updateChannelDisableTimes;
    public List<float> averagePlayTimes = [];
    public byte installFailTimes,
        updateFailTimes,
        jumpFailTimes;
    public short lastJumpModuleIndex;
    public int holidayIndex = -1;
}

public sealed class SelfADServerLnqoData
{
    public string? logo;
    public uint starttime;
    public string? type;
    public uint endtime;
    public string? version,
        update_time,
        child_code,
        app_name;
    public SelfADServerAudioLnqoData[]? audio;
}

public sealed class SelfADServerAudioLnqoData
{
    public string? url,
        content,
        name;
}
