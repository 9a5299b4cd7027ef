using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>What a step asks for, as long as it is switched on: a hand shows it, again and again when the child rests.</summary>
public static class Prompt
{
    /// <summary>
    /// `hand`: one of <see cref="Glove"/>. `voice` says the same, at once or as a reminder. `waits`: both are only for a child
    /// that has done nothing for so many seconds. `isUrgent`: all others rest meanwhile.
    /// </summary>
    public static SceneObject Create(
        SceneObject hand,
        string voice,
        bool speaks = true,
        float waits = 0,
        bool isUrgent = false
    )
    {
        var prompt = new SceneObject("prompt");
        prompt.Add(new Canvas { Order = 10 });
        prompt.Add(hand);
        prompt.Add(
            new IndicationUISetController
            {
                indicationSet = [hand.Get<IndicationUIController>()!],
                StartsAlone = true,
                Waits = waits,
            }
        );
        prompt.Add(new SpokenReminder { Voice = voice });
        if (speaks && waits == 0)
            prompt.Add(new Says { Voice = voice });
        prompt.Add(new PromptTurn { IsUrgent = isUrgent });
        return prompt;
    }

    /// <summary>For a stage that says itself when it asks, by <see cref="IndicationUISetController.Ask"/>.</summary>
    public static IndicationUISetController OnCall(SceneObject stage, SceneObject hand, string voice = "")
    {
        var hints = stage.Add("hints");
        hints.Add(new Canvas { Order = 10 });
        hints.Add(hand);
        hints.Add(new SpokenReminder { Voice = voice });
        return hints.Add(IndicationUISetController.Of(hand));
    }

    /// <summary>Enough! Whoever still holds the thing is told, and shown, to let go of it. Goes with the finger.</summary>
    public static SceneObject LetGo(SceneObject thing, Vector3 offset = default)
    {
        var prompt = new SceneObject("let_go");
        prompt.Add(new Canvas { Order = 10 });
        prompt.Add(Glove.LetGo(thing, offset));
        prompt.Add(new Says { Voice = Lines.LetGo });
        prompt.Add<GoesWithFinger>();
        return prompt;
    }

    /// <summary>It rests until the stage switches it on.</summary>
    public static SceneObject Later(SceneObject hand, string voice)
    {
        var prompt = Create(hand, voice);
        prompt.IsOn = false;
        return prompt;
    }
}
