/*
 * Registers several scenes for judging food materials, the interface and the log by eye. The food
 * scene and the looks scene are grids built at once, with one material value rising or falling
 * from row to row. The wok scene instead loads the station and lets Cook fill it in the first
 * frame, with settings from the command line. Food and Looks share the same floor, made here from
 * four corners.
 */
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
        Templates.Add("tests/wok", Wok);
        Templates.Add("tests/looks", Looks);
        Templates.Add("tests/interface", InterfacePage.Make);
        Templates.Add("tests/log", OpenLog);
    }

    private static SceneObject OpenLog()
    {
        var viewer = Kelvo.Zanbo.LogCat.LogViewer.Create();
        // The log's screen is switched on here, so the template opens with it showing.
        viewer["screen"].IsOn = true;
        viewer.Add(new Kelvo.Zanbo.LogCat.InitAuto());
        return viewer;
    }

    /// <summary>Each food in a column: raw, half done, done.</summary>
    private static SceneObject Food()
    {
        string[] foods =
        [
            "egg_sheet/egg_piece_0",
            "tomato_pieces/tomato_piece_0",
            "potato/potato",
            "onion/onion",
            "sausage/sausage",
            "mushroom/mushroom",
            "pepper/pepper",
            "dishes/doufu/portion_0",
            "dishes/yerongqiu/portion_0",
        ];
        var shelf = new SceneObject("shelf");
        shelf.Add(Floor());
        for (int i = 0; i < foods.Length; i++)
        for (int row = 0; row < 3; row++)
        {
            var food = shelf.Add(Art.Place(foods[i]));
            // Columns run from x = 1.125 for the first food down to -0.875 for the ninth; rows lie
            // at z = -0.27, 0 and 0.27.
            food.Pose = Pose.None with { At = new((4.5f - i) * 0.25f, 0.05f, (row - 1) * 0.27f) };
            // Art without a Renderer on its root object still stands on the shelf, but keeps the
            // look it came with.
            if (food.Get<Renderer>() is not { } renderer)
                continue;
            renderer.SetLook("Unlit/StirFryFood");
            // The float division gives 0, 0.5 and 1 for the three rows; whole numbers would give
            // 0, 0 and 1.
            foreach (var material in renderer.Materials)
                material.Set(LookValue.Degree, row / 2f);
        }
        shelf
            .Add(
                new SceneObject("camera_shelf")
                {
                    Pose = new(new(0, 2.15f, 2f), World.Turn(new(46, 180, 0)), Vector3.One),
                }
            )
            .Add(new Camera { ViewAngle = 26 });
        shelf.Add(new Daylight { ShadowMiddle = Vector3.Zero });
        return shelf;
    }

    /// <summary>From left to right: egg sheet, coats, rice, a stirred liquid, clear food; from behind to the front: how far they are.</summary>
    private static SceneObject Looks()
    {
        var shelf = new SceneObject("shelf");
        shelf.Add(Floor());
        for (int row = 0; row < 4; row++)
        {
            // Runs 0, 1/3, 2/3, 1 over the four rows. The calls below stretch it to the range each
            // value is to be seen in: twice it reaches 2, and 1 - 0.9 * part fades from 1 to 0.1.
            float part = row / 3f;
            Show("egg_sheet/egg_sheet", 0, 0.8f, new("Unlit/StirFryFood"), (LookValue.Firmness, part));
            // Made anew in each row, because Show writes the row's value into the material it is
            // given; a shared one would end with the last row's value everywhere.
            var coated = new Material("Unlit/StirFryFood");
            coated.Set(LookValue.Coat1, Colour.Hex(0x6B3A22));
            coated.Set(LookValue.Coat2, Colour.Hex(0xFFF3E0));
            Show("potato/potato", 1, 1, coated, (LookValue.Degree, 2 * part));
            Show("rice/rice_ball", 2, 0.8f, new("rice"), (LookValue.Degree, row));
            var milk = new Material("liquid") { Colour = Colour.Hex(0x7A4424) };
            milk.Set(LookValue.StirredIn, Colour.White);
            Show("egg_bowl/egg_result", 3, 1.4f, milk, (LookValue.Stirred, part));
            Show("pepper/pepper", 4, 1, new("Unlit/StirFryFood"), (LookValue.Alpha, 1 - part * 0.9f));

            void Show(string model, int column, float size, Material material, (string Name, float Value) value)
            {
                // The value is set once, before the material goes into the slots, as all slots of
                // the thing share it.
                material.Set(value.Name, value.Value);
                var thing = shelf.Add(Art.Place(model));
                // Column 0 lies at x = 0.6 and column 4 at -0.6; the rows go from z = -0.375 to
                // 0.375.
                thing.Pose = new(new((2 - column) * 0.3f, 0.05f, (row - 1.5f) * 0.25f), Quaternion.Identity, new(size));
                // The length of Corners serves as the number of slots, so a model with several
                // materials is covered completely.
                for (int slot = 0; slot < thing.Get<Renderer>()!.Mesh.Corners.Length; slot++)
                    thing.Get<Renderer>()!.SetMaterial(material, slot);
            }
        }
        shelf
            .Add(
                new SceneObject("camera_shelf")
                {
                    Pose = new(new(0, 2.15f, 2), World.Turn(new(46, 180, 0)), Vector3.One),
                }
            )
            .Add(new Camera { ViewAngle = 24 });
        shelf.Add(new Daylight { ShadowMiddle = Vector3.Zero });
        return shelf;
    }

    /// <summary>How far the food in the wok is done: ./shot tests/wok --degree 0.5</summary>
    private static SceneObject Wok()
    {
        var kitchen = Art.Place("stations/wok");
        kitchen.Add(new Cook());
        return kitchen;
    }

    private sealed class Cook : Component
    {
        protected override void FirstFrame()
        {
            // Without the setting the food is raw, at 0. Text that is no number throws here,
            // before any food is placed.
            float degree = float.Parse(Game.Setting("degree") ?? "0");
            var place = Object["wok/wok_food"];
            // The mere presence of the setting counts, whatever its value. The camera stays where
            // it is, but narrows to 9 degrees and turns towards the food.
            if (Game.Setting("close") != null)
                (Camera.ViewAngle, Camera.Object.WorldTurn) = (
                    9,
                    Engine.World.Facing(place.WorldAt - Camera.Object.WorldAt)
                );
            foreach (string name in (string[])["egg_sheet", "tomato_pieces"])
            {
                var food = Art.Place(name);
                place.Add(food);
                // Tomatoes are raised by 0.03 to lie on the egg rather than in it; the offset is
                // added to the place the art already has.
                food.At += new Vector3(0, name == "tomato_pieces" ? 0.03f : 0, 0);
                // Children without "piece" in their names are switched off, which leaves the
                // cut-up food.
                foreach (var child in food.Children)
                    child.IsOn = child.Name.Contains("piece");
                foreach (var renderer in food.AllBelow<Renderer>())
                {
                    renderer.SetLook("Unlit/StirFryFood");
                    foreach (var material in renderer.Materials)
                        material.Set(LookValue.Degree, degree);
                }
            }
        }
    }

    private static SceneObject Floor()
    {
        var floor = new SceneObject("floor");
        // Height 0 and a normal straight up for each corner keep the floor flat and evenly lit.
        Vertex Corner(float x, float z) => new(new(x, 0, z), Vector3.UnitY, default, 0xFFB5E2FF);
        // The two triangles share the diagonal between corners 0 and 2 and run round the same way,
        // so both face the same side.
        floor
            .Add(
                new Renderer
                {
                    Mesh = new([Corner(-6, -6), Corner(-6, 6), Corner(6, 6), Corner(6, -6)], [0, 2, 1, 0, 3, 2]),
                }
            )
            .SetMaterial(new("matte"));
        return floor;
    }
}
