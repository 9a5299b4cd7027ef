using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Nothing comes, but from now on the pan rests or may be moved, or the child hears how good it smells.</summary>
internal static class PanSteps
{
    public static SceneObject Rests() => Gestures(areAllowed: false);

    public static SceneObject MayMove() => Gestures(areAllowed: true);

    private static SceneObject Gestures(bool areAllowed)
    {
        var step = new SceneObject("gestures");
        step.Add(
            new DragPanEnabler { enableDrag = areAllowed, shakeTour = areAllowed ? TossLesson.Create(step) : null }
        );
        return step;
    }

    /// <summary>Nobody does anything: a sauce boils down.</summary>
    public static SceneObject Changes(StirFryWaterChanger change)
    {
        var step = new SceneObject("changes");
        step.Add(change);
        return step;
    }

    public static SceneObject Praise()
    {
        var step = new SceneObject("praise");
        step.Add(new StirFrySlider());
        step.Add(new Says { Voice = Lines.SmellsGood });
        return step;
    }

    /// <summary>The dish gets the green that it has on its plate.</summary>
    public static SceneObject PraiseWithGreen()
    {
        var step = Praise();
        step.Add(new Sprinkling { Food = PanFoods.Greens });
        return step;
    }
}
