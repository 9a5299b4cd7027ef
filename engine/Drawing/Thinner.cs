namespace Engine;

/// <summary>
/// Where a cut crosses an older cut face, that gets a new edge with a corner for each of its triangles: a diced tomato would
/// soon have a million. Two cut faces meet in a straight line, so all corners but the outermost can go.
/// </summary>
internal sealed class Thinner
{
    private readonly Dictionary<Vector3, Spot> spots = [];
    private readonly Dictionary<Vector3, int> corners = []; // of one face
    private readonly Dictionary<(int, int), int> rim = []; // how often an edge is walked upwards less downwards
    private readonly List<int> vertices = [],
        kept = [];
    private readonly FlatFace face = new();
    private int[] faceOf = [];

    /// <summary>Which cut faces meet in a point. On the skin it must stay.</summary>
    private record struct Spot(int First, int Second, bool Stays)
    {
        public readonly bool IsStraight => Second >= 0 && !Stays;
    }

    public void Thin(Splitter.Solid solid)
    {
        var inside = solid.Parts[^1];
        FindFaces(solid, inside);
        if (!FindSpots(solid))
            return;
        kept.Clear();
        for (int i = 0; i < solid.Vertices.Count; i++)
            if (faceOf[i] == i)
                Fill(solid, inside, i);
        inside.Clear();
        inside.AddRange(kept);
        Sweep(solid);
    }

    /// <summary>Triangles that share a vertex lie in the same face; its number is that of one of them. Skin has -1.</summary>
    private void FindFaces(Splitter.Solid solid, List<int> inside)
    {
        if (faceOf.Length < solid.Vertices.Count)
            faceOf = new int[solid.Vertices.Count * 2];
        Array.Fill(faceOf, -1, 0, solid.Vertices.Count);
        foreach (int corner in inside)
            faceOf[corner] = corner;
        for (int i = 0; i < inside.Count; i += 3)
        {
            faceOf[Root(inside[i + 1])] = Root(inside[i]);
            faceOf[Root(inside[i + 2])] = Root(inside[i]);
        }
        for (int i = 0; i < solid.Vertices.Count; i++)
            if (faceOf[i] >= 0)
                faceOf[i] = Root(i);
    }

    private int Root(int vertex)
    {
        while (faceOf[vertex] != vertex)
            vertex = faceOf[vertex] = faceOf[faceOf[vertex]];
        return vertex;
    }

    private bool FindSpots(Splitter.Solid solid)
    {
        spots.Clear();
        for (int i = 0; i < solid.Vertices.Count; i++)
        {
            if (faceOf[i] is not (>= 0 and var number))
                continue;
            var at = solid.Vertices[i].At;
            if (!spots.TryGetValue(at, out var spot))
                spots[at] = new(number, -1, false);
            else if (spot.First != number && spot.Second != number)
                spots[at] = spot.Second < 0 ? spot with { Second = number } : spot with { Stays = true };
        }
        for (int i = 0; i < solid.Vertices.Count; i++)
            if (faceOf[i] < 0 && spots.TryGetValue(solid.Vertices[i].At, out var spot))
                spots[solid.Vertices[i].At] = spot with { Stays = true };
        foreach (var spot in spots.Values)
            if (spot.IsStraight)
                return true;
        return false;
    }

    /// <summary>A face anew, from the corners of its rim that count.</summary>
    private void Fill(Splitter.Solid solid, List<int> inside, int number)
    {
        corners.Clear();
        rim.Clear();
        vertices.Clear();
        face.Clear();
        for (int i = 0; i < inside.Count; i += 3)
        {
            if (faceOf[inside[i]] != number)
                continue;
            int a = Corner(solid, inside[i]),
                b = Corner(solid, inside[i + 1]),
                c = Corner(solid, inside[i + 2]);
            AddEdge(a, b);
            AddEdge(b, c);
            AddEdge(c, a);
        }
        foreach (var ((low, high), times) in rim)
            for (int i = Math.Abs(times); i > 0; i--)
                if (times > 0)
                    face.AddEdge(low, high);
                else
                    face.AddEdge(high, low);

        var normal = solid.Vertices[number].Normal;
        var right = Vector3.Normalize(
            Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.7f ? Vector3.UnitY : Vector3.UnitX)
        );
        face.Close(solid.Vertices[number].At, right, Vector3.Cross(right, normal));
        foreach (var loop in face.Loops)
            loop.RemoveAll(corner => spots[face.Points[corner]].IsStraight);
        face.Loops.RemoveAll(static loop => loop.Count < 3);
        foreach (var loop in face.Loops)
            if (face.IsOuter(loop))
                foreach (int corner in face.Fill(loop))
                    kept.Add(vertices[corner]);
    }

    private int Corner(Splitter.Solid solid, int vertex)
    {
        var at = solid.Vertices[vertex].At;
        if (corners.TryGetValue(at, out int known))
            return known;
        vertices.Add(vertex);
        return corners[at] = face.Add(at);
    }

    /// <summary>What is walked both ways lies within the face.</summary>
    private void AddEdge(int from, int to)
    {
        if (from == to)
            return;
        var edge = (Math.Min(from, to), Math.Max(from, to));
        rim[edge] = rim.GetValueOrDefault(edge) + (from < to ? 1 : -1);
    }

    /// <summary>Without the vertices that nobody uses any more.</summary>
    private void Sweep(Splitter.Solid solid)
    {
        var places = faceOf;
        Array.Fill(places, -1, 0, solid.Vertices.Count);
        int count = 0;
        foreach (var part in solid.Parts)
        foreach (int corner in part)
            places[corner] = 0;
        for (int i = 0; i < solid.Vertices.Count; i++)
        {
            if (places[i] < 0)
                continue;
            solid.Vertices[count] = solid.Vertices[i];
            places[i] = count++;
        }
        solid.Vertices.RemoveRange(count, solid.Vertices.Count - count);
        foreach (var part in solid.Parts)
            for (int i = 0; i < part.Count; i++)
                part[i] = places[part[i]];
    }
}
