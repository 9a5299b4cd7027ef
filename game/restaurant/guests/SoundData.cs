using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Guests;

/// <summary>What dishes are called, and how the animals speak and walk.</summary>
public static class SoundData
{
    private sealed record Animal(string Steps, string Order, string Payment, string Giggle);

    private static readonly Animal[] animals = // as in AnimalsType
    [
        new(Effect("CW04_00"), Voice("1005"), Voice("1015"), Effect("CW04_07")),
        new(Effect("FH05_05"), Voice("1009"), Voice("1017"), Effect("FH05_07")),
        new(Effect("KJO1_00"), Voice("1001"), Voice("1014"), Effect("KJ01_07")),
        new(Effect("XKJ02_00"), Voice("1003"), Voice("1014"), Effect("XKJ02_07")),
        new(Effect("HM05_00"), Voice("1007"), Voice("1016"), Effect("HM05_07")),
    ];

    public static string? GetClipKey(DishesType dish)
    {
        string? line = dish switch
        {
            DishesType.chaodan => "01001",
            DishesType.shaokao => "01002",
            DishesType.doufu => "01003",
            DishesType.dunfentiao => "01004",
            DishesType.chunjuan => "01005",
            DishesType.yancongtan => "01008",
            DishesType.shousi => "01018",
            DishesType.yidalimian => "01021",
            DishesType.quqi => "01007",
            DishesType.yerongqiu => "01006",
            DishesType.ChaoFan => "01011",
            DishesType.YaoGuoXiaRen => "01012",
            DishesType.SuanNiBaiRou => "01013",
            DishesType.TangCuPaiGu => "01014",
            DishesType.BeiJingKaoYa => "01015",
            DishesType.TianTianQuan => "01016",
            DishesType.MangGuoMuSi => "01017",
            DishesType.YuMiPian => "01019",
            DishesType.SanMingZhi => "01020",
            DishesType.HeiJiaoNiuPai => "01022",
            _ => null,
        };
        return line == null ? null : Voice(line);
    }

    /// <summary>Heard to its end whatever scene comes next, or only if nobody speaks already.</summary>
    public static void PlaySoundByKey(DishesType dish, bool outlivesScene = true)
    {
        if (GetClipKey(dish) is not { } key)
            return;
        if (outlivesScene)
            Sounds.PlayAcrossScenes(key, "DishName");
        else if (!Engine.Sound.IsSpeaking)
            AudioManager.Play(key);
    }

    public static void PlayFootStep(int animal) => Play(Find(animal)?.Steps, AudioPlayMode.Multiple);

    public static void PlayOrderSound(int animal) => Speak(Find(animal)?.Order, AudioPlayMode.Restart);

    public static void PlayPaymentSound(int animal) => Speak(Find(animal)?.Payment, AudioPlayMode.Multiple);

    public static void PlayGiggle(int animal) => Play(Find(animal)?.Giggle, AudioPlayMode.Multiple);

    public static void StopFootStepSound(int animal)
    {
        if (Find(animal) is { } one)
            AudioManager.Stop(one.Steps);
    }

    /// <summary>Guests let each other finish.</summary>
    private static void Speak(string? key, AudioPlayMode mode)
    {
        float wait = Engine.Sound.SpeechLeft;
        if (key != null)
            AudioManager.Play(key, wait > 0 ? AudioPlayMode.Multiple : mode, delay: wait);
    }

    private static void Play(string? key, AudioPlayMode mode)
    {
        if (key != null)
            AudioManager.Play(key, mode);
    }

    /// <summary>Any other animal is silent.</summary>
    private static Animal? Find(int animal) => animals.ElementAtOrDefault(animal);

    private static string Effect(string key) => "audio/sfx/" + key;

    private static string Voice(string key) => "audio/voice/$/" + key;
}
