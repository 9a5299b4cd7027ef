using Kitchen.Blocks.Noodles;

namespace Kitchen.Stages.Boiling;

/// <summary>How a nest of spaghetti sinks into the water, goes round in it, and sags when it is lifted out.</summary>
internal sealed class SpaghettiActs(NoodleNest nest)
{
    // seconds
    private const float SinkTime = 0.9f;
    private const float StirTime = 0.9f;
    private const float LiftTime = 1.2f;

    private const float Turn = 115; // degrees

    private float from;

    public AnimatorStates States =>
        new AnimatorStates()
            .Still("dry")
            .Add(DetailedIngredientSpaghetti.LaidIn, SinkTime, part => nest.Wet = Ease.InOutSine.At(part))
            .Add(
                DetailedIngredientSpaghetti.Stirred,
                StirTime,
                part => nest.Turned = from + Turn * Ease.OutSine.At(part),
                entered: () => (from, nest.Wet) = (nest.Turned, 1)
            )
            .Add(DetailedIngredientSpaghetti.LiftedOut, LiftTime, part => nest.Hanging = Ease.OutBack.At(part));
}
