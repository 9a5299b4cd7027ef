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
        new(Sfx.HedgehogWalks, Lines.HedgehogOrders, Lines.HedgehogThanks, Sfx.HedgehogGiggles),
        new(Sfx.BearWalks, Lines.BearOrders, Lines.BearThanks, Sfx.BearGiggles),
        new(Sfx.NukaWalks, Lines.NukaOrders, Lines.NukasThank, Sfx.NukaGiggles),
        new(Sfx.SmallNukaWalks, Lines.SmallNukaOrders, Lines.NukasThank, Sfx.SmallNukaGiggles),
        new(Sfx.HippoWalks, Lines.HippoOrders, Lines.HippoThanks, Sfx.HippoGiggles),
    ];

    /// <summary>A dish's name, as Pobbi says it.</summary>
    public static string? GetClipKey(DishesType dish) =>
        AllDishes.Find(dish) is { } known ? Sounds.WholeKey(known.Voice) : null;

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

    /// <summary>Answers the line, for its mouth.</summary>
    public static SoundClip? PlayOrderSound(int animal) => Speak(Find(animal)?.Order, AudioPlayMode.Restart);

    public static SoundClip? PlayPaymentSound(int animal) => Speak(Find(animal)?.Payment, AudioPlayMode.Multiple);

    public static void PlayGiggle(int animal) => Play(Find(animal)?.Giggle, AudioPlayMode.Multiple);

    public static void StopFootStepSound(int animal)
    {
        if (Find(animal) is { } one)
            AudioManager.Stop(one.Steps);
    }

    /// <summary>Guests let each other finish.</summary>
    private static SoundClip? Speak(string? line, AudioPlayMode mode)
    {
        if (line == null)
            return null;
        float wait = Engine.Sound.SpeechLeft;
        AudioManager.Play(Sounds.WholeKey(line), wait > 0 ? AudioPlayMode.Multiple : mode, delay: wait);
        return AudioManager.GetAudioClip(Sounds.WholeKey(line));
    }

    private static void Play(string? key, AudioPlayMode mode)
    {
        if (key != null)
            AudioManager.Play(key, mode);
    }

    /// <summary>Any other animal is silent.</summary>
    private static Animal? Find(int animal) => animals.ElementAtOrDefault(animal);
}
