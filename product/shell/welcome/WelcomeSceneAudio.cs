namespace Kelvo.Product;

/// <summary>For a welcome scene that offers more than the computer holds.</summary>
public static class WelcomeSceneAudio
{
    public static void PlayTapAudio() => KVAudio.Sfx.Play("Audio/tap");

    /// <summary>Without a network the rest stays out of reach.</summary>
    public static void PlayLostWifiAudio()
    {
        string language = BasicEntryInternalExt.GetLanguage();
        if (language is not ("zh" or "zht"))
            return;
        KVAudio.Voice.Play("Audio/这里还有好多好玩的");
        ShowToast(language);
    }

    public static void ShowToast(string language)
    {
        if (language == "zh")
            TikoAndroid.ShowToast("wifi未连接，请检查网络设置");
        if (language == "zht")
            TikoAndroid.ShowToast("wifi未連接，請檢查網絡設置");
    }
}
