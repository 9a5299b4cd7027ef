namespace Kelvo.Product.Megahub;

/// <summary>Whether anything is offered, and what.</summary>
public sealed partial class SelfAD
{
    private bool HasPlayedLongEnough()
    {
        if (BasicEntry.Ins.IsDebugBuild && SelfADWatchDog.DebugMode == SkipTimeTest)
        {
            ULog.Info("SelfAD Debug Mode ON, skip time testing.");
            return true;
        }
        float usual = SelfADUtil.CalculateAveragePlayTime(_data),
            now = WatchDog.UpTime;
        ULog.Info("SelfAD Current PlayTime:", now);
        if (SelfADUtil.CheckPlayTimeCondition(now) && SelfADUtil.CheckPlayTimeCondition(usual) && now >= usual)
            return true;
        ULog.Info("apt doesn't match");
        return false;
    }

    private SelfADType? ChooseKind()
    {
        if (_data.normalChannelDisabled)
        {
            ULog.Info("normal channel disabled");
            return null;
        }
        if (!TargetAppInstalled)
        {
            if (!_data.installChannelDisabled)
                return SelfADType.Install;
            ULog.Info("install channel disabled");
            return null;
        }
        if (TargetAppUpdateToDate)
            return SelfADType.Regular;
        if (!_data.updateChannelDisabled)
            return SelfADType.Update;
        ULog.Info("update channel disabled");
        return SelfADType.Regular;
    }

    private SelfADOutputData GetOutputData(SelfADType kind)
    {
        var found =
            _serverData == null
                ? null
                : kind switch
                {
                    SelfADType.Update => SelfADUtil.GetLatestVersionUpdateData(_serverData),
                    SelfADType.Install => First(SelfADServerDataType.INSTALL),
                    _ => NextPart(),
                };
        var offer = found == null ? new() : SelfADOutputData.From(found);
        offer.adType = kind;
        return offer;
    }

    /// <summary>The collection's parts one after the other, then something general, then the first part again.</summary>
    private SelfADServerData? NextPart()
    {
        var modules = DataService.LoadConfig(AppInfo.TargetAppKey)?.availableModules;
        if (modules is null or [] || TargetAppVersionTooOld)
        {
            var general = _serverData!.Where(one => one.type == SelfADServerDataType.REGULAR).ToArray();
            return general is [] ? null : general[Chance.Whole(general.Length)];
        }
        int at = _data.lastJumpModuleIndex;
        ULog.Info("SelfAD GetOutputData Debug:", at, KVJson.Serialize(modules));
        bool hasShrunk = at > modules.Count; // since the last offer
        _data.lastJumpModuleIndex = (short)(at < modules.Count ? at + 1 : 0);
        SaveData();
        return at == modules.Count
            ? First(SelfADServerDataType.REGULAR)
            : First(SelfADServerDataType.MODULE, modules[hasShrunk ? 0 : at].name);
    }

    private SelfADServerData? First(string type, string? module = null) =>
        Array.Find(_serverData!, one => one.type == type && (module == null || one.child_code == module));
}
