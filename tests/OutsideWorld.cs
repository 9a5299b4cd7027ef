namespace Tests;

/// <summary>Servers and disks don't know the game's clock.</summary>
internal static class OutsideWorld
{
    /// <summary>
    /// Frames follow each other until it has happened, however long that takes. Meanwhile the game's clock stands still, so
    /// that no patience runs out; or each frame takes `frameTime`.
    /// </summary>
    public static void Await(this Playthrough play, Func<bool> hasHappened, float frameTime = 0)
    {
        float usual = play.FrameTime;
        play.FrameTime = frameTime;
        Await(() =>
        {
            play.Step();
            return hasHappened();
        });
        play.FrameTime = usual;
    }

    public static void Await(Func<bool> hasHappened) =>
        Assert.True(SpinWait.SpinUntil(hasHappened, TimeSpan.FromMinutes(1)), "It didn't happen.");
}
