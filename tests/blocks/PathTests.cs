using Tarnix;
using Node = Tarnix.BezierCurve.BezierCurveNode;

namespace Tests.Blocks;

public class PathTests
{
    private static BezierCurve Square(bool closed) =>
        new()
        {
            nodes =
            [
                new() { origin = new(0, 0, 0) },
                new() { origin = new(1, 0, 0) },
                new() { origin = new(1, 0, 1) },
                new() { origin = new(0, 0, 1) },
            ],
            IsClosedLoop = closed,
        };

    [Theory]
    [InlineData(false, 0.5f, 1, 0.5f)]
    [InlineData(false, -0.25f, 0, 0)] // an open path ends
    [InlineData(false, 1.5f, 0, 1)]
    [InlineData(true, 0.125f, 0.5f, 0)]
    [InlineData(true, -0.25f, 0, 1)] // a closed one goes round
    [InlineData(true, 0.875f, 0, 0.5f)]
    public void TheWayIsSharedOutByLength(bool closed, float t, float x, float z)
    {
        var thing = new SceneObject("path") { At = new(10, 1, 0) };
        var curve = thing.Add(Square(closed));
        using var play = new Playthrough(thing);
        Assert.True(Vector3.Distance(new(10 + x, 1, z), curve.GetVector(t)) < 0.02f, $"{curve.GetVector(t)}");
    }

    [Fact]
    public void TwoNodesMayLieAtOnePlace()
    {
        var curve = new SceneObject("path").Add(
            new BezierCurve { nodes = [new(), new(), new() { origin = new(1, 0, 0) }] }
        );
        Assert.Equal(Vector3.Zero, curve.GetVector(0));
    }

    [Theory]
    [InlineData(0)] // a long stretch after short ones
    [InlineData(1)]
    public void AGuestNeverDashes(int seat)
    {
        const int Frames = 180;
        var way = new SceneObject("way").Add(BezierCurve.Through(Room.Way(seat)));
        float fastest = Enumerable
            .Range(1, Frames)
            .Max(i => Vector3.Distance(way.GetVector((i - 1f) / Frames), way.GetVector((float)i / Frames)));
        Assert.InRange(fastest, 0, 1.7f * way.CurveLength / Frames);
    }

    [Fact]
    public void HandlesBendThePathAndTheObjectTurnsIt()
    {
        var thing = new SceneObject("path") { Scale = new(2), Angles = new(0, 90, 0) };
        var curve = thing.Add(
            new BezierCurve
            {
                nodes =
                [
                    new Node { origin = new(0, 0, 0) },
                    new Node
                    {
                        type = ConnectionType.Linked,
                        origin = new(2, 0, 0),
                        handle0 = new(-1, 2, 0),
                    },
                ],
            }
        );
        using var play = new Playthrough(thing);

        var middle = curve.GetVector(0.5f);
        Assert.InRange(middle.Y, 1.9f, 2.1f);
        Assert.InRange(middle.Z, -2.1f, -1.9f); // x became -z
        curve.ApplyRootTransform = false;
        Assert.InRange(curve.GetVector(0.5f).X, 0.95f, 1.05f);

        float last = 0;
        for (int i = 1; i <= 10; i++) // evenly, though the point races along the steep part
        {
            float walked = Vector3.Distance(
                curve.GetVectorLinearMode(i / 10f),
                curve.GetVectorLinearMode((i - 1) / 10f)
            );
            if (i is > 1 and < 10)
                Assert.InRange(walked, last * 0.5f, last * 2);
            last = walked;
        }
    }

    [Fact]
    public void AFollowerWalksToTheEndLookingAhead()
    {
        var road = new SceneObject("road");
        var curve = road.Add(new BezierCurve { nodes = [new(), new() { origin = new(3, 0, 0) }] });
        var points = road.Add(new Waypoints { curve = curve });
        var walker = new SceneObject("walker");
        var follower = walker.Add(
            new PathFollower
            {
                path = points,
                moveSpd = 1,
                turningSpd = 10,
            }
        );
        using var play = new Playthrough(road);
        Scenes.Active.Add(walker);
        play.Step();
        Assert.Equal(2.9f, points.EstimatedLength(), 0.001f);

        follower.StartFollow();
        play.Wait(1.5f);
        Assert.InRange(walker.At.X, 1.4f, 1.6f);
        Assert.InRange(walker.Angles.Y, 89, 91);
        play.Until(() => !follower.isFollowing, atMost: 2);
        Assert.InRange(walker.At.X, 2.8f, 2.95f);
    }
}
