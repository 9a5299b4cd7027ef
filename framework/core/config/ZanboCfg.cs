using System.Globalization;
using System.Text.RegularExpressions;

namespace Kelvo.Zanbo;

/// <summary>What the makers of a build decide, read from "zanbo.cfg" when it is first asked.</summary>
public sealed partial class ZanboCfg
{
    public const string BUILD_EXPORT_PATH = "zanbo.cfg";

    private static readonly PerGame<ZanboCfg> _instance = new(() => new());

    private readonly IniFile _ini;
    private readonly AppClass _app;

    private ZanboCfg()
    {
        _ini = Safely.Get(Read) ?? new();
        _app = new(_ini);
        Log.Info($"sections:{_ini.Sections.Count}");
        Log.Info(_app.Raw == null ? "no entries" : $"entries:{_app.Raw.Count}");
    }

    public static ZanboCfg Ins => _instance.Value;
    public static IniFile RawFile => Ins._ini;
    public static AppClass App => Ins._app;

    /// <summary>Sections that somebody still holds keep their old values.</summary>
    public static void Reload() => _instance.Value = new();

    /// <summary>Keys to a server and the like stand in no log, even where the "=" was forgotten.</summary>
    [GeneratedRegex(@"^([^=:\n]*?(?:secret|key)\w*).*$", RegexOptions.Multiline | RegexOptions.IgnoreCase)]
    private static partial Regex Secret();

    private static IniFile Read()
    {
        string text = FindLoader().Load() ?? "";
        Log.Info($"config.ini:\n{Secret().Replace(text, "$1 ...")}");
        return IniFile.Parse(text);
    }

    /// <summary>Any other one goes before the default.</summary>
    private static IZanboCfgLoader FindLoader()
    {
        var loader = ReflectionUtil
            .FindSubTypesInAllAssemblies<IZanboCfgLoader>()
            .Find(type => type.Name != nameof(DefaultZanboCfgLoader));
        return (IZanboCfgLoader)Activator.CreateInstance(loader ?? typeof(DefaultZanboCfgLoader))!;
    }

    /// <summary>One section. A missing key reads as null, false or 0; a value of the wrong kind is an error.</summary>
    public class ConfClass(IniFile ini, string sectionName)
    {
        private readonly IniFile _ini = ini;
        private readonly string _sectionName = sectionName;

        public OrderedDictionary<string, string>? Raw => _ini.Sections.GetValueOrDefault(_sectionName);

        public string? this[string key] => Raw?.GetValueOrDefault(key);

        public string? GetString(string key) => this[key];

        public bool Has(string key) => this[key] != null;

        public bool GetBool(string key) => Read(key, bool.Parse, "true or false");

        public int GetInt(string key) =>
            Read(key, text => int.Parse(text, CultureInfo.InvariantCulture), "a whole number");

        public float GetFloat(string key) =>
            Read(
                key,
                text => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture),
                "a number such as 0.5"
            );

        private T Read<T>(string key, Func<string, T> parse, string wanted)
            where T : struct
        {
            if (this[key] is not { } text)
                return default;
            try
            {
                return parse(text);
            }
            catch (FormatException)
            {
                throw new FormatException(
                    $"{BUILD_EXPORT_PATH}, [{_sectionName}]: {key} is \"{text}\"; write {wanted}."
                );
            }
        }
    }

    public sealed class AppClass(IniFile ini) : ConfClass(ini, SECTION_NAME)
    {
        public const string SECTION_NAME = "app";
    }
}
