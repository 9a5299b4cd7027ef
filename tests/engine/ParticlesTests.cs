namespace Engine.Tests;

public class ParticlesTests
{
    private static Particles Steam(int seed = 5) =>
        new()
        {
            Seed = seed,
            Rate = 10,
            Life = (0.3f, 0.6f),
            Source = Vector3.One,
            Sway = 0.1f,
            Drag = 1,
            Pull = new(0, 1, 0),
        };

    [Fact]
    public void TheSameSeedGivesTheSamePicture()
    {
        Assert.Equal(Picture(1 / 60f, 5), Picture(1 / 20f, 5));
        Assert.NotEqual(Picture(1 / 60f, 5), Picture(1 / 60f, 6));

        static Vector3[] Picture(float frame, int seed)
        {
            using var play = new Playthrough { FrameTime = frame };
            var steam = SceneObject.Create("pot").Add(Steam(seed));
            play.Step((int)MathF.Round(2 / frame));
            Vector3[] seen = [.. steam.Places];
            steam.HoldAt(2);
            play.Step(9);
            Assert.Equal(Rounded(seen), Rounded(steam.Places)); // also when it is only put there
            return Rounded(seen);
        }

        static Vector3[] Rounded(IEnumerable<Vector3> places) =>
            [.. places.Select(at => new Vector3(MathF.Round(at.X, 3), MathF.Round(at.Y, 3), MathF.Round(at.Z, 3)))];
    }

    /// <summary>Somebody let the soup simmer, and closed the lid for the week.</summary>
    [Fact]
    public void SteamStillRisesAfterDays()
    {
        using var play = new Playthrough();
        var steam = SceneObject.Create("pot").Add(Steam());
        play.Step();
        ((IFlying)steam).Fly(5 * 24 * 3600);
        play.Wait(0.3f);
        var first = steam.Places.Last();
        play.Step();
        Assert.InRange(steam.Places.Count(), 2, 8);
        Assert.DoesNotContain(first, steam.Places);
    }

    [Fact]
    public void SteamComesAndGoes()
    {
        using var play = new Playthrough();
        var pot = SceneObject.Create("pot");
        var steam = pot.Add(Steam());
        play.Wait(0.5f);
        Assert.True(steam.IsPlaying && steam.Places.Count() > 2);

        steam.Stop();
        play.Wait(0.1f);
        Assert.True(steam.IsPlaying); // what flies flies on
        play.Wait(0.6f);
        Assert.False(steam.IsPlaying);

        pot.IsOn = false;
        pot.IsOn = true;
        Assert.True(steam.IsEmitting); // anew each time
        pot.IsOn = false;
        Assert.False(steam.IsPlaying);

        var crumbs = SceneObject
            .Create("board")
            .Add(
                new Particles
                {
                    Burst = 8,
                    Rate = 0,
                    Loops = false,
                    StartsAlone = false,
                    Life = (0.5f, 0.5f),
                }
            );
        play.Step();
        Assert.False(crumbs.IsPlaying);
        crumbs.Play();
        play.Step();
        crumbs.Play(); // a second chop
        play.Step();
        Assert.Equal(16, crumbs.Places.Count());
        play.Wait(1.1f);
        Assert.False(crumbs.IsPlaying);
    }
}
