using Kelvo.Product;
using Kelvo.Zanbo;
using Kelvo.Zanbo.AssetBundleManager;
using Kelvo.Zanbo.Internal;
using Kitchen.Foundation.Sound;
using Tarnix;

namespace Tests.Product;

public class LanguageTests
{
    /// <summary>Arabic has an edition of its own; in others a phone may ask for it, and a list of languages may name it.</summary>
    [Theory]
    [InlineData("a.b", "", false, "en")]
    [InlineData("a.b.ar", "", false, "ar")]
    [InlineData("a.b", "supported_languages = ar", false, "ar")]
    [InlineData("a.b", "", true, "ar")]
    public void ArabicIsSpokenInItsEdition(string identifier, string app, bool isPhone, string code)
    {
        var phone = new RecordingHost();
        if (isPhone)
            phone.Answers["SDK_INT"] = 30;
        using var play = phone.Play(app, ("language", "ar"), ("identifier", identifier));
        Assert.Equal(code, new TikoLocalizer().GetLanguageString());
    }

    /// <summary>A child from Taiwan hears Mandarin, and who speaks no language of the game hears English.</summary>
    [Theory]
    [InlineData("zh", "CN", "zh")]
    [InlineData("zh", "TW", "zht")]
    [InlineData("en", "GB", "en")]
    [InlineData("de", "DE", "en")]
    public void EveryChildIsSpokenTo(string language, string region, string code)
    {
        using var play = new Playthrough(
            new GameOptions
            {
                Settings = new Dictionary<string, string>
                {
                    ["language"] = language,
                    ["region"] = region,
                    ["channel"] = "A000",
                }, // where English doesn't stand in
            }
        );
        Localizer.SetLocalier(new TikoLocalizer());
        new AudioMasterInitializer().Initialize();
        new AssetBundleManagerInitializer().Initialize();
        Assert.Equal(code, BasicEntryInternalExt.GetLanguage());
        Assert.NotNull(AudioManager.GetAudioClip(Sounds.WholeKey(Lines.HelloIAmPobbi)));
        Assert.NotEmpty(EscapeTipManager.GetTip());
    }
}
