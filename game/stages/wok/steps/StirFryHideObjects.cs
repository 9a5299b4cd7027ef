namespace Kitchen.Stages.Wok;

/// <summary>Makes things vanish, in one of six ways.</summary>
public sealed class StirFryHideObjects : Component
{
    public enum HideMode
    {
        DestroyImmediately,
        Deactivate,
        AlphaAndDestroy,
        AlphaAndDeactivate,
        ScaleAndDestroy,
        ScaleAndDeactivate,
    }

    public required SceneObject[] objsToHide { get; set; }
    public required HideMode mode { get; init; }
    public string alphaModeColorPropName { get; init; } = "_Color";
    public float transitionDuration { get; init; }

    public void Execute() =>
        After(
            0,
            () =>
            {
                Tween? last = null;
                foreach (var thing in objsToHide)
                    last = mode switch
                    {
                        HideMode.AlphaAndDestroy or HideMode.AlphaAndDeactivate => thing
                            .Get<Renderer>()!
                            .Material.ColourTo(new(0, 0, 0, 0), transitionDuration, value: alphaModeColorPropName),
                        HideMode.ScaleAndDestroy or HideMode.ScaleAndDeactivate => thing.ScaleTo(0, transitionDuration),
                        _ => null,
                    };
                if (last == null)
                    Vanish();
                else
                    last.With(ended: Vanish);
            }
        );

    private void Vanish()
    {
        bool stays = mode is HideMode.Deactivate or HideMode.AlphaAndDeactivate or HideMode.ScaleAndDeactivate;
        foreach (var thing in objsToHide)
            if (stays)
                thing.Alive()?.IsOn = false;
            else
                thing.Alive()?.Destroy();
    }
}
