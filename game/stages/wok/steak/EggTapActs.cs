namespace Kitchen.Stages.Wok;

/// <summary>An egg over the pan wobbles and cracks at each tap; at the third it breaks.</summary>
internal sealed class EggTapActs(SceneObject egg)
{
    private const int Taps = 3;
    private const float Seconds = 0.5f;
    private const float Breaks = 0.22f;

    private readonly Pose rest = egg.Pose;
    private readonly SceneObject[] cracks = [egg["egg_crack_0"], egg["egg_crack_1"], egg["egg_crack_2"]];

    public AnimatorStates States()
    {
        Show(0);
        var states = new AnimatorStates().Still("whole");
        string before = "whole";
        for (int tap = 1; tap <= Taps; tap++)
        {
            int number = tap;
            var clip = new Clip("tap", Seconds, (_, time) => Shake(number, time / Seconds));
            if (tap == Taps)
                clip.At(Breaks, nameof(StirFryEggBreaking.Complete));
            string name = "tap" + tap;
            states.Add(new(name, clip)).Go(before, name, trigger: "tap");
            before = name;
        }
        return states;
    }

    private void Shake(int tap, float part)
    {
        Show(tap);
        float calm = (1 - part) * (1 - part),
            squash = -0.14f * MathF.Cos(part * MathF.Tau * 2) * calm;
        egg.Turn = World.Turn(new(0, 0, (12 + 4 * tap) * MathF.Sin(part * MathF.Tau * 2.5f) * calm)) * rest.Turn;
        egg.Scale = rest.Scale * new Vector3(1 + squash / 2, 1 - squash, 1 + squash / 2);
    }

    private void Show(int count)
    {
        for (int i = 0; i < cracks.Length; i++)
            cracks[i].IsOn = i < count;
    }
}
