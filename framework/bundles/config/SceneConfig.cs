namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Where the things of a scene stand.</summary>
public sealed class SceneConfigData
{
    public string? LevelName { get; set; }
    public List<SceneObject> SceneObjects
    {
        get;
        set => field = value ?? [];
    } = [];

    public sealed class SceneObject
    {
        public string? AssetName { get; set; }
        public Vector3 Position { get; set; } = new();
        public Vector3 Scale { get; set; } = new();
        public Quaternion Rotation { get; set; } = new();
        public string? ParentName { get; set; }
    }

    public sealed class Vector3
    {
        public float x { get; set; }
        public float y { get; set; }
        public float z { get; set; }

        public static implicit operator System.Numerics.Vector3(Vector3 from) => new(from.x, from.y, from.z);

        public static implicit operator Vector3(System.Numerics.Vector3 from) =>
            new()
            {
                x = from.X,
                y = from.Y,
                z = from.Z,
            };
    }

    public sealed class Quaternion
    {
        public float x { get; set; }
        public float y { get; set; }
        public float z { get; set; }
        public float w { get; set; }

        public static implicit operator System.Numerics.Quaternion(Quaternion from) =>
            new(from.x, from.y, from.z, from.w);

        public static implicit operator Quaternion(System.Numerics.Quaternion from) =>
            new()
            {
                x = from.X,
                y = from.Y,
                z = from.Z,
                w = from.W,
            };
    }
}

public sealed class SceneConfig
{
    public const string EXTENSION_NAME = ".txt";

    private SceneConfigData data = new();

    public SceneConfigData Data => data;

    public static string GetSceneConfigPath(string scene_name) => $"{scene_name}Config{EXTENSION_NAME}";

    public bool Load(string file) => AssetBundleJsonReader.ReadFromFile(ref data, file);

    public bool LoadFromString(string text) => AssetBundleJsonReader.ReadFromString(ref data, text);

    public bool Save(string file) => AssetBundleJsonWriter.WriteToFile(Data, file);
}
