namespace Engine;

/// <summary>The animals, ready to act: a model with all its actions, that blinks and stands at rest.</summary>
public static class Cast
{
    private const string Idle = "idle";

    /// <summary>
    /// Each action is a state of its <see cref="Animator"/> and a trigger that leads there; what isn't a loop goes back to
    /// "idle". `names`: further names for actions, as the game calls them. A moment calls an operation of the character's
    /// components: `OnOrder`, `OnBite`, `OnPay`; for Pobbi `OnOff`, `OnLand`, `OnPose`. `moments` gives them other names.
    /// </summary>
    public static SceneObject Place(
        string model,
        IReadOnlyDictionary<string, string>? names = null,
        IReadOnlyDictionary<string, string>? moments = null
    )
    {
        var character = Art.Place(model);
        var acts = Acts.Of(model);
        var states = new AnimatorStates();
        Add(Idle, Idle);
        foreach (string action in acts.Names)
            if (action != Idle)
                Add(action, action);
        if (names != null)
            foreach (var (name, action) in names)
                Add(name, action);
        character.Add(new Animator { States = states });
        return character;

        void Add(string name, string action)
        {
            var clip = acts.Clip(action, moments);
            states.Add(new(name, clip)).Go(new(null, name) { Trigger = name });
            if (!clip.Loops && action != "opening")
                states.Go(name, Idle); // they end as idle begins
        }
    }

    /// <summary>Puts on or takes off "hat", "glasses" or "scarf"; the character's own piece makes room for it.</summary>
    public static void Wear(SceneObject character, string piece, bool isOn = true)
    {
        foreach (var part in character.Children)
            if (part.Name.EndsWith("_own_" + piece))
                part.IsOn = !isOn;
            else if (part.Name.EndsWith("_" + piece))
                part.IsOn = isOn;
    }
}
