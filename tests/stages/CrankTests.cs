using Tests.Cooking;

namespace Tests.Stages;

public class CrankTests
{
    private const float Wide = 120; // pixels
    private const int Steps = 72; // of a round

    /// <summary>Rounds of a finger about a crank that faces the child: the crank follows in its own direction only.</summary>
    [Theory]
    [InlineData(1, 1, 0, 360)]
    [InlineData(1, 0.5f, 0, 360)] // small hands draw eggs
    [InlineData(-1, 1, 0, 0)]
    [InlineData(2, 1, 90, 90)]
    public void ACrankFollowsAFingerRound(float rounds, float height, float end, float turned)
    {
        using var play = new Playthrough();
        var crank = Create(Axis.Z, end);
        int heard = 0;
        crank.Rotates += (_, _) => heard++;

        Circle(play, rounds, height);

        Assert.Equal(turned, crank.Rotation, 6f);
        Assert.True(heard > 0);
        play.Wait(0.5f);
        Assert.Equal(Vector3.One, crank.Object.Scale);
    }

    /// <summary>Whichever axis it turns about: a second hand takes it on from where the first one has left it.</summary>
    [Theory]
    [InlineData(Axis.X)]
    [InlineData(Axis.Y)]
    [InlineData(Axis.Z)]
    public void ItNeverJumpsBack(Axis axis)
    {
        using var play = new Playthrough();
        var crank = Create(axis, end: 0);
        Circle(play, 0.2f, 1);
        float first = crank.Object.Angles[(int)axis];
        Assert.Equal(72, first, 6f);
        Circle(play, 0.03f, 1);
        Assert.InRange(crank.Object.Angles[(int)axis], first, first + 20);
    }

    [Fact]
    public void OnlyWhoTakesHoldOfItTurnsIt()
    {
        using var play = new Playthrough();
        var crank = Create(Axis.Z, end: 0);
        SceneObject.Create("lid").Add(new BoxCollider { Size = new(3) }).Object.At = new(0, 0, -2);
        Circle(play, 1, 1);
        Assert.Equal(0, crank.Rotation);
    }

    private static SpinGestureDetection Create(Axis axis, float end)
    {
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var crank = SceneObject.Create("crank");
        crank.Add(new BallCollider { Radius = 1 });
        return crank.Add(
            new SpinGestureDetection
            {
                rotationAxis = axis,
                radius = 1,
                gestureClockwise = true,
                maxRotation = end,
                doSpinScale = true,
            }
        );
    }

    private static void Circle(Playthrough play, float rounds, float height)
    {
        var finger = play.Press(At(0));
        for (int i = 1; i <= Steps * Math.Abs(rounds); i++)
            finger.MoveTo(At(i * Math.Sign(rounds)), 0);
        finger.Release();

        Vector2 At(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / Steps);
            return Window.Size / 2 + new Vector2(cos, sin * height) * Wide;
        }
    }
}
