namespace Kitchen.Blocks.Alive;

/// <summary>Soft food that was just set down or let go: it flattens, stretches and comes to rest.</summary>
public static class Quiver
{
    private const float Press = 0.1f; // seconds
    private const float Sway = 0.13f;

    /// <summary>`by`: the share of its height that it loses at first.</summary>
    public static void Start(SceneObject food, float by = 0.16f) => Start(food, by, food.Scale);

    /// <summary>`rest`: its size in the end.</summary>
    public static void Start(SceneObject food, float by, Vector3 rest)
    {
        Tweens
            .Sequence(food)
            .Then(food.ScaleTo(Flat(by), Press, Ease.OutQuad))
            .Then(food.ScaleTo(Flat(-0.6f * by), Sway, Ease.InOutSine))
            .Then(food.ScaleTo(Flat(0.3f * by), Sway, Ease.InOutSine))
            .Then(food.ScaleTo(rest, Sway, Ease.InOutSine));

        Vector3 Flat(float share) => rest * new Vector3(1 + share / 2, 1 - share, 1 + share / 2);
    }
}
