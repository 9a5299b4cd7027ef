namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// What can be cut. New food needs a closed model with a picture of its inside, a line here, and its steps in
/// `CutStageSetting.xml`.
/// </summary>
public static class BoardFood
{
    private static readonly (string Prefab, string Model, Colour Juice)[] all =
    [
        ("FanQie", "tomato", Colour.Hex(0xFF7A55)),
        ("HuLuoBo", "carrot", Colour.Hex(0xFFA23E)),
        ("HuangGua", "cucumber", Colour.Hex(0xCDEE9A)),
        ("XiangChang", "sausage", Colour.Hex(0xF58E7C)),
        ("XiaoCong", "spring_onion", Colour.Hex(0xB5DF74)),
        ("WuHuaRou", "pork", Colour.Hex(0xFFDCC8)),
        ("DouFu", "tofu", Colour.Hex(0xFFF8E8)),
        ("NaiLao", "cheese", Colour.Hex(0xFFD75E)),
        ("YangCong", "onion", Colour.Hex(0xFBF3DC)),
        ("MianBao", "baguette", Colour.Hex(0xF3DCA8)),
        ("TuSi", "loaf", Colour.Hex(0xF6E3B8)),
        ("YuMiBing", "flatbread", Colour.Hex(0xFFD56A)),
        ("MangGuo", "mango", Colour.Hex(0xFFB730)),
        ("DaSuan", "garlic", Colour.Hex(0xFFF6E4)),
    ];

    public static void Register()
    {
        foreach (var (prefab, model, juice) in all)
            Templates.Add($"{CuttingBoardSubController.resourcesParentDirPath}/{prefab}", () => Make(model, juice));
        FoodInParts.Register();
        Shrimps.Register();
    }

    private static SceneObject Make(string model, Colour juice)
    {
        var parts = Art.Place(model);
        var food = parts[model];
        var seen = food.Get<Renderer>()!;
        var middle = seen.Mesh.Bounds.Middle;
        var top = parts.Find(model + "_top")?.Get<Renderer>();
        seen.Mesh = Whole(seen.Mesh, top?.Mesh, middle);
        if (top != null)
            seen.SetMaterial(top.Material, 1);

        food.MoveUnder(null, keepPlace: false);
        food.Add(new MeshCollider());
        food.Add(new Body { IsHeld = true });
        food.Add(new Juice { Colour = juice });
        food.Add<Nudge>();
        return food;
    }

    /// <summary>One mesh: its green top is cut like the rest. It turns about the middle of the body.</summary>
    private static Mesh Whole(Mesh body, Mesh? top, Vector3 middle)
    {
        Vertex[] vertices = [.. body.Vertices, .. top?.Vertices ?? []];
        for (int i = 0; i < vertices.Length; i++)
            vertices[i].At -= middle;
        int[][] leaves =
            top == null
                ? []
                :
                [
                    [.. top.Corners.SelectMany(part => part).Select(corner => corner + body.Vertices.Length)],
                ];
        return new(vertices, [.. body.Corners, .. leaves]);
    }
}

/// <summary>What squirts out of food when it is cut.</summary>
public sealed class Juice : Component
{
    public Colour Colour { get; set; }
}
