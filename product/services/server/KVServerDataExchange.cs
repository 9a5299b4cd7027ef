using System.Text;

namespace Kelvo.Product;

/// <summary>Why a request to the maker's server has failed: its own status, that of HTTP, 408 for no reply in time, or 999.</summary>
public sealed class KVServerDataExchangeFailInfo
{
    public int status;
    public string info = "";
}

/// <summary>
/// One question to the maker's server. It is on its way at once; whoever asks <see cref="keepWaiting"/> each frame, or
/// waits for it in a routine, gets the one answer then. What was sent and answered may be about the child, so the log gets
/// addresses only.
/// </summary>
public sealed class KVServerDataExchange : Wait
{
    private const int Success = 1;
    private const int TooLate = 408;
    private const int Unreadable = 999;
    private const string NoReason = "无法获取状态及信息";

    private WebCall? ao;
    private Action<List<KVJsonObject?>?>? onSuccess;
    private Action<KVServerDataExchangeFailInfo>? onFail;
    private float timeout; // seconds; 0: it may take for ever

    // ---- with a text in JSON

    public KVServerDataExchange(
        string apiUrl,
        string json,
        Action<List<KVJsonObject?>?> onSuccess,
        Action<KVServerDataExchangeFailInfo>? onFailed = null,
        bool? beta = null,
        float timeout = 10
    )
        : this(beta is { } test ? GetServerBaseUrl(test) : ServerBaseUrl, apiUrl, json, onSuccess, onFailed, timeout)
    { }

    public KVServerDataExchange(
        string baseUrl,
        string apiUrl,
        string json,
        Action<List<KVJsonObject?>?> onSuccess,
        Action<KVServerDataExchangeFailInfo>? onFailed = null,
        float timeout = 10
    ) => Send(baseUrl, apiUrl, json, "application/json", onSuccess, onFailed, timeout);

    // ---- with a form

    public KVServerDataExchange(
        string apiUrl,
        IReadOnlyDictionary<string, string>? formData,
        Action<List<KVJsonObject?>?> onSuccess,
        Action<KVServerDataExchangeFailInfo>? onFailed = null,
        bool? beta = null,
        float timeout = 10
    )
        : this(
            beta is { } test ? GetServerBaseUrl(test) : ServerBaseUrl,
            apiUrl,
            formData,
            onSuccess,
            onFailed,
            timeout
        ) { }

    public KVServerDataExchange(
        string baseUrl,
        string apiUrl,
        IReadOnlyDictionary<string, string>? formData,
        Action<List<KVJsonObject?>?> onSuccess,
        Action<KVServerDataExchangeFailInfo>? onFailed = null,
        float timeout = 10
    ) =>
        Send(
            baseUrl,
            apiUrl,
            string.Join('&', (formData ?? new Dictionary<string, string>()).Select(Field)),
            "application/x-www-form-urlencoded",
            onSuccess,
            onFailed,
            timeout
        );

    /// <summary>Addresses are settings. Without one every request fails before it leaves the computer.</summary>
    public static string ServerBaseUrl => GetServerBaseUrl(BasicEntry.Ins.IsDebugBuild);

    /// <summary>True until the outcome has been told, or nobody wants it any more.</summary>
    public bool keepWaiting
    {
        get
        {
            if (ao == null)
                return false;
            if (ao.IsDone)
            {
                var reply = ao;
                ao = null;
                if (reply.Error == null)
                    Read(reply);
                else
                    Fail(reply.Status, $"无法连接:{reply.Url}\n{reply.Error}", reply.Url);
                return false;
            }
            if (timeout <= 0 || (timeout -= Time.Delta) > 0)
                return true;
            string url = ao.Url;
            ao.Dispose();
            ao = null;
            Fail(TooLate, $"请求超时:{url}", url);
            return false;
        }
    }

    protected override bool IsOver => !keepWaiting;

    public static string GetServerBaseUrl(bool beta) => ZanboCfg.App[beta ? "app_server_test" : "app_server"] ?? "";

    /// <summary>As the maker numbers its programs.</summary>
    public static int GetPlatformNumber() =>
        !Device.HasHost ? 1
        : BasicEntryInternalExt.Channel() == TikoChannel.A005 ? 3
        : 2;

    public void Abort()
    {
        ao?.Dispose();
        (ao, onSuccess, onFail) = (null, null, null);
    }

    private void Send(
        string baseUrl,
        string apiUrl,
        string body,
        string kind,
        Action<List<KVJsonObject?>?> onSuccess,
        Action<KVServerDataExchangeFailInfo>? onFailed,
        float timeout
    )
    {
        (this.onSuccess, onFail, this.timeout) = (onSuccess, onFailed, timeout);
        string path = apiUrl.StartsWith('/') ? apiUrl[1..] : apiUrl,
            url = baseUrl == "" ? "" : $"{baseUrl.TrimEnd('/')}/{path}".Replace('\\', '/');
        ULog.Info("请求kv服务器：", url);
        var headers = OpenProtocol.Unfold(OpenProtocol.InvokeDirectly("account/getHeaderInfo")) ?? [];
        ao = Web.Post(
            url,
            Encoding.UTF8.GetBytes(body),
            [
                .. headers.Select(header => (header.Key, header.Value?.AsString() ?? "")),
                .. body == "" ? [] : new[] { ("Content-Type", kind) },
            ]
        );
    }

    private static string Field(KeyValuePair<string, string> field) =>
        $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}";

    private void Read(WebCall reply)
    {
        Dictionary<string, KVJsonObject?>? answer = null;
        try
        {
            answer = KVJson.Deserialize(reply.Text)?.AsDictionary();
        }
        catch (FormatException) { } // no JSON at all
        if (answer == null)
        {
            Fail(Unreadable, "服务器返回了一个非json数据", reply.Url);
            return;
        }
        int status = int.TryParse(answer.GetValueOrDefault("status")?.AsString(), out int number) ? number : Unreadable;
        if (status == Success && answer.TryGetValue("data", out var data))
        {
            ULog.Info($"请求成功：{reply.Url}");
            onSuccess?.Invoke(data?.AsList());
        }
        else
            Fail(status, answer.GetValueOrDefault("info")?.AsString() ?? NoReason, reply.Url);
    }

    private void Fail(int status, string info, string url)
    {
        ULog.Error($"status: {status}\nurl: {url}");
        onFail?.Invoke(new() { status = status, info = info });
    }
}
