using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>A bottle that flies over the bowl and tips when a finger slides it there.</summary>
internal static class PouredBottle
{
    private const float FlyTime = 0.5f;

    public static SceneObject Create(BottleKind kind)
    {
        var bottle = Bottles.Stand(kind, out var content, isHeard: false);
        var model = new SceneObject(SlidingTray.Food);
        while (bottle.Children is [var part, ..])
            model.Add(part);
        bottle.Add(model);
        model.Add(new QPVMTweenRotation { toValue = new(0, 0, kind.Tilt), duration = FlyTime });
        bottle.Add(
            new QPVMTweenPosition
            {
                useRelativeValueBasedOnStartingValue = true,
                toValue = StirTemplate.OverTheBowl,
                duration = FlyTime,
            }
        );

        var opening = content.Object;
        opening.At = Vector3.Transform(opening.At, World.Turn(new(0, 0, kind.Tilt)));
        opening.IsOn = false;
        content.StartsAlone = true;
        bottle.Add("EffectParent").Add(opening);
        bottle.Add(
            new StirStageLiquidIngredientController
            {
                effectSoundKey = Sounds.BareKey(kind.Sound),
                triggerCollider = bottle.Get<Collider>()!,
            }
        );
        bottle.Add(new Flows { Stream = opening });
        return bottle;
    }

    /// <summary>Nothing comes out before the bottle is above the bowl.</summary>
    private sealed class Flows : Component
    {
        public required SceneObject Stream { get; init; }

        private StirStageLiquidIngredientController bottle = null!;

        protected override void Created() => bottle = Object.Get<StirStageLiquidIngredientController>()!;

        protected override void Update() =>
            Stream.IsOn = bottle.Alive() is { hasStartedPouring: true, isAddIngredientAnimationFinished: false };
    }
}
