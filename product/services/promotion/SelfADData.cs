namespace Kelvo.Product.Megahub;

/// <summary>What the game remembers of its offers.</summary>
public sealed class SelfADData
{
    public bool normalChannelDisabled; // no offers at all until the next start
    public bool installChannelDisabled;
    public bool updateChannelDisabled;
    public byte installChannelDisableTimes; // so many starts long
    public byte updateChannelDisableTimes;
    public List<float> averagePlayTimes = []; // seconds of each game so far, the last ones
    public byte installFailTimes; // accepted, but not done
    public byte updateFailTimes;
    public byte jumpFailTimes; // declined
    public short lastJumpModuleIndex; // which module comes next
    public int holidayIndex = -1;
}

/// <summary>The parts of a program that collects others.</summary>
public sealed class SelfADConfig
{
    public List<SelfADConfigModule> availableModules = [];
}

public sealed class SelfADConfigModule
{
    public string name = "";
}

/// <summary>Kinds of the server's offers.</summary>
public static class SelfADServerDataType
{
    public const string UPDATE = "1";
    public const string REGULAR = "2";
    public const string MODULE = "3";
    public const string INSTALL = "4";
}

/// <summary>An offer of the server, valid for a time.</summary>
public sealed class SelfADServerData
{
    public string? logo;
    public uint starttime;
    public string? type;
    public uint endtime;
    public string? version;
    public string? update_time;
    public string? child_code; // the module's name
    public string? app_name;
    public List<SelfADServerAudio>? audio;
}

public sealed class SelfADServerAudio
{
    public string? url;
    public string? content;
    public string? name;
}

public enum SelfADType
{
    Regular, // it is there: open it
    Install,
    Update,
}

/// <summary>An offer to show.</summary>
public sealed class SelfADOutputData
{
    public SelfADType adType;
    public string? icon = "";
    public SelfADOutputDataAudio[]? audio = [];
    public string? moduleName = "";

    /// <summary>There is nothing to show.</summary>
    public bool IsDefault => icon == "" && audio is null or [];

    public static SelfADOutputData From(SelfADServerData data) =>
        new()
        {
            icon = data.logo,
            audio =
            [
                .. (data.audio ?? []).Select(one => new SelfADOutputDataAudio { content = one.content, url = one.url }),
            ],
            moduleName = data.child_code,
        };
}

public sealed class SelfADOutputDataAudio
{
    public string? content;
    public string? url;
}

/// <summary>Who has started this program, and for which of its parts.</summary>
public sealed class SelfADLaunchData
{
    public string? fromAppKey;
    public string? subPackageName;
}
