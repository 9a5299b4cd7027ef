namespace Engine;

/// <summary>Shows a mesh at its object's place, one material for each of its parts.</summary>
public sealed class Renderer : Component
{
    private static readonly PerGame<Dictionary<Material, Material>> own = new(() => []); // what a game has changed for all

    private Material[] materials = [];
    private float[] shapes = [];
    private Posing? posing;
    private bool ownsMesh;

    public required Mesh Mesh
    {
        get;
        set
        {
            field = value;
            ownsMesh = false;
            posing = null;
        }
    }

    /// <summary>The objects that bend the mesh: whatever hangs on them moves along.</summary>
    public SceneObject[] Bones { get; set; } = [];

    /// <summary>Off for what shines itself.</summary>
    public bool HasShadow { get; set; } = true;

    /// <summary>It is drawn so far beside its object, in the world: what was put elsewhere at once may be seen going there.</summary>
    public Vector3 Aside { get; set; }

    /// <summary>What a cut through it shows. Long food has two pictures here, side by side: across and along.</summary>
    public Image? Inside { get; set; }

    // ---- looks

    /// <summary>The first change gives this renderer a copy of its own.</summary>
    public Material Material => Own(0);

    public IReadOnlyList<Material> Materials
    {
        get
        {
            for (int slot = 0; slot < Mesh.Corners.Length; slot++)
                Own(slot);
            return materials;
        }
    }

    /// <summary>Changing this changes all that look the same.</summary>
    public Material Shared
    {
        get
        {
            var material = LookAt(0);
            if (!material.IsPackaged)
                return material;
            if (Game.Running == null)
                return Own(0); // a template: nobody else may notice
            if (!own.Value.TryGetValue(material, out var mine))
                own.Value[material] = mine = material.Copy(forAll: true);
            return mine;
        }
    }

    public void SetMaterial(Material material, int slot = 0)
    {
        Fill(slot);
        materials[slot] = material;
        material.ShownBy(this);
    }

    /// <summary>Another look for all its parts, with their pictures: what shall be cooked becomes "Unlit/StirFryFood".</summary>
    public void SetLook(string name)
    {
        for (int slot = 0; slot < Mesh.Corners.Length; slot++)
            SetMaterial(LookAt(slot).Copy(name), slot);
    }

    /// <summary>What is seen in a slot, not to be changed.</summary>
    internal Material LookAt(int slot)
    {
        Fill(slot);
        var material = materials[slot];
        return
            material.IsPackaged
            && Game.Running != null
            && own.Value.Count > 0
            && own.Value.TryGetValue(material, out var mine)
            ? mine
            : material;
    }

    private Material Own(int slot)
    {
        var material = LookAt(slot);
        if (!material.BelongsTo(this))
            SetMaterial(material = material.Copy(), slot);
        return material;
    }

    private void Fill(int slot)
    {
        if (slot < materials.Length)
            return;
        int first = materials.Length;
        Array.Resize(ref materials, Math.Max(slot + 1, Mesh.Corners.Length));
        for (int i = first; i < materials.Length; i++)
            materials[i] = first == 0 ? plain : materials[first - 1];
    }

    private static readonly Material plain = Material.Packaged("soft", null);

    // ---- shape

    /// <summary>The mesh as a copy that only this renderer shows.</summary>
    public Mesh OwnMesh
    {
        get
        {
            if (ownsMesh)
                return Mesh;
            Mesh = Mesh.Copy();
            ownsMesh = true;
            return Mesh;
        }
    }

    /// <summary>In the world.</summary>
    public Bounds Bounds
    {
        get
        {
            var around = IsPosed ? Engine.Mesh.Around(Seen) : Mesh.Bounds;
            return around.Through(Object.Matrix);
        }
    }

    /// <summary>By name or index, from 0 to 100. A shape that the mesh lacks is ignored.</summary>
    public void SetShape(string shape, float percent) => SetShape(Find(shape), percent);

    public void SetShape(int shape, float percent)
    {
        if (shape < 0 || shape >= Mesh.Shapes.Length)
            return;
        if (shapes.Length < Mesh.Shapes.Length)
            Array.Resize(ref shapes, Mesh.Shapes.Length);
        shapes[shape] = percent / 100;
    }

    public float Shape(string shape) => Shape(Find(shape));

    public float Shape(int shape) => shape >= 0 && shape < shapes.Length ? shapes[shape] * 100 : 0;

    private int Find(string shape)
    {
        for (int i = 0; i < Mesh.Shapes.Length; i++)
            if (Mesh.Shapes[i].Name == shape)
                return i;
        return -1;
    }

    /// <summary>Bones or shapes change its points.</summary>
    internal bool IsPosed => Mesh.Skin != null || Mesh.Shapes.Length > 0;

    /// <summary>The points as they are seen now, within the object: with all shapes and bones.</summary>
    internal ReadOnlySpan<Vertex> Seen => IsPosed ? (posing ??= new(Mesh)).Update(this, shapes) : Mesh.Vertices;

    /// <summary>Another number after each change of <see cref="Seen"/>.</summary>
    internal int SeenVersion => posing?.Version ?? Mesh.Version;

    // ---- sight

    /// <summary>A camera sees it for the first time since it was last out of sight.</summary>
    public event Action? Appeared;
    internal bool IsAwaited => Appeared != null;
    internal bool IsInSight { get; set; }

    internal void See() => Appeared.Tell();

    internal override void CopiedFrom(Component original)
    {
        var from = (Renderer)original;
        Aside = default;
        materials = [.. from.materials.Select(material => material.BelongsTo(from) ? material.Copy() : material)];
        foreach (var material in materials)
            material.ShownBy(this);
        shapes = [.. from.shapes];
        if (from.ownsMesh)
            _ = OwnMesh;
    }
}
