namespace Kelvo.Product;

/// <summary>Texts that the native program keeps for the game, and switches that the maker sets there.</summary>
public static partial class TikoAndroid
{
    private const string Promotion = "welcome_re_state"; // the one switch with more than two answers

    /// <summary>"0" is off, anything else on; what nobody has set is on.</summary>
    public static string GetStringForKey(string key)
    {
        if (Host.Registered == null)
            return "0";
        string? value = null;
        try
        {
            value = CallStatic<string>("getStringForKey", key);
        }
        catch (Exception error)
        {
            Log.Error($"GetStringForKey is Error : {key}\n{error.Message}");
        }

        if (value == "0")
            return "0";
        if (key == Promotion)
        {
            if (string.IsNullOrEmpty(value))
                return "2";
            Log.Info($"welcome_re_state0：{value}");
            return value;
        }
        if (string.IsNullOrEmpty(value))
            Log.Info("获取到的广告开关的key值为空，安卓默认为开启所以返回1");
        return "1";
    }

    public static void SetKeyChain(string key, string value) =>
        Product.OpenProtocol.Invoke("base/setKeyChain", new { key, value });

    public static string GetKeyChain(string key) =>
        Product.OpenProtocol.InvokeDirectly("base/getKeyChain", new { key })?.AsString() ?? "";

    public static bool DeleteKeyChain(string key)
    {
        Product.OpenProtocol.Invoke("base/deleteKeyChain", new { key });
        return true;
    }
}
