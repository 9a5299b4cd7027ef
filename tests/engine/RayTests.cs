namespace Engine.Tests;

public class RayTests
{
    /// <summary>All of them stand at (1, 0, 0), are twice as wide as usual and turned a quarter about the upright axis, so their own x is the world's depth.</summary>
    [Theory]
    [InlineData("box", 0, 0, 4f)] // its middle, from 5 in front
    [InlineData("box", 0.49f, 0.49f, 4f)]
    [InlineData("box", 0.51f, 0, null)]
    [InlineData("fitted", 0, 0.2f, 4f)] // without a size, like its mesh
    [InlineData("fitted", 0, 0.3f, null)]
    [InlineData("ball", 0, 0, 4f)]
    [InlineData("ball", 0.3f, 0, 4.2f)] // drawn out into the depth like its object
    [InlineData("ball", 0.4f, 0.4f, null)]
    [InlineData("capsule", 0, 0.4f, 4f)]
    [InlineData("capsule", 0.3f, 0.8f, 4.4708f)]
    [InlineData("capsule", 0, 1.01f, null)]
    [InlineData("mesh", 0, 0.2f, 4f)]
    [InlineData("mesh", 0.6f, 0, null)]
    [InlineData("ball", 0, 0, null, 6f)] // behind it
    [InlineData("ball", 0, 0, null, 5f)] // from inside only a mesh is met
    [InlineData("mesh", 0, 0, 1f, 5f)]
    public void ARayMeetsWhatIsSeen(string kind, float x, float y, float? distance, float start = 0)
    {
        var flat = Shapes.Box(new(1, 0.5f, 1));
        var thing = new SceneObject(kind)
        {
            At = new(1, 0, 0),
            Scale = new(2, 1, 1),
            Angles = new(0, 90, 0),
        };
        thing.Add(
            kind switch
            {
                "box" => new BoxCollider { Size = Vector3.One },
                "ball" => new BallCollider(),
                "capsule" => new CapsuleCollider(),
                "fitted" => new BoxCollider(),
                _ => (Collider)new MeshCollider { Mesh = flat },
            }
        );
        if (kind == "fitted")
            thing.Add(new Renderer { Mesh = flat });
        using var play = new Playthrough(thing);

        var ray = new Ray(new(1 + x, y, start - 5), Vector3.UnitZ);
        Assert.Equal(distance != null, Rays.First(ray, out var hit));
        if (distance is not { } expected)
            return;
        Assert.Equal(expected, hit.Distance, 0.001f);
        Assert.True(Vector3.Dot(hit.Normal, ray.Way) * (start == 0 ? -1 : 1) > 0.2f);
    }

    [Fact]
    public void WhatChangesInAFrameCountsAtOnce()
    {
        using var play = new Playthrough();
        var hits = new List<Hit>();
        var ray = new Ray(new(0, 0, -5), Vector3.UnitZ);

        var pan = SceneObject.Create("pan");
        pan.Add(new Body());
        var food = SceneObject.Create("food", pan);
        food.Add(new BallCollider { IsZone = true });
        var wall = SceneObject.Create("wall");
        wall.At = new(0, 0, -2);
        wall.Add(new BoxCollider());
        Rays.All(ray, hits);
        Assert.Equal(["wall", "food"], hits.Select(hit => hit.Object.Name));
        Assert.Equal(pan, hits[1].Body);

        wall.SetLayer("Ignore Raycast");
        pan.At = new(0, 0, 10);
        Assert.True(Rays.First(ray, out var first) && first.Distance.IsNear(14.5f));
        Assert.False(Rays.First(ray, out _, distance: 14));
        pan.IsOn = false;
        Assert.False(Rays.First(ray, out _));
        Assert.True(Rays.First(ray, out _, layers: Layers.All));
    }
}
