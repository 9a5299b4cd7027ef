namespace Kitchen.Blocks.Bending;

/// <summary>A bent thing must also be lit as it is bent.</summary>
internal static class MeshNormals
{
    /// <summary>From the triangles around each point, the larger the more they count.</summary>
    public static void Renew(Mesh mesh)
    {
        var points = mesh.Vertices;
        for (int i = 0; i < points.Length; i++)
            points[i].Normal = Vector3.Zero;
        foreach (int[] corners in mesh.Corners)
            for (int i = 0; i < corners.Length; i += 3)
            {
                var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
                var outward = Vector3.Cross(points[c].At - points[a].At, points[b].At - points[a].At);
                points[a].Normal += outward;
                points[b].Normal += outward;
                points[c].Normal += outward;
            }
        for (int i = 0; i < points.Length; i++)
            if (points[i].Normal != Vector3.Zero)
                points[i].Normal = Vector3.Normalize(points[i].Normal);
    }
}
