namespace Engine.Tests;

public class CuttingTests
{
    private static SceneObject Food(Mesh mesh, Pose pose)
    {
        var food = new SceneObject("food") { Pose = pose };
        food.Add(new Renderer { Mesh = mesh });
        return food;
    }

    /// <summary>Each edge of a closed mesh is walked once in either direction.</summary>
    private static int OpenEdges(Mesh mesh)
    {
        var edges = new Dictionary<(Vector3, Vector3), int>();
        foreach (int[] part in mesh.Corners)
            for (int i = 0; i < part.Length; i++)
            {
                var (a, b) = (mesh.Vertices[part[i]].At, mesh.Vertices[part[i % 3 == 2 ? i - 2 : i + 1]].At);
                edges[(a, b)] = edges.GetValueOrDefault((a, b)) + 1;
                edges[(b, a)] = edges.GetValueOrDefault((b, a)) - 1;
            }
        return edges.Values.Count(sum => sum != 0);
    }

    public static TheoryData<string, Mesh> Foods =>
        new()
        {
            { "tofu", Shapes.Box(new(0.2f, 0.1f, 0.15f)) },
            { "tomato", Shapes.Ball(0.1f) },
            { "pepper", Shapes.Bowl(0.1f, 0.12f, 0.01f) }, // hollow: its cut faces have gaps
        };

    /// <summary>Diced by sixteen cuts: nothing is lost, and every piece can be touched and falls.</summary>
    [Theory]
    [MemberData(nameof(Foods))]
    public void WhatIsCutStaysWhole(string name, Mesh mesh)
    {
        var food = Food(mesh, new(new(0, 1, 0), World.Turn(new(10, 50, 0)), new(1, 1.5f, 1)));
        food.Add(new Body());
        food.Name = name;
        using var play = new Playthrough(food);
        Assert.Null(Cutting.Cut(food, new(Vector3.UnitX, -5)));
        Assert.True(food.Get<Renderer>()!.IsOn);

        var pieces = new List<SceneObject> { food };
        for (int cut = 0; cut < 16; cut++)
        {
            var normal = cut % 2 == 0 ? Vector3.UnitX : Vector3.UnitZ;
            var plane = new Plane(normal, (cut / 2 - 3.5f) * 0.023f);
            for (int i = pieces.Count - 1; i >= 0; i--)
            {
                if (Cutting.Cut(pieces[i], plane) is not var (front, back))
                    continue;
                Assert.True(
                    Vector3.Dot(
                        front.Get<MeshCollider>()!.Bounds.Middle - back.Get<MeshCollider>()!.Bounds.Middle,
                        normal
                    ) > 0
                );
                pieces[i].Destroy();
                pieces[i] = front;
                pieces.Add(back);
            }
        }

        Assert.True(pieces.Count > 30);
        Assert.All(pieces, piece => Assert.Equal(0, OpenEdges(piece.Get<Renderer>()!.Mesh)));
        Assert.Equal(
            Shapes.Volume(mesh),
            pieces.Sum(piece => Shapes.Volume(piece.Get<Renderer>()!.Mesh)),
            Shapes.Volume(mesh) * 0.001f
        );

        Assert.InRange(pieces.Average(piece => piece.Get<Renderer>()!.Mesh.Corners[^1].Length / 3), 1, 40); // dice are light

        var hits = new List<Hit>();
        Rays.All(new(new(0.01f, 3, 0.01f), -Vector3.UnitY), hits);
        Assert.Single(hits);
        play.Wait(0.5f);
        Assert.All(pieces, piece => Assert.True(piece.At.Y < 0.5f));
    }
}
