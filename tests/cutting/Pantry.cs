/*
 * Lays the foods named in the setting `food` out in rows of five and cuts in two those that have
 * an inside to show. Register makes the scene known under its name as soon as the library is
 * loaded, and Make builds ground, camera and light around a Pantry. That component places and cuts
 * the foods in its first frame.
 */
using System.Runtime.CompilerServices;

namespace Tests.Cutting;

/// <summary>Food as it lies on the board, whole and cut across: ./shot tests/pantry --food tomato,pork --out food.png</summary>
public sealed class Pantry : Component
{
    private const int Columns = 5;
    private const float Wide = 0.46f;
    private const float Deep = 0.42f;
    private const float Apart = 1.7f;

#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() => Templates.Add("tests/pantry", Make);

    private static SceneObject Make()
    {
        var pantry = new SceneObject("pantry");
        var ground = pantry.Add(new SceneObject("ground") { At = new(0, -0.05f, 0) });
        ground
            .Add(new Renderer { Mesh = Engine.Tests.Shapes.Box(new(9, 0.1f, 9)) })
            .SetMaterial(new("matte") { Colour = Colour.Hex(0xF3C588) });
        pantry
            .Add(
                new SceneObject("camera_pantry")
                {
                    Pose = new(new(0, 2.6f, -2.3f), Engine.World.Turn(new(49, 0, 0)), Vector3.One),
                }
            )
            .Add(new Camera { ViewAngle = 24 });
        pantry.Add(new Daylight { ShadowMiddle = Vector3.Zero });
        pantry.Add(new Pantry());
        return pantry;
    }

    protected override void FirstFrame()
    {
        string[] foods = (Game.Setting("food") ?? "tomato").Split(',');
        for (int i = 0; i < foods.Length; i++)
        {
            // With five columns, i = 0 to 4 stand at X from -0.92 to 0.92. The division i /
            // Columns drops its remainder, so i = 5 begins a new row, 0.42 nearer to the camera.
            var place = new Vector3((i % Columns - (Columns - 1) / 2f) * Wide, 0, (0.6f - i / Columns) * Deep);
            var whole = Object.Add(Art.Place(foods[i]));
            whole.At += place;
            foreach (var piece in whole.Children)
                piece.At *= Apart; // only those of many have a place of their own
            // A food without a part of its own name, or whose renderer has no Inside, stays whole.
            if (whole.Find(foods[i]) is not { } food || food.Get<Renderer>()?.Inside == null)
                continue;
            // The plane goes through the food's middle where it stands now, so it has to be placed
            // before: a middle at X = 0.46 gives the offset -0.46.
            if (
                Engine.Cutting.Cut(food, new(Vector3.UnitX, -food.Get<Renderer>()!.Bounds.Middle.X))
                is not var (first, last)
            )
                continue;
            first.WorldAt += new Vector3(0.04f, 0, 0);
            first.WorldTurn = Engine.World.Turn(new(0, 50, 0)) * first.WorldTurn;
            last.WorldAt -= new Vector3(0.04f, 0, 0);
        }
    }
}
