using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>Things to look at with ./shot tests/...; no player ever sees them.</summary>
public static class Shelf
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Add("tests/food", Food);
        Templates.Add("tests/interface", InterfacePage.Make);
    }

    /// <summary>Each food in a column: raw, half done, done.</summary>
    private static SceneObject Food()
    {
        string[] foods = ["egg_sheet/egg_piece_0", "tomato_pieces/tomato_piece_0", "potato/potato", "onion/onion", "sausage/sausage", "mushroom/mushroom", "pepper/pepper", "dishes/doufu/portion_0", "dishes/yerongqiu/portion_0"];
        var shelf = new SceneObject("shelf");
        shelf.Add(Floor());
        for (int i = 0; i < foods.Length; i++)
            for (int row = 0; row < 3; row++)
            {
                var food = shelf.Add(Art.Place(foods[i]));
                food.Pose = Pose.None with { At = new((4.5f - i) * 0.25f, 0.05f, (row - 1) * 0.27f) };
                if (food.Get<Renderer>() is not { } renderer) continue;
                renderer.SetLook("Unlit/StirFryFood");
                foreach (var material in renderer.Materials) material.Set("_Degree", row / 2f);
            }
        shelf.Add(new SceneObject("camera_shelf") { Pose = new(new(0, 2.15f, 2f), World.Turn(new(46, 180, 0)), Vector3.One) }).Add(new Camera { ViewAngle = 26 });
        shelf.Add(new Daylight { ShadowMiddle = Vector3.Zero });
        return shelf;
    }

    private static SceneObject Floor()
    {
        var floor = new SceneObject("floor");
        Vertex Corner(float x, float z) => new(new(x, 0, z), Vector3.UnitY, default, 0xFFB5E2FF);
        floor.Add(new Renderer { Mesh = new([Corner(-6, -6), Corner(-6, 6), Corner(6, 6), Corner(6, -6)], [0, 2, 1, 0, 3, 2]) }).SetMaterial(new("matte"));
        return floor;
    }
}
