using Kitchen.Blocks.Bending;

namespace Tests.Wok;

public class BendTests
{
    /// <summary>A noodle along x, from -1 to 1.</summary>
    private static T Noodle<T>()
        where T : BendObject, new()
    {
        var noodle = SceneObject.Create("noodle");
        var points = new[] { new Vector3(-1, 0, 0), Vector3.UnitX, Vector3.UnitZ }
            .Select(at => new Vertex(at, Vector3.UnitY, default, uint.MaxValue))
            .ToArray();
        noodle.Add(new Renderer { Mesh = new(points, [0, 1, 2]) });
        return noodle.Add(new T());
    }

    private static Vector3 End(BendObject noodle) => noodle.Object.Get<Renderer>()!.Mesh.Vertices[1].At;

    /// <summary>Its ends turn by half of the strength, one each way, but never further than they may.</summary>
    [Theory]
    [InlineData(90, 45)]
    [InlineData(-60, -30)]
    [InlineData(270, 90)]
    public void ANoodleBends(float strength, float degrees)
    {
        using var play = new Playthrough();
        var noodle = Noodle<BendObject>();
        noodle.SetBendingAxis(false, true, false);
        noodle.rotationVector = new(strength);
        for (int i = 0; i < 2; i++) // bends don't add up
            noodle.BendImmediately();
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Assert.True(End(noodle).IsNear(new(cos, 0, sin)), $"{End(noodle)}");

        noodle.SetBendingAxis(false, false, false);
        noodle.BendImmediately();
        Assert.Equal(Vector3.UnitX, End(noodle));
    }

    /// <summary>It gets there within ten frames, and is straight again forty frames later.</summary>
    [Fact]
    public void ANoodleFollowsItsCurve()
    {
        using var play = new Playthrough();
        var noodle = Noodle<KuanfenBendController>();
        noodle.SetBendingAxis(false, false, true);
        noodle.zAxisBendRotationCurve = Curve.Linear();
        play.Step();
        noodle.StartBendCoroutine();
        play.Step(5);
        Assert.InRange(End(noodle).X, 0.1f, 0.9f);
        play.Step(6);
        Assert.True(End(noodle).IsNear(Vector3.UnitY), $"{End(noodle)}");

        bool isStraight = false;
        noodle.RemoveBendEffects(() => isStraight = true);
        play.Step(38);
        Assert.False(isStraight);
        play.Step(4);
        Assert.True(isStraight);
        Assert.Equal(Vector3.UnitX, End(noodle));
    }
}
