namespace Kitchen.Stages.Mixer;

/// <summary>The mixer's station with the older controller. The game makes `MixerTemplate`.</summary>
internal static class OldMixerTemplate
{
    public static SceneObject Create()
    {
        var stage = new SceneObject("OldMixer");
        var things = new MixerThings(stage);
        var (machine, button) = (things.Machine, things.Button.Object);
        machine.Add("jiaobanji_00").Add("jiaobanji_01").Add("jiaobanji_02");
        machine.Add(new Animator { States = States(machine) });
        var model = machine.Add(
            new MixerModelController
            {
                stirHead = machine["mixer_paddle"],
                cutHead = machine["mixer_blades"],
                standbyEffect = button.Add("standby"),
                poweronEffect = button.Add("power on"),
            }
        );
        var mixer = stage.Add(
            new MixerSubController
            {
                powerButtonInputDetector = things.ButtonArea,
                modelController = model,
                ingredientParent = things.Plate,
                containerParent = things.Jar.Object,
                resultParent = things.Results,
                condimentDroppingCollider = things.Opening,
            }
        );
        things.Button.onPointerDownInputRecievedCallBack = mixer.OnPowerButtonPressDown;
        things.Button.onPointerUpInputReceivedCallBack = mixer.OnPowerButtonPressUp;
        machine.Add(
            new Motor
            {
                IsRunning = () => mixer.isMixingAnimationPlaying,
                Heads = [model.cutHead, model.stirHead],
                Content = things.Jar.Object,
            }
        );
        return stage;
    }

    /// <summary>The top of this one can also be raised, and its button has another name.</summary>
    private static AnimatorStates States(SceneObject machine) =>
        MixerActs
            .States(machine)
            .Go("lid down", "lid leaves", trigger: "RaiseTop")
            .Go(null, "lid up", trigger: "Reset")
            .Go(null, "wakes", trigger: "PressButton")
            .Go(null, "wakes", trigger: "StartStir");
}
