using System.Globalization;

namespace Kelvo.Zanbo;

/// <summary>What was set for this installation, from the game's settings.</summary>
public static class ApplicationMetaData
{
    public static string GetString(string key, string defaultValue = "") => Game.Setting(key) ?? defaultValue;

    public static bool GetBoolean(string key, bool defaultValue = false) =>
        bool.TryParse(Game.Setting(key), out bool value) ? value : defaultValue;

    public static int GetInt(string key, int defaultValue = 0) =>
        int.TryParse(Game.Setting(key), CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public static float GetFloat(string key, float defaultValue = 0) =>
        float.TryParse(Game.Setting(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
            ? value
            : defaultValue;
}
