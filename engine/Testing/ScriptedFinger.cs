namespace Engine;

/// <summary>A finger on the screen of a <see cref="Playthrough"/>: `play.Press("lemon").Rub(5).Rest(1).Release()`.</summary>
public sealed class ScriptedFinger
{
    private readonly Playthrough play;
    private readonly Gestures gestures;

    internal ScriptedFinger(Playthrough play, int number) => (this.play, gestures) = (play, new(number));

    public bool IsDown => gestures.IsDown;

    /// <summary>Moves round and round where it is, as long as it is on the screen anew in each frame.</summary>
    public ScriptedFinger Rub(float seconds) => Do(gestures.Rub(seconds));

    public ScriptedFinger Rest(float seconds) => Do(Gestures.Rest(seconds));

    public ScriptedFinger MoveTo(Spot spot, float seconds = 0.3f) => Do(gestures.MoveTo(spot, seconds));

    public void Release() => Do(gestures.Release());

    internal ScriptedFinger Press(Spot spot, bool aims) => Do(gestures.Press(spot, aims));

    private ScriptedFinger Do(Routine steps)
    {
        play.Follow(steps);
        return this;
    }
}
