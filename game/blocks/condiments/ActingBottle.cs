namespace Kitchen.Blocks.Condiments;

/// <summary>A shaker that turns over by itself as soon as it is above the food.</summary>
public static class ActingBottle
{
    private const float TurnTime = 0.35f;

    public static SceneObject Create(BottleKind kind)
    {
        var bottle = Bottles.Stand(kind, out var content);
        var hand = new SceneObject("hand");
        while (bottle.Children is [var part, ..])
            hand.Add(part);
        bottle.Add(hand);
        var anim = bottle.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("stand")
                    .Add("pour", TurnTime, part => Lean(Ease.InOutSine.At(part)))
                    .Add("putback", TurnTime, part => Lean(1 - Ease.InOutSine.At(part))),
            }
        );
        bottle.Add(
            new CondimentV2Animation
            {
                anim = anim,
                pouringParticles = content,
                isLiquidCondiment = kind.IsLiquid,
                pourParticlesDelay = TurnTime,
            }
        );
        return bottle;

        void Lean(float share) => hand.Turn = World.Turn(new(0, 0, kind.Tilt * share));
    }
}
