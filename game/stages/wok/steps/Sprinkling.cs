using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Small pieces rain into the pan, one after the other.</summary>
public sealed class Sprinkling : Component
{
    // above the pan, to each side, seconds
    private const float Height = 0.4f;
    private const float Spread = 0.09f;
    private const float Pause = 0.07f;

    public required PanFood Food { get; init; }

    protected override void FirstFrame() => Run(Fall(Scene.First<StirFryDragFoodIndex>()!.foodParent));

    private Routine Fall(SceneObject pan)
    {
        var pieces = Food.Make(Object);
        foreach (var piece in pieces)
            piece.IsOn = false;
        foreach (var piece in pieces)
        {
            piece.WorldAt =
                pan.WorldAt + new Vector3(Chance.Real(-Spread, Spread), Height, Chance.Real(-Spread, Spread));
            piece.DropInto(pan);
            yield return Wait.Seconds(Pause);
        }
        AudioManager.Play(Sfx.Plop, AudioPlayMode.Multiple);
    }
}
