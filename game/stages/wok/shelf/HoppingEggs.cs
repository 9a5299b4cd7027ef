using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Eggs in their bowl. A tap makes them hop and roll about; they come to rest by themselves.</summary>
public sealed class HoppingEggs : Component, IPressed
{
    // speeds
    private const float Weakest = 0.45f;
    private const float Strongest = 0.75f;
    private const float Rest = 0.08f; // a slower egg lies still
    private const float Weight = 4.5f; // speed that it loses each second
    private const float Bounce = 0.45f; // share of its speed that throws it up again
    private const float Roll = 900; // degrees for each unit of height

    private readonly List<Egg> eggs = [];

    private struct Egg
    {
        public SceneObject Thing;
        public Pose Place;
        public float Height,
            Speed;
    }

    protected override void FirstFrame()
    {
        foreach (var egg in Object.Children)
            eggs.Add(new() { Thing = egg, Place = egg.Pose });
    }

    void IPressed.Pressed(Touch touch)
    {
        AudioManager.Play(Sfx.EggIsTapped, AudioPlayMode.Multiple);
        for (int i = 0; i < eggs.Count; i++)
            eggs[i] = eggs[i] with { Speed = Chance.Real(Weakest, Strongest) };
    }

    protected override void Update()
    {
        for (int i = 0; i < eggs.Count; i++)
            if (eggs[i] is { Height: not 0 } or { Speed: not 0 })
                eggs[i] = Fall(eggs[i], i);
    }

    private Egg Fall(Egg egg, int number)
    {
        egg.Speed -= Weight * Time.Delta;
        egg.Height += egg.Speed * Time.Delta;
        if (egg.Height <= 0)
        {
            float up = -egg.Speed * Bounce;
            (egg.Height, egg.Speed) = (0, up > Rest ? up : 0);
        }
        egg.Thing.Pose = egg.Place with
        {
            At = egg.Place.At + egg.Height * Vector3.UnitY,
            Turn =
                egg.Place.Turn
                * World.Turn(new(number % 2 == 0 ? Roll * egg.Height : 0, 0, number % 2 == 1 ? Roll * egg.Height : 0)),
        };
        return egg;
    }
}
