namespace Kitchen.Stages.Wok;

/// <summary>A spoon for the soup, in which the food begins to swim.</summary>
internal static class SoupSteps
{
    private const float Surface = 0.062f;

    public static SceneObject Stir()
    {
        var step = new SceneObject("soup");
        var spoon = PanContent.StirringTool(step, Art.Place("spoon/spoon"));
        step.Add(new SoupFrySlider { child = spoon });
        step.Add(new SoupShakeDisable());
        step.Add("swimming").Add(new Swim { Spoon = spoon, Surface = Surface });
        return step;
    }
}
