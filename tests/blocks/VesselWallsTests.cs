using Kitchen.Blocks.Food;

namespace Tests.Blocks;

public class VesselWallsTests
{
    /// <summary>However it is thrown in: on the bottom it comes to rest, or on what lies there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FoodStaysInside(bool isRound)
    {
        using var play = new Playthrough();
        var vessel = Scenes.Active.Add(new SceneObject("vessel"));
        vessel.Add(
            isRound
                ? VesselWalls.Round([new(0.12f, 0), new(0.16f, 0.12f), new(0.17f, 0.18f)], sky: new(0.1f, 0.9f))
                : VesselWalls.Square(new(0.5f, 0.4f), high: 0.2f)
        );
        var pieces = Enumerable.Range(0, 12).Select(i => Throw(vessel, i)).ToArray();
        play.Wait(4);
        foreach (var piece in pieces)
        {
            Assert.InRange(piece.At.Y, 0.005f, 0.18f);
            Assert.InRange(Math.Max(Math.Abs(piece.At.X), Math.Abs(piece.At.Z)), 0, 0.25f);
        }
    }

    private static SceneObject Throw(SceneObject vessel, int i)
    {
        var piece = vessel.Add(
            new SceneObject("piece") { At = new((i % 3 - 1) * 0.04f, 0.1f + i / 3 * 0.05f, (i % 2 - 0.5f) * 0.05f) }
        );
        piece.Add(new BallCollider { Radius = 0.02f });
        piece.Add(new Body()).Speed = new(MathF.Sin(i) * 0.6f, 0, MathF.Cos(i) * 0.6f);
        return piece;
    }
}
