namespace Kelvo.Product;

/// <summary>
/// Requests to the native program by path, with an answer in JSON. The log gets path and outcome only: what is asked and
/// answered may be about the child.
/// </summary>
public static class OpenProtocol
{
    public const string SCHEME = "kelvo://";
    private const int Success = 1;
    private const int DeepestText = 4;

    public sealed class OpenProtocolReturnData
    {
        public int Status { get; set; }
        public string? Message { get; set; }
        public string? Data { get; set; } // JSON within the JSON
    }

    public static bool Invoke(string url, object? keyValueObject = null) => Invoke(url, keyValueObject, out _);

    /// <summary>The answer's data; null if there is none or the call failed.</summary>
    public static KVJsonObject? InvokeDirectly(string url, object? keyValueObject = null) =>
        Invoke(url, keyValueObject, out var data) ? data : null;

    public static bool Invoke(string url, object? keyValueObject, out KVJsonObject? data)
    {
        data = null;
        if (string.IsNullOrEmpty(url))
        {
            Log.Error("url is empty");
            return false;
        }
        string address = url.StartsWith(SCHEME, StringComparison.Ordinal) ? url : SCHEME + url,
            path = address.Split('?')[0];
        if (keyValueObject != null)
        {
            try
            {
                address += "?" + KVJson.Serialize(keyValueObject);
            }
            catch (Exception error)
            {
                Log.Error("序列化json失败");
                Log.Exception(error);
                return false;
            }
        }

        string? reply = TikoAndroid.OpenProtocol(address);
        if (string.IsNullOrEmpty(reply))
        {
            Log.Info(path);
            Log.Error("应用层openprotocol接口返回有误！");
            return false;
        }
        var answer = KVJson.Read(reply)?.To<OpenProtocolReturnData>();
        Log.Info($"{path} {answer?.Status}");
        if (answer?.Status != Success)
            return false;
        if (!string.IsNullOrEmpty(answer.Data))
            data = KVJson.Read(answer.Data);
        return true;
    }

    /// <summary>Some answers are JSON texts in JSON texts: the object within, null for anything else.</summary>
    internal static Dictionary<string, KVJsonObject?>? Unfold(KVJsonObject? data)
    {
        try
        {
            for (int i = 0; i < DeepestText && data?.Raw is string text; i++)
                data = KVJson.Deserialize(text);
            return data?.AsDictionary();
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
