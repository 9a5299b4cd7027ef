namespace Kelvo.Product;

/// <summary>Services by name, as if they were linked in.</summary>
public static class LNQO
{
    public static class Global
    {
        private const string Entry = "Kelvo.Zanbo.BasicEntryInternalExt";
        private const string Audio = "Kelvo.Product.KVAudio";

        public static string ChannelString() =>
            (string)Linqo.ReflectInvoke("kv-zanbo-internal", Entry, nameof(ChannelString), defaultVal: "A000")!;

        public static string GetLanguage() =>
            (string)Linqo.ReflectInvoke("kv-zanbo-internal", Entry, nameof(GetLanguage), defaultVal: "zh")!;

        public static void SetMuteAll(bool mute) =>
            Linqo.ReflectInvoke("game-main", Audio, nameof(SetMuteAll), [mute], [typeof(bool)]);

        public static void SetMuteAll(bool mute, bool exceptKVAudio) =>
            Linqo.ReflectInvoke(
                "game-main",
                Audio,
                nameof(SetMuteAll),
                [mute, exceptKVAudio],
                [typeof(bool), typeof(bool)]
            );
    }

    public static class Ads
    {
        private const string Entry = "Kelvo.Product.AdsLinqo";

        public static void BannerADShow() => Linqo.ReflectInvoke("game-main", Entry, nameof(BannerADShow));

        public static bool BannerADIsShown() =>
            Linqo.ReflectInvoke("game-main", Entry, nameof(BannerADIsShown)) is true;

        public static void InsertVideoShow() => Linqo.ReflectInvoke("game-main", Entry, nameof(InsertVideoShow));
    }
}
