/*
 * Sends the game's data to an account server and fetches it back as text: bytes travel as Base64,
 * other data as JSON. Uploads and fetches meet in Ask, which needs a logged-in ident, builds the
 * form and puts a request on a shared list. A frame timer polls that list through HoldRequest and
 * is taken away once the list is empty. A missing login is reported to the caller at once, without
 * a request.
 */
namespace Kelvo.Product;

/// <summary>
/// Keeps a copy of the game's data with the maker's account service, and fetches it back. Without a game number, an account
/// and an address nothing leaves the computer, and whoever asked hears so.
/// </summary>
public static class PluginGameCenterExt
{
    private const string NobodyThere = "没有登录账号";

    private static readonly PerGame<State> state = new(() => new());

    private sealed class State
    {
        public readonly string _gameID = ZanboCfg.App["account_center_gameid"] ?? "";
        public string _ident = ""; // who is logged in; never logged itself
        public readonly List<KVServerDataExchange> _requestList = [];
        public SimpleTimer? _timer;

        public State()
        {
            if (_gameID == "")
                ULog.Error("AccountCenter的重要参数gameID无法获取，请在config.ini中添加");
        }
    }

    public static bool IsLogedIn => state.Value._ident != "";

    private static string BaseUrl =>
        ZanboCfg.App[BasicEntry.Ins.IsDebugBuild ? "account_server_test" : "account_server"] ?? "";

    /// <summary>Asks the native program who is logged in.</summary>
    public static void ReadLoginStat()
    {
        // With no game number it stops before asking, so the ident stays empty and each later
        // upload or fetch fails as not logged in.
        ULog.Info("AccountCenter:正在刷新登入状态");
        var now = state.Value;
        if (now._gameID == "")
            return;
        // Emptied first, so that a missing or unreadable answer counts as logged out and does not
        // keep the previous player.
        now._ident = "";
        if (OpenProtocol.InvokeDirectly("account/getUserInfo") is { Raw: string } user)
            now._ident = OpenProtocol.Unfold(user)?.GetValueOrDefault("ident")?.AsString() ?? "";
        ULog.Info("_ident", IsLogedIn);
    }

    // ---- save

    public static void UploadGameDataBinary(byte[] bytes, Action? onSuccess, Action<string>? onFailed) =>
        Upload(Convert.ToBase64String(bytes), onSuccess, onFailed);

    public static void UploadGameData<T>(T data, Action? onSuccess, Action<string>? onFailed) =>
        Upload(KVJson.Serialize(data), onSuccess, onFailed);

    // ---- fetch

    /// <summary>Null where nothing was saved, or something else.</summary>
    public static void FetchGameDataBinary(Action<byte[]?>? onData, Action<string>? onFailed) =>
        Fetch(text => onData?.Invoke(text == null ? null : Safely.Get(() => Convert.FromBase64String(text))), onFailed);

    /// <summary>
    /// Where the text yields no value the caller gets the default of T, such as 0 for an int, and
    /// not a failure.
    /// </summary>
    public static void FetchGameData<T>(Action<T?>? onData, Action<string>? onFailed) =>
        Fetch(
            text => onData?.Invoke(Safely.Get(() => KVJson.Deserialize(text)) is { } value ? value.To<T>() : default),
            onFailed
        );

    // ---- inside

    private static void Upload(string data, Action? onSuccess, Action<string>? onFailed) =>
        Ask("sysgamedata", data, _ => onSuccess?.Invoke(), onFailed);

    private static void Fetch(Action<string?> onText, Action<string>? onFailed) =>
        Ask("getgamedata", null, data => onText(TextOf(data)), onFailed);

    /// <summary>
    /// A list starting with {"game_data":"abc"} gives "abc"; an empty list, a null first entry or
    /// an empty text gives null.
    /// </summary>
    private static string? TextOf(List<KVJsonObject?>? data) =>
        data is [{ } first, ..]
        && first.AsDictionary()?.GetValueOrDefault("game_data")?.AsString() is { Length: > 0 } text
            ? text
            : null;

    private static void Ask(
        string path,
        string? gameData,
        Action<List<KVJsonObject?>?> onSuccess,
        Action<string>? onFailed
    )
    {
        // A login made since the last look is noticed here, so callers need not refresh first.
        if (!IsLogedIn)
            ReadLoginStat();
        if (!IsLogedIn)
        {
            onFailed?.Invoke(NobodyThere);
            return;
        }
        var now = state.Value;
        var form = new OrderedDictionary<string, string> { ["ident"] = now._ident };
        // A fetch passes null and sends no such field; an empty text would still be sent.
        if (gameData != null)
            form["game_data"] = gameData;
        form["platform_id"] = now._gameID;
        now._requestList.Add(new(BaseUrl, path, form, onSuccess, fail => onFailed?.Invoke(fail.info)));
        // One timer serves all waiting requests, so a second Ask does not start another.
        now._timer ??= TimerSystem.FrameLoop(HoldRequest);
    }

    /// <summary>Each frame, as long as a request is on its way.</summary>
    private static void HoldRequest()
    {
        var now = state.Value;
        // Runs backwards, so that taking one out does not shift those still to be looked at.
        for (int i = now._requestList.Count - 1; i >= 0; i--)
        {
            var request = now._requestList[i];
            bool waits = true;
            // Stays on the list only if the poll ran through and the request still waits; one that
            // fails is dropped.
            if (Safely.Do(() => waits = request.keepWaiting) && waits)
                continue;
            now._requestList.Remove(request);
        }
        if (now._requestList.Count > 0 || now._timer == null)
            return;
        TimerSystem.RemoveTimer(now._timer);
        now._timer = null;
    }
}

/// <summary>Once at the start.</summary>
public sealed class PluginGameCenterExtInitializer : IAppInitializer
{
    public void Initialize() => PluginGameCenterExt.ReadLoginStat();
}
