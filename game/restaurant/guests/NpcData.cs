using Kitchen.Foundation.Sound;

namespace Kitchen.Restaurant.Guests;

/// <summary>The animals' little noises for their moods. A new one ends the old one.</summary>
public sealed class NpcData : Component
{
    public const string Base = "audio/sfx/";

    public sealed record SubState(NpcState state, string value);

    public sealed record NpcsData(int id, params SubState[] subState);

    private static readonly PerGame<NpcData?> instance = new();

    public NpcsData[] _data { get; init; } =
    [
        Moods(
            AnimalsType.hedgehog,
            Sfx.HedgehogGrumbles,
            Sfx.HedgehogSaysNo,
            Sfx.HedgehogEats,
            Sfx.HedgehogPays,
            Sfx.HedgehogIsFull
        ),
        Moods(AnimalsType.bear, Sfx.BearGrumbles, Sfx.BearSaysNo, Sfx.BearEats, Sfx.BearPays, Sfx.BearIsFull),
        Moods(AnimalsType.nuka, Sfx.NukaGrumbles, Sfx.NukaSaysNo, Sfx.NukaEats, Sfx.NukaPays, Sfx.NukaIsFull),
        Moods(
            AnimalsType.nuka_small,
            Sfx.SmallNukaGrumbles,
            Sfx.SmallNukaSaysNo,
            Sfx.SmallNukaEats,
            Sfx.SmallNukaPays,
            Sfx.SmallNukaIsFull
        ),
        Moods(AnimalsType.hippo, Sfx.HippoGrumbles, Sfx.HippoSaysNo, Sfx.HippoEats, Sfx.HippoPays, Sfx.HippoIsFull),
    ];

    public static NpcData? Instance => instance.Value.Alive();

    protected override void Created()
    {
        if (Instance != null)
        {
            Object.DestroyNow();
            return;
        }
        instance.Value = this;
        Object.KeepAcrossScenes();
    }

    public void PlaySound(int animal, NpcState state, bool loop)
    {
        StopAllSound(animal);
        if (GetSoundKey(animal, state) is { } sound)
            AudioManager.Play(Base + sound, AudioPlayMode.Multiple, loop);
    }

    public void StopAllSound(int animal)
    {
        if (Find(animal) is not { } data)
            return;
        foreach (var one in data.subState)
            AudioManager.Stop(Base + one.value);
    }

    public void StopAllIdSound()
    {
        foreach (var animal in _data)
            StopAllSound(animal.id);
    }

    public string? GetSoundKey(int animal, NpcState state) =>
        Array.Find(Find(animal)?.subState ?? [], one => one.state == state)?.value;

    private NpcsData? Find(int animal) => Array.Find(_data, one => one.id == animal);

    private static NpcsData Moods(
        AnimalsType animal,
        string grumbles,
        string saysNo,
        string eats,
        string pays,
        string isFull
    ) =>
        new(
            (int)animal,
            new(NpcState.生气, Sounds.BareKey(grumbles)),
            new(NpcState.摇头, Sounds.BareKey(saysNo)),
            new(NpcState.吃东西, Sounds.BareKey(eats)),
            new(NpcState.付钱, Sounds.BareKey(pays)),
            new(NpcState.好吃, Sounds.BareKey(isFull))
        );
}
