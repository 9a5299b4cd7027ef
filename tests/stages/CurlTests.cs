using Kitchen.Blocks.Bending;
using Kitchen.Blocks.Noodles;

namespace Tests.Stages;

public class CurlTests
{
    private static readonly Vector3[] corners = [new(1, 0.2f, 0.1f), new(-1, 0, 0), new(0, -0.2f, -0.1f)];

    private static SceneObject Create(Playthrough play, params Component[] parts)
    {
        var thing = SceneObject.Create("strip");
        thing.Add(
            new Renderer
            {
                Mesh = new([.. corners.Select(at => new Vertex(at, Vector3.UnitY, default, uint.MaxValue))], [0, 1, 2]),
            }
        );
        foreach (var part in parts)
            thing.Add(part);
        play.Step();
        return thing;
    }

    private static Vector3 Point(SceneObject thing, int i = 0) => thing.Get<Renderer>()!.Mesh.Vertices[i].At;

    /// <summary>A bend by nothing leaves a strip alone, whatever the axis.</summary>
    [Fact]
    public void ABendByNothingChangesNothing()
    {
        using var play = new Playthrough();
        var bender = new BendObject { rotationVector = default };
        var strip = Create(play, bender);
        bender.SetBendingAxis(true, true, true);
        bender.BendImmediately();
        Assert.Equal(corners[0], Point(strip));
    }

    /// <summary>The first list of curves holds for all noodles; a second list in the scene gives way.</summary>
    [Fact]
    public void NoodlesCurlAsTheirSceneSays()
    {
        using var play = new Playthrough();
        var first = SceneObject.Create("curls").Add(new NoodleParentController());
        var second = SceneObject.Create("more curls");
        second.Add(new NoodleParentController());
        var bender = new BendObject2();
        var noodle = Create(play, bender);
        Assert.True(second.Alive() == null);
        Assert.Same(first.GetRandomCurve(), first.GetRandomCurve());
        Assert.Equal(corners[1], Point(noodle, 1)); // straight until told otherwise

        bender.BendToNoodleParentAnimation();

        Assert.True(Vector3.Distance(new(0.3f, 0.18f, 0.05f), Point(noodle)) < 1e-4f, $"{Point(noodle)}");
    }

    /// <summary>It sways by the angles between its two limits, and stands still when told to.</summary>
    [Fact]
    public void AStripSwaysToAndFro()
    {
        using var play = new Playthrough();
        var sway = new RandomBendController
        {
            useZBend = false,
            bendCurve = Curve.Linear(),
            bendDuration = 1,
        };
        Create(play, new BendObject(), sway);
        play.Wait(0.5f);
        Assert.Equal(0, sway.targetDegree.Y, 1.5f);
        play.Wait(0.4f);
        Assert.Equal(16, sway.targetDegree.Y, 1.5f);
        sway.StopRandomBending();
        var last = sway.targetDegree;
        play.Wait(0.3f);
        Assert.Equal(last, sway.targetDegree);
    }

    /// <summary>Far from the world's middle it begins straight; only its own movements bend it.</summary>
    [Fact]
    public void AMovementBends()
    {
        using var play = new Playthrough();
        var bender = new BendObject { rotationVector = default };
        var strip = Create(play, bender);
        strip.WorldAt = new(5, 0, 0);
        strip.Add(new TransformationBend());
        play.Step(3);
        Assert.Equal(Vector3.Zero, bender.rotationVector);
        strip.WorldAt += new Vector3(0, 0.1f, 0);
        play.Step();
        Assert.Equal(10, bender.rotationVector.Y, 0.01f);
    }

    /// <summary>Also in a scene that knew nothing of noodles before, and where an earlier nest has gone.</summary>
    [Fact]
    public void ANestIsRound()
    {
        using var play = new Playthrough();
        for (int i = 0; i < 2; i++)
        {
            var nest = NoodleNest.Create(NoodleKind.Spaghetti, Colour.White);
            Scenes.Active.Add(nest);
            play.Step(3);
            Assert.All(nest.Children, noodle => Assert.True(noodle.Get<Renderer>()!.Mesh.Bounds.Size.X < 0.3f));
            nest.DestroyNow();
        }
    }
}
