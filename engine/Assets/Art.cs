namespace Engine;

/// <summary>Models: a sleeping object for each node of a `.glb`, with what is seen, marks and cameras.</summary>
public static class Art
{
    private static readonly ReadOnce<Glb> files = new(Read);

    /// <summary>
    /// "bear" is a whole file, "egg/egg_yolk" one node of a file. The answer is the file's only root, or an object named
    /// like the file that holds all of them.
    /// </summary>
    public static SceneObject Place(string path)
    {
        var (file, node) = Find(path);
        if (node >= 0)
            return Build(file, node, new SceneObject?[file.Nodes.Length]);
        var made = new SceneObject?[file.Nodes.Length];
        var roots = Enumerable.Range(0, made.Length).Where(i => file.Nodes[i].Parent < 0).ToArray();
        if (roots.Length == 1 && file.Nodes.All(one => one.Inside == null))
            return Build(file, roots[0], made);
        var whole = new SceneObject(path[(path.LastIndexOf('/') + 1)..]);
        foreach (int root in roots)
            whole.Add(Build(file, root, made));
        return whole;
    }

    /// <summary>The same, but not where its file has it: at `at` within whatever it is added to.</summary>
    public static SceneObject Model(string path, Vector3 at = default, float size = 1)
    {
        var model = Place(path);
        model.Pose = new(at, Quaternion.Identity, new(size));
        return model;
    }

    /// <summary>An action of a character or set, with its face, held things and moments.</summary>
    public static Clip Clip(string model, string action) => Acts.Of(model).Clip(action);

    /// <summary>A single mesh with its materials, for things made by code.</summary>
    public static (Mesh Mesh, Material[] Materials) Mesh(string path)
    {
        var (file, node) = Find(path);
        var found = node >= 0 ? file.Nodes[node] : file.Nodes.FirstOrDefault(one => one.Mesh != null);
        return found?.Mesh == null
            ? throw new ArgumentException($"{path} has no mesh.")
            : (found.Mesh, found.Materials);
    }

    /// <summary>Reads files on other threads, so that nobody waits for them later: while the window opens, say.</summary>
    public static void Prepare(params ReadOnlySpan<string> models)
    {
        foreach (string model in models)
            Task.Run(() => File(model));
    }

    /// <summary>All models, one after the other. For a thread that has time.</summary>
    public static void ReadAll()
    {
        foreach (string path in Assets.NamesBelow(Files.Resources.PathOf("art")))
            if (path.EndsWith(".glb"))
                File(path[..^4]);
    }

    /// <summary>Read once for all games of the process, from any thread.</summary>
    internal static Glb File(string name) => files[name];

    private static Glb Read(string name)
    {
        using var _ = Effort.Of("model", name);
        string path = Files.Resources.PathOf($"art/{name}.glb");
        if (!System.IO.File.Exists(path))
            throw Missing(name);
        try
        {
            return Glb.Load(path);
        }
        catch (Exception error)
        {
            throw new InvalidDataException($"The model \"{name}\" can't be read: {error.Message}", error);
        }
    }

    private static FileNotFoundException Missing(string name) => new($"There is no model \"{name}\" in resources/art.");

    /// <summary>The file and one of its nodes, or -1 for all of it. Files may lie in folders: "dishes/chaodan/plate".</summary>
    private static (Glb File, int Node) Find(string path)
    {
        int slash = path.LastIndexOf('/');
        if (slash < 0 || System.IO.File.Exists(Files.Resources.PathOf($"art/{path}.glb")))
            return (File(path), -1);
        if (!System.IO.File.Exists(Files.Resources.PathOf($"art/{path[..slash]}.glb")))
            throw Missing(path);
        var file = File(path[..slash]);
        string name = path[(slash + 1)..];
        int node = Array.FindIndex(file.Nodes, one => one.Name == name);
        return node >= 0 ? (file, node) : throw new ArgumentException($"{path[..slash]}.glb has no \"{name}\".");
    }

    private static SceneObject Build(Glb file, int first, SceneObject?[] made)
    {
        for (int i = first; i < made.Length; i++) // parents come before their children
        {
            var node = file.Nodes[i];
            var parent = i == first || node.Parent < 0 ? null : made[node.Parent];
            if (i != first && parent is null)
                break; // the next tree begins
            var thing = made[i] = new(node.Name) { Pose = node.Rest };
            parent?.Add(thing);
            if (node.ViewAngle is { } angle)
                thing.Add(new Camera { ViewAngle = angle, IsOn = false });
        }
        for (int i = first; i < made.Length; i++)
        {
            var node = file.Nodes[i];
            if (made[i] is not { } thing || node.Mesh == null)
                continue;
            var renderer = thing.Add(
                new Renderer
                {
                    Mesh = node.Mesh,
                    Bones = [.. node.Bones.Select(bone => made[bone]!)],
                    Inside = node.Inside,
                }
            );
            for (int slot = 0; slot < node.Materials.Length; slot++)
            {
                renderer.SetMaterial(node.Materials[slot], slot);
                Game.Running?.Sight.Expect(node.Materials[slot].Image);
            }
            Game.Running?.Sight.Expect(node.Inside);
            if (node.Bones.Length > 0 && IsWorn(node.Name))
                thing.IsOn = false;
        }
        return made[first]!;
    }

    /// <summary>Of a character's parts, the body, the face and its own clothes are there from the start; the rest is put on.</summary>
    private static bool IsWorn(string name) =>
        !name.EndsWith("_body") && !name.EndsWith("_face") && !name.Contains("_own_");
}
