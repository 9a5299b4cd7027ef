namespace Kitchen.Stages.Wok;

/// <summary>A spoon for the soup, in which the food begins to swim.</summary>
internal static class SoupSteps
{
    private const float Surface = 0.062f;

    public static SceneObject Stir()
    {
        var step = new SceneObject("soup");
        var model = Art.Place("spoon/spoon");
        var spoon = PanContent.StirringTool(step, model, new PanBlade(model));
        step.Add(new SoupFrySlider { child = spoon });
        step.Add(new SoupShakeDisable());
        step.Add(new Swim { Surface = Surface });
        return step;
    }
}
