namespace Kelvo.Product;

/// <summary>The maker's own records, in plain texts.</summary>
public static partial class Analytics
{
    public static void onEvent4Zephra(string str1) => Send("recordEvent", str1);

    public static void onEvent4Zephra(string str1, string str2) => Send("recordEvent", str1, str2);

    public static void onEvent4Zephra(string str1, string str2, string str3) => Send("recordEvent", str1, str2, str3);

    public static void onEvent4Zephra(string str1, string str2, string str3, string str4) =>
        Send("recordEvent", str1, str2, str3, str4);

    public static void StartTrackMap(string str1, string dictkey, string dictvalue) =>
        Safely.Do(() => Send("startTrackMap", str1, Map(dictkey, dictvalue)));

    public static void StartTrackMap(string str1, string str2, string dictkey, string dictvalue) =>
        Safely.Do(() => Send("startTrackMap", str1, str2, Map(dictkey, dictvalue)));

    public static void StartTrack(string str1, string str2) => Send("startTrack", str1, str2);

    public static void StartTrack(string str1, string str2, string str3) => Send("startTrack", str1, str2, str3);

    public static void StartEvent(string str1) => Send("startEvent", str1);

    public static void StartEvent(string str1, string str2) => Send("startEvent", str1, str2);

    public static void StartEvent(string str1, string str2, string str3) => Send("startEvent", str1, str2, str3);

    public static void EndEvent(string str1) => Send("endEvent", str1);

    private static string Map(string key, string value) =>
        KVJson.Serialize(new Dictionary<string, string> { [key] = value });
}
