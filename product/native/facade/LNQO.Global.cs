/*
 * Gives a game its general helpers, a log and scene loading, through Service fields that name
 * their targets by text. Global spreads its methods over four services, while Log and Loading have
 * one each. A method passes its own name and arguments with Call, adding As where a result is
 * wanted, and questions without arguments use Ask. No answer is cached here, so each query goes to
 * its service again.
 */
namespace Kelvo.Product;

/// <summary>What every part of a game may need: edition, language, JSON, the log, the way to other scenes.</summary>
public static partial class LNQO
{
    public static class Global
    {
        /// <summary>
        /// Four targets stand in one declaration. The compiler would accept any of the fields in
        /// any method, so a new method must be sent through the one whose target knows its name.
        /// </summary>
        private static readonly Service tools = new(Framework, "Kelvo.Zanbo.GlobalModule"),
            edition = new(Internal, "Kelvo.Zanbo.BasicEntryInternalExt"),
            keyChain = new(Main, "Kelvo.Product.GlobalLinqo"),
            audio = new(Main, "Kelvo.Product.KVAudio");

        public static bool IsInMainThread() => tools.Ask<bool>(nameof(IsInMainThread));

        public static string? ToJson(object? obj) => tools.Call(nameof(ToJson), obj).As<string>();

        public static KVJsonObject? FromJson(string jsonStr) =>
            tools.Call(nameof(FromJson), jsonStr).As<KVJsonObject>();

        /// <summary>
        /// T has no constraint, so for a value type T? is simply T: FromJson&lt;int&gt; returns a
        /// plain int and can't hand back null.
        /// </summary>
        public static T? FromJson<T>(string jsonStr) => tools.Of<T>().Call(nameof(FromJson), jsonStr).As<T>();

        public static string? CodeName() => edition.Ask(nameof(CodeName), "");

        /// <summary>
        /// Keep this A000 in step with the text "A000" in ChannelString, since the two methods put
        /// the same channel in enum and in string form.
        /// </summary>
        public static TikoChannel Channel() => edition.Ask(nameof(Channel), TikoChannel.A000);

        /// <summary>
        /// The ! only quiets the compiler's null warning; it checks nothing at run time.
        /// </summary>
        public static string ChannelString() => edition.Ask(nameof(ChannelString), "A000")!;

        public static bool IsChannelInternational() => edition.Ask<bool>(nameof(IsChannelInternational));

        public static bool IsKindofInternational() => edition.Ask<bool>(nameof(IsKindofInternational));

        public static bool IsChineseInternational() => edition.Ask<bool>(nameof(IsChineseInternational));

        public static bool IsSimplifiedChineseOnly() => edition.Ask<bool>(nameof(IsSimplifiedChineseOnly));

        public static bool IsLanguageKindofChinese() => edition.Ask<bool>(nameof(IsLanguageKindofChinese));

        public static string GetLanguage() => edition.Ask(nameof(GetLanguage), "zh")!;

        public static void KeyChainSet(string key, string value) => keyChain.Call(nameof(KeyChainSet), key, value);

        public static string? KeyChainGet(string key) => keyChain.Call(nameof(KeyChainGet), key).As<string>();

        public static void KeyChainDel(string key) => keyChain.Call(nameof(KeyChainDel), key);

        public static void SetMuteAll(bool mute) => audio.Call(nameof(SetMuteAll), mute);

        public static void SetMuteAll(bool mute, bool exceptKVAudio) =>
            audio.Call(nameof(SetMuteAll), mute, exceptKVAudio);
    }

    public static class Log
    {
        private static readonly Service service = new(Framework, "Kelvo.Zanbo.ULogLinqo");

        /// <summary>
        /// Info() makes an empty array and Info("a", null) an array of two, but Info(null) makes
        /// objs itself null, because params takes a bare null for the whole array. The other log
        /// methods share this.
        /// </summary>
        public static void Info(params object?[] objs) => service.Call(nameof(Info), objs);

        public static void Debug(params object?[] objs) => service.Call(nameof(Debug), objs);

        public static void Warning(params object?[] objs) => service.Call(nameof(Warning), objs);

        public static void Error(params object?[] objs) => service.Call(nameof(Error), objs);

        public static void Excepiton(params object?[] objs) => service.Call(nameof(Excepiton), objs);
    }

    public static class Loading
    {
        private static readonly Service service = new(Framework, "Kelvo.Zanbo.ZanboLoadingLinqo");

        public static bool IsLoading() => service.Ask<bool>(nameof(IsLoading));

        public static string? NexeSceneName() => service.Ask<string>(nameof(NexeSceneName));

        public static string? LoadingSceneName() => service.Ask<string>(nameof(LoadingSceneName));

        public static void LoadScene(string nextScene) => service.Call(nameof(LoadScene), nextScene);

        /// <summary>
        /// The scene to go to comes first and the loading scene second; both are strings, so a swap
        /// compiles.
        /// </summary>
        public static void LoadScene(string nextScene, string otherLoadingSceneName) =>
            service.Call(nameof(LoadScene), nextScene, otherLoadingSceneName);
    }
}
