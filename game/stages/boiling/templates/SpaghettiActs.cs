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
            .Add(new("dry", null))
            .Add(
                new(
                    DetailedIngredientSpaghetti.LaidIn,
                    new("sinks", SinkTime, (_, time) => nest.Wet = Ease.InOutSine.At(time / SinkTime))
                )
            )
            .Add(
                new(
                    DetailedIngredientSpaghetti.Stirred,
                    new("turns", StirTime, (_, time) => nest.Turned = from + Turn * Ease.OutSine.At(time / StirTime))
                )
                {
                    Entered = () => (from, nest.Wet) = (nest.Turned, 1),
                }
            )
            .Add(
                new(
                    DetailedIngredientSpaghetti.LiftedOut,
                    new("sags", LiftTime, (_, time) => nest.Hanging = Ease.OutBack.At(time / LiftTime))
                )
            );
}
