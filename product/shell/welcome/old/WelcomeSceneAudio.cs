namespace Kelvo.Product;

/// <summary>For a welcome scene that offers more than the computer holds. The harbour uses `Sounds`.</summary>
public static class WelcomeSceneAudio
{
    private const string MainlandNote = "wifi未连接，请检查网络设置";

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
        if (language == "zht")
            TikoAndroidExpand.MakeText("wifi未連接，請檢查網絡設置");
        else if (language == "zh" && Device.IsIOS)
            TikoIOS.ShowToast(MainlandNote);
        else if (language == "zh")
            TikoAndroidExpand.MakeText(MainlandNote);
    }
}
