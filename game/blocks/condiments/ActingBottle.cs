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
                    .Add(new("stand", null))
                    .Add(new("pour", Turn("pour", 0, kind.Tilt)))
                    .Add(new("putback", Turn("putback", kind.Tilt, 0))),
            }
        );
        bottle.Add(
            new CondimentV2Animation
            {
                anim = anim,
                pouringParticles = content,
                isLiquidCondiment = kind.IsLiquid,
            }
        );
        return bottle;

        Clip Turn(string name, float from, float to) =>
            new(
                name,
                TurnTime,
                (_, time) => hand.Turn = World.Turn(new(0, 0, float.Lerp(from, to, Ease.InOutSine.At(time / TurnTime))))
            );
    }
}
