using System.Globalization;
using System.Text;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>The domains that bundles can be had from; the first entry of the server's list counts.</summary>
public sealed class DomainJsonData
{
    public DomainItemData? datas { get; init; }
    public bool HasDomains => datas is { domains.Count: > 0 };

    /// <summary>Only safe addresses count. Null for a text of another kind.</summary>
    public static DomainJsonData? Read(string text) =>
        KelvoSigner.FirstOf(text) is { } first
            ? new()
            {
                datas = new()
                {
                    domains =
                    [
                        .. (first.GetValueOrDefault("domian")?.AsList() ?? [])
                            .Select(domain => domain?.AsString() ?? "")
                            .Where(Web.Allows),
                    ],
                },
            }
            : null;
}

public sealed class DomainItemData
{
    public List<string> domains { get; init; } = [];
}

/// <summary>
/// The maker's server for bundles. It tells where they lie only to a signed request. Its addresses and the game's keys are
/// settings; without them nothing is asked. The signature can be undone by anyone who sees it, so neither it nor what it is
/// made of ever stands in the log.
/// </summary>
public static class KelvoSigner
{
    internal const string AccessKey = "accessKey";
    internal const string SecretKey = "secretKey";

    private const string StoredDomain = "h03本地存储的域名";
    private const string FailedDomain = "resource_domain_failed";

    // agreed with the server
    private const string Tag = "kvres-01";
    private const char Separator = '|';
    private const int FewestExchanges = 10;
    private const int MostExchanges = 40;
    private const int Digits = 3; // of each number in a signature

    private static readonly PerGame<DomainJsonData?> _jsonData = new();

    /// <summary>The list as it was last read.</summary>
    public static DomainJsonData? jsonData
    {
        get => _jsonData.Value;
        set => _jsonData.Value = value;
    }

    public static string NowStandbyDomainUrl
    {
        get => AppSettings.Current.GetString(StoredDomain) ?? Setting("resource_domain");
        set => AppSettings.Current.SetValue(StoredDomain, value);
    }

    /// <summary>The last download from the stored domain failed: there may be nobody any more.</summary>
    internal static bool HasDomainFailed
    {
        get => AppSettings.Current.GetString(FailedDomain) is { Length: > 0 } failed && failed == NowStandbyDomainUrl;
        set => AppSettings.Current.SetValue(FailedDomain, value ? NowStandbyDomainUrl : "");
    }

    public static string CommonMidUrl => Setting("resource_icon_folder");

    public static string getDomainJsonUrl => Address("resource_list_host", "/apijson/3d/resourse_2_0.json");
    public static string getDomainUrl => Address("resource_domain_host", "/api.php/v3/rs");
    public static string getStandbyDomainUrl => Address("resource_standby_host", "/api.php/UserNet/bakDomain/flag/1");
    public static string getResRealUrl => Address("resource_file_host", "/api.php/v3/get_file_url");

    /// <summary>From the start of the game or from "zanbo.cfg"; empty if nobody has set it.</summary>
    internal static string Setting(string name) => Game.Setting(name) ?? ZanboCfg.App[name] ?? "";

    /// <summary>One host may do for all.</summary>
    private static string Address(string setting, string path)
    {
        string host = Setting(setting) is { Length: > 0 } own ? own : Setting("resource_host");
        return host == "" ? ""
            : host.Contains("://") ? host.TrimEnd('/') + path
            : $"https://{host}{path}";
    }

    // ---- requests

    public static WebCall CreateWWW(string resourcePath, int seconds)
    {
        Encrypt(resourcePath, out string accessKey, out string expires, out string signature, seconds);
        return Web.Post(getResRealUrl, ("AccessKey", accessKey), ("Expires", expires), ("Signature", signature));
    }

    /// <summary>The same, and waits for the answer: never while a child plays.</summary>
    public static string GetTrueUrl(string resourcePath, int seconds)
    {
        var reply = CreateWWW(resourcePath, seconds).Finish();
        if (reply.Status != 0 && reply.Status != 200)
            return "";
        if (reply.Error != null || FirstOf(reply.Text) is not { } first)
        {
            string problem = reply.Error ?? "This is no list of files.";
            Log.Error($"资源地址解析出错 {problem}");
            throw new HttpRequestException(problem);
        }
        string url = first.GetValueOrDefault("url")?.AsString() ?? "";
        if (url == "")
            Log.Error("资源地址解析出错：JSONNode解析出错");
        return url;
    }

    public static WebCall GetDomainUrl() => Web.Post(getDomainUrl, ("platform", "2"));

    public static WebCall GetStandbyDomainUrl() => Web.Post(getStandbyDomainUrl, ("platform", "2"));

    /// <summary>Of a reply only the first element of "data" counts; null if there is none.</summary>
    internal static Dictionary<string, KVJsonObject?>? FirstOf(string reply) =>
        Safely.Get(() =>
            KVJson.Deserialize(reply)?.AsDictionary()?.GetValueOrDefault("data")?.AsList() is [{ } first, ..]
                ? first.AsDictionary()
                : null
        );

    // ---- signature: a text with some of its letters exchanged, then the places of all exchanges and their number

    public static string Encrypt(
        string resourcePath,
        out string accessKey,
        out string expires,
        out string signature,
        int seconds
    )
    {
        accessKey = KeyValueList.GetValue(AccessKey, "");
        string secretKey = KeyValueList.GetValue(SecretKey, "");
        uint end = TimeUtil.ToTimeStamp(DateTime.Now.AddSeconds(seconds));
        expires = end.ToString(CultureInfo.InvariantCulture);
        signature = Exchange(
            string.Join(
                Separator,
                Tag,
                expires,
                Escape(resourcePath),
                Convert.ToBase64String(Encoding.UTF8.GetBytes(secretKey))
            ),
            new Random((int)end)
        );
        return $"{getResRealUrl}?AccessKey={accessKey}&Expires={expires}&Signature={signature}";
    }

    /// <summary>Whether a signed address is one of ours.</summary>
    public static bool Decrypt(string message)
    {
        const string Mark = "Signature=";
        try
        {
            string signature = message[(message.IndexOf(Mark, StringComparison.Ordinal) + Mark.Length)..];
            int count = Number(signature.Length - Digits),
                end = signature.Length - Digits * (2 * count + 1);
            char[] text = signature[..end].ToCharArray();
            for (int i = count - 1; i >= 0; i--)
            {
                int at = end + 2 * Digits * i;
                Swap(text, Number(at), Number(at + Digits));
            }
            return new string(text).Split(Separator)[0] == Tag;

            int Number(int at) =>
                int.Parse(signature.AsSpan(at, Digits), NumberStyles.None, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is ArgumentException or FormatException or IndexOutOfRangeException)
        {
            Log.Exception(new FormatException("This is no signed address.")); // without any of its text
            return false;
        }
    }

    private static string Exchange(string plain, Random random)
    {
        char[] text = plain.ToCharArray();
        var places = new StringBuilder();
        int count = random.Next(FewestExchanges, MostExchanges + 1);
        for (int i = 0; i < count; i++)
        {
            int a = random.Next(text.Length),
                b = random.Next(text.Length);
            Swap(text, a, b);
            places.Append(CultureInfo.InvariantCulture, $"{a:D3}{b:D3}");
        }
        return $"{new string(text)}{places}{count:D3}";
    }

    private static void Swap(char[] text, int a, int b) => (text[a], text[b]) = (text[b], text[a]);

    /// <summary>What may not stand in an address; "/" and its like may.</summary>
    private static string Escape(string path) =>
        string.Concat(
            path.EnumerateRunes()
                .Select(letter =>
                    letter.IsAscii
                    && (
                        char.IsAsciiLetterOrDigit((char)letter.Value)
                        || "-._~!*'();:@&=+$,/?#".Contains((char)letter.Value)
                    )
                        ? letter.ToString()
                        : Uri.EscapeDataString(letter.ToString())
                )
        );
}
