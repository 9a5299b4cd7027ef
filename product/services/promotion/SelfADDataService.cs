/*
 * Stores the offers' state as JSON in the app settings and the module lists as JSON in the key
 * chain, and asks the server for new offers. LoadServerData keeps a single callback and target key
 * in fields, and Ask sends the question. Then either Take hands over the answer or Retry sets a
 * timer for the next Ask. The coroutine and the timer are both registered under this object, which
 * is how a new request can cancel an earlier one.
 */
namespace Kelvo.Product.Megahub;

/// <summary>Keeps the offers' state in the settings, the lists of modules where the maker's other programs find them, too.</summary>
public sealed class SelfADDataService : ISelfADDataService
{
    private const string DataKey = "mega_hub_self_ad";
    private const string ConfigKey = "megahub_selfad_3d_";
    private const int MostRetries = 3;
    private const float RetryPause = 60; // seconds, longer each time

    private int serverDataRetryTimes;
    private Action<SelfADServerData[]>? onServerDataComplete;
    private string targetAppKey = "";

    public SelfADConfig? LoadConfig(string appKey) =>
        KeyChainPrefs.GetKeyChain(KeyOf(appKey)) is { Length: > 0 } text
            ? Safely.Get(() => KVJson.Deserialize(text)?.To<SelfADConfig>())
            : null;

    public void SaveConfig(string appKey, SelfADConfig config) =>
        KeyChainPrefs.SetKeyChain(KeyOf(appKey), KVJson.Serialize(config));

    public SelfADData LoadData()
    {
        string text = AppSettings.Current.GetString(DataKey) ?? "";
        if (text != "")
            ULog.Info($"SelfAD Load Data:\n{text}");
        var data = Safely.Get(() => KVJson.Deserialize(text)?.To<SelfADData>()) ?? new();
        // The stored JSON may hold an explicit null, which replaces the field's initial list, and
        // SelfADReset reads Count without a check.
        data.averagePlayTimes ??= [];
        return data;
    }

    public void SaveData(SelfADData data)
    {
        string text = KVJson.Serialize(data);
        ULog.Info($"SelfAD Save Data:\n{text}");
        AppSettings.Current.SetValue(DataKey, text);
    }

    /// <summary>Takes the place of an earlier request. A server that doesn't answer is asked three more times, then no more.</summary>
    public void LoadServerData(string targetAppKey, Action<SelfADServerData[]>? onComplete)
    {
        serverDataRetryTimes = 0;
        (onServerDataComplete, this.targetAppKey) = (onComplete, targetAppKey);
        // An earlier request may be on its way or waiting in the timer, so both are stopped.
        // Otherwise its late answer would go to the new callback.
        EasyCoroutine.Ins.StopCoroutine(this);
        TimerSystem.RemoveTimer(this);
        Ask();
    }

    /// <summary>
    /// A key such as "com.example.game" gives "megahub_selfad_3d_game". Without a dot LastIndexOf
    /// gives -1, so the whole key is used.
    /// </summary>
    private static string KeyOf(string appKey) => ConfigKey + appKey[(appKey.LastIndexOf('.') + 1)..];

    private void Ask()
    {
        string question = KVJson.Serialize(new { app_key = targetAppKey, platform = Device.IsIOS ? 1 : 2 });
        EasyCoroutine.Ins.StartCoroutine(Await(question), this);
    }

    private Routine Await(string question)
    {
        yield return new KVServerDataExchange("v4/version_notifi", question, Take, _ => Retry());
    }

    private void Take(List<KVJsonObject?>? data)
    {
        var complete = onServerDataComplete;
        // Cleared before the call, so that a callback which starts another request doesn't have
        // its new callback wiped out here.
        onServerDataComplete = null;
        complete?.Invoke([.. (data ?? []).Select(one => one?.To<SelfADServerData>()).OfType<SelfADServerData>()]);
    }

    private void Retry()
    {
        // The pauses are 60, 120 and 180 seconds. After the last failure the callback is not
        // called at all, so callers must not wait for it.
        if (serverDataRetryTimes == MostRetries)
            return;
        serverDataRetryTimes++;
        TimerSystem.Timeout(RetryPause * serverDataRetryTimes, Ask, this);
    }
}
