namespace Engine;

/// <summary>
/// The player's progress: whole numbers, floats and texts by key; missing is 0 or "". Written at the end of a frame with
/// changes, so a killed process loses at most one frame.
/// </summary>
public static class Saved
{
    public static bool Has(string key) => throw new NotImplementedException();
    public static int Whole(string key, int otherwise = 0) => throw new NotImplementedException();
    public static float Real(string key, float otherwise = 0) => throw new NotImplementedException();
    public static string Text(string key, string otherwise = "") => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();
    public static void Set(string key, float value) => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
    public static void Remove(string key) => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();
}
