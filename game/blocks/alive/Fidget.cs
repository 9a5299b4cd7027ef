namespace Kitchen.Blocks.Alive;

/// <summary>What is seen of a thing moves a little. The thing itself stays, for whoever carries or touches it.</summary>
public static class Fidget
{
    /// <summary>`way`: from its place in the world, by the share of the time; at the end there is none.</summary>
    public static Tween Start(SceneObject thing, float seconds, Func<float, Vector3> way)
    {
        var seen = thing.AllBelow<Renderer>();
        return Tweens.Value(0, 1, seconds, Show, Ease.Linear, thing);

        void Show(float part)
        {
            var aside = way(part);
            foreach (var one in seen)
                one.Aside = aside;
        }
    }
}
