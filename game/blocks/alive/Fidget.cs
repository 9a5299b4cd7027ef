namespace Kitchen.Blocks.Alive;

/// <summary>What is seen of a thing moves a little. The thing itself stays, for whoever carries or touches it.</summary>
public static class Fidget
{
    /// <summary>
    /// `way`: from its place in the world, by the share of the time; at the end there is none. It begins where a movement before
    /// has left it. Each part moves by itself: some may go elsewhere meanwhile, or be gone.
    /// </summary>
    public static void Start(SceneObject thing, float seconds, Func<float, Vector3> way)
    {
        foreach (var one in thing.AllBelow<Renderer>())
        {
            Tweens.Stop(one);
            var before = one.Aside;
            Show(0);
            Tweens.Value(0, 1, seconds, Show, Ease.Linear, owner: one);

            void Show(float part) => one.Aside = way(part) + before * (1 - Ease.OutQuad.At(part));
        }
    }
}
