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
        Moods(AnimalsType.hedgehog, "CW04"),
        Moods(AnimalsType.bear, "FH05"),
        Moods(AnimalsType.nuka, "KJ01"),
        Moods(AnimalsType.nuka_small, "XKJ02"),
        Moods(AnimalsType.hippo, "HM05"),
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

    private static NpcsData Moods(AnimalsType animal, string voice) =>
        new(
            (int)animal,
            new(NpcState.生气, voice + "_01"),
            new(NpcState.摇头, voice + "_02"),
            new(NpcState.吃东西, voice + "_03"),
            new(NpcState.付钱, voice + "_04"),
            new(NpcState.好吃, voice + "_06")
        );
}
