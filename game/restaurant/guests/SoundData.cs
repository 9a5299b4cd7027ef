using Kitchen.Dishes;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Guests;

/// <summary>How dishes and animals are heard.</summary>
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

    /// <summary>A dish's name, as Pobbi says it.</summary>
    public static string? GetClipKey(DishesType dish) => AllDishes.Find(dish) is { } known ? Voice(known.Voice) : null;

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
