using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A bottle that flies to its place, tips over, pours, and stands up again: salt, soy sauce.</summary>
public sealed class DragCondiment : FilledCondiment
{
    // seconds
    private const float FlyTime = 0.3f;
    private const float TiltTime = 0.4f;
    private const float PourTime = 1; // from its first tilt until it stands up again

    public required Particles effect { get; init; }
    public bool isRotaEffect { get; init; } = true; // the stream falls straight down, however the bottle leans
    public float angel { get; init; } = -90; // degrees about z
    public string sfxKey { get; init; } = "";

    protected override Routine Over()
    {
        yield return Object.MoveTo(pourPos, FlyTime);
        BeginPouring();
        Release();
        Run(PourOut());
        yield return Wait.Seconds(PourTime);
        effect.Stop();
        yield return Object.TurnWorldTo(startQua, TiltTime);
        yield return Run(Rise());
    }

    private Routine PourOut()
    {
        var upright = effect.Object.WorldTurn;
        yield return Tilt(angel, TiltTime);
        effect.Play();
        if (sfxKey != "")
            Sounds.Say(sfxKey, AudioPlayMode.Multiple);
        if (isRotaEffect)
            effect.Object.WorldTurn = upright;
        effect.Object.MoveUnder(Object.Parent);
    }
}
