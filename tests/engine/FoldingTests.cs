namespace Engine.Tests;

public class FoldingTests
{
    /// <summary>A sheet that is folded upright is lit from the side, not from above; a dimple changes nothing.</summary>
    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(0.1f, 1, 0)]
    public void WhatFoldsTurnsItsNormals(float share, float up, float aside)
    {
        var sheet = new[] { new Vector3(0, 0, 0), new(1, 0, 0), new(0, 0, 1), new(1, 0, 1) };
        Vertex[] vertices = [.. sheet.Select(at => new Vertex(at, Vector3.UnitY, default, uint.MaxValue))];
        int[] corners = [0, 2, 1, 1, 2, 3];
        var upright = sheet.Select(at => share * (new Vector3(0, at.X, at.Z) - at)).ToList(); // x becomes height

        var lean = Folding.Lean(vertices, [corners], upright);
        var normal = vertices[0].Normal + (lean?[0] ?? default);
        Assert.Equal(up, normal.Y, 0.01f);
        Assert.Equal(aside, MathF.Abs(normal.X), 0.01f);
    }
}
