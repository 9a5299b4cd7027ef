namespace Kitchen.Blocks.Fx;

/// <summary>Lets the picture on a thing glide and turn. In the game water and steam have looks and particles of their own.</summary>
public sealed class UV_Animation_N : Component
{
    // pictures a second
    public float USpeed { get; set; }
    public float VSpeed { get; set; }

    public float WSpeed { get; set; } // degrees a second; only while the picture glides, too
    public Vector2 centerUV { get; set; } = new(0.5f);

    private Mesh? mesh;
    private Vector2 m_offset;

    protected override void FirstFrame()
    {
        var seen = Object.Get<Renderer>()!;
        if (WSpeed != 0)
            mesh = seen.OwnMesh;
        m_offset = seen.Material.ImageOffset;
    }

    protected override void Update()
    {
        if (USpeed == 0 && VSpeed == 0)
            return;
        m_offset = new(Glide(m_offset.X, USpeed), Glide(m_offset.Y, VSpeed));
        Object.Get<Renderer>()!.Material.ImageOffset = m_offset;
        if (mesh != null)
            TurnPicture(mesh);
    }

    private float Glide(float offset, float speed)
    {
        offset += speed * Time.Delta;
        return offset switch
        {
            > 1 => offset - 1,
            < -1 => offset + 1,
            _ => offset,
        };
    }

    private void TurnPicture(Mesh mesh)
    {
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(WSpeed * Time.Delta), centerUV);
        foreach (ref var vertex in mesh.Vertices.AsSpan())
            vertex.Uv = Vector2.Transform(vertex.Uv, turn);
        mesh.Changed();
    }
}
