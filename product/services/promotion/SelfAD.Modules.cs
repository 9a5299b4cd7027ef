namespace Kelvo.Product.Megahub;

/// <summary>For a program that is itself such a collection: its own parts, where others can read them.</summary>
public sealed partial class SelfAD
{
    public SelfADConfig GetSelfConfig() => DataService.LoadConfig(AppInfo.SelfAppKey) ?? new();

    public void SaveSelfConfig(SelfADConfig config)
    {
        if (IsAvailable)
            DataService.SaveConfig(AppInfo.SelfAppKey, config);
    }

    /// <summary>At any place but the last: new parts are offered soon.</summary>
    public void AddModule(string name)
    {
        if (!IsAvailable)
            return;
        var config = GetSelfConfig();
        var modules = config.availableModules;
        if (!modules.Exists(module => module.name == name))
            modules.Insert(modules.Count == 0 ? 0 : Chance.Whole(modules.Count), new() { name = name });
        SaveSelfConfig(config);
    }

    public void RemoveModule(string name)
    {
        if (!IsAvailable)
            return;
        var config = GetSelfConfig();
        int at = config.availableModules.FindIndex(module => module.name == name);
        if (at >= 0)
            config.availableModules.RemoveAt(at);
        SaveSelfConfig(config);
    }

    /// <summary>With what the collection has started this program; null if somebody else has.</summary>
    public SelfADLaunchData? GetLaunchData()
    {
        if (!IsAvailable || OpenProtocol.InvokeDirectly("mega_hub/getLaunchAppParams") is not { } data)
            return null;
        return Safely.Get(() => KVJson.Deserialize(data.AsString())?.To<SelfADLaunchData>());
    }
}
