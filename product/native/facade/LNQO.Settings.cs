/*
 * Reads and writes the player's settings and reads the build's configuration, through Service
 * objects that name their targets by text. AppSettings does both, while Cfg returns the raw
 * content, can ask for a reload, and has an App class for single keys and fixed switches. Typed
 * getters end in As, the generic ones begin with Of<T>, and the untyped Get hands back Value as it
 * comes. No setting is cached here, so each read is a new call.
 */
namespace Kelvo.Product;

/// <summary>Settings of the player and of the build.</summary>
public static partial class LNQO
{
    /// <summary>A caller's own default counts only while the settings are there.</summary>
    public static class AppSettings
    {
        private static readonly Service service = new(Framework, "Kelvo.Zanbo.AppSettingsLinqo");

        public static bool HasKey(string key) => service.Call(nameof(HasKey), key).As<bool>();

        public static string? GetString(string key) => service.Call(nameof(GetString), key).As<string>();

        /// <summary>
        /// The default is just one more argument of the call. Nothing here puts it in place of a
        /// missing result, so it has an effect only if the service applies it.
        /// </summary>
        public static string? GetString(string key, string? defulatValue) =>
            service.Call(nameof(GetString), key, defulatValue).As<string>();

        public static bool GetBool(string key) => service.Call(nameof(GetBool), key).As<bool>();

        public static bool GetBool(string key, bool defaultValue) =>
            service.Call(nameof(GetBool), key, defaultValue).As<bool>();

        /// <summary>
        /// An int has no spare value to mean that the key is absent; HasKey is the question for
        /// that.
        /// </summary>
        public static int GetInt(string key) => service.Call(nameof(GetInt), key).As<int>();

        public static int GetInt(string key, int defaultValue) =>
            service.Call(nameof(GetInt), key, defaultValue).As<int>();

        public static float GetFloat(string key) => service.Call(nameof(GetFloat), key).As<float>();

        public static float GetFloat(string key, float defaultValue) =>
            service.Call(nameof(GetFloat), key, defaultValue).As<float>();

        public static T? Get<T>(string key) => service.Of<T>().Call(nameof(Get), key).As<T>();

        /// <summary>
        /// Get("k", 5) comes here with T as int, while a default held in an object variable picks
        /// the untyped overload, which wins when both fit equally well.
        /// </summary>
        public static T? Get<T>(string key, T? defaultValue) =>
            service.Of<T>().Call(nameof(Get), key, defaultValue).As<T>();

        /// <summary>
        /// Value is returned without a conversion by As, so the caller has to test and cast it.
        /// </summary>
        public static object? Get(string key) => service.Call(nameof(Get), key).Value;

        public static object? Get(string key, object? defaultValue) =>
            service.Call(nameof(Get), key, defaultValue).Value;

        /// <summary>
        /// Set("k", 5) comes here with T as int. Set("k", null) goes to the untyped overload,
        /// because a bare null gives no T to infer.
        /// </summary>
        public static void Set<T>(string key, T val) => service.Of<T>().Call(nameof(Set), key, val);

        public static void Set(string key, object? val) => service.Call(nameof(Set), key, val);

        public static void DeleteKey(string key) => service.Call(nameof(DeleteKey), key);

        /// <summary>
        /// Wants the type itself, as from typeof, not an instance. The compiler accepts any type
        /// here, whatever it derives from.
        /// </summary>
        public static void ChangeProvider(Type providerType) => service.Call(nameof(ChangeProvider), providerType);

        public static void ChangePersistantProvider(Type providerType) =>
            service.Call(nameof(ChangePersistantProvider), providerType);
    }

    public static class Cfg
    {
        private static readonly Service service = new(Framework, "Kelvo.Zanbo.ZanboCfgLinqo");

        public static Dictionary<string, string>? RawContent() =>
            service.Ask<Dictionary<string, string>>(nameof(RawContent));

        public static void Reload() => service.Call(nameof(Reload));

        public static class App
        {
            private static readonly Service keys = new(Framework, "Kelvo.Zanbo.ZanboCfgAppModuleClass"),
                audio = new(Framework, "Kelvo.Zanbo.ZanboCfgAudioMasterExt"),
                product = new(Internal, "Kelvo.Zanbo.ZanboConfExtKelvoEntry");

            /// <summary>
            /// Builds a Service for this one call and doesn't keep it, unlike the static fields
            /// above. ManualInitialize and LoadingSceneName do the same.
            /// </summary>
            public static bool GoogleBundleEnabled() =>
                new Service(Framework, "Kelvo.Zanbo.AssetBundleManager.GoogleBundleExtension").Ask<bool>(
                    nameof(GoogleBundleEnabled)
                );

            public static bool AudioMasterResourcesModeEnabled() =>
                audio.Ask<bool>(nameof(AudioMasterResourcesModeEnabled));

            public static bool DisableAudioMasterV2() => audio.Ask<bool>(nameof(DisableAudioMasterV2));

            public static bool DisplayAudioSubtitles() => audio.Ask<bool>(nameof(DisplayAudioSubtitles));

            public static bool ManualInitialize() =>
                new Service(Framework, "Kelvo.Zanbo.ZanboCfgAppIntiailzierExt").Ask<bool>(nameof(ManualInitialize));

            public static string? LoadingSceneName() =>
                new Service(Framework, "Kelvo.Zanbo.ZanboCfgExtZanboSceneLoaderEntry").Ask<string>(
                    nameof(LoadingSceneName)
                );

            public static bool Has(string key) => keys.Call(nameof(Has), key).As<bool>();

            public static bool GetBool(string key) => keys.Call(nameof(GetBool), key).As<bool>();

            public static float GetFloat(string key) => keys.Call(nameof(GetFloat), key).As<float>();

            public static int GetInt(string key) => keys.Call(nameof(GetInt), key).As<int>();

            public static string? GetString(string key) => keys.Call(nameof(GetString), key).As<string>();

            /// <summary>
            /// Asks a different target from Global.CodeName, so the two should not be taken for one
            /// source.
            /// </summary>
            public static string? CodeName() => product.Ask(nameof(CodeName), "");

            /// <summary>
            /// Hands true to Ask as its second argument, where the other yes-or-no questions in
            /// this class give none. Rewriting it as Ask&lt;bool&gt; with the name alone would drop
            /// that.
            /// </summary>
            public static bool IsCodeNameValid() => product.Ask(nameof(IsCodeNameValid), true);

            public static bool NoKelvoAtAll() => product.Ask<bool>(nameof(NoKelvoAtAll));

            public static bool IsMegahub() => product.Ask<bool>(nameof(IsMegahub));
        }
    }
}
