/*
 * Cuts food in code so that its inside and the way its pieces lie can be looked at. Loading the
 * assembly registers the template; creating it builds the ground, a camera, a light and the Cook
 * component, and the cutting waits for Cook's first frame. Cook then lays out two rows of halves
 * and dices one tomato in the air above a bowl, using Put to place food and Through to make the
 * cutting planes.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>./shot tests/cut: what the inside of food looks like, and how its pieces lie.</summary>
public static class Board
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() =>
        Templates.Add(
            "tests/cut",
            () =>
            {
                var board = new SceneObject("board");
                // The box is 0.1 thick and its middle lies 0.05 down, so its upper side is at
                // height 0, level with the foot of the scene.
                board.Add(new BoxCollider { Size = new(4, 0.1f, 4), Middle = new(0, -0.05f, 0) });
                board
                    .Add(new Renderer { Mesh = Shapes.Box(new(4, 0.001f, 4)) })
                    .SetMaterial(new("matte") { Colour = Colour.Hex(0xFFE2B5) });
                board
                    .Add(
                        new SceneObject("camera_board")
                        {
                            Pose = new(new(0, 1.1f, 1.3f), World.Turn(new(40, 180, 0)), Vector3.One),
                        }
                    )
                    .Add(new Camera { ViewAngle = 32 });
                board.Add(new Daylight { ShadowMiddle = Vector3.Zero });
                board.Add(new Cook());
                return board;
            }
        );

    /// <summary>Halves one of each, dices a tomato, and drops the dice into a bowl.</summary>
    private sealed class Cook : Component
    {
        protected override void FirstFrame()
        {
            string[] foods = ["tomato", "onion", "pepper", "carrot", "cucumber", "potato", "mushroom", "sausage"];
            for (int i = 0; i < foods.Length; i++)
            {
                var at = new Vector3((3.5f - i) * 0.17f, 0.06f, -0.35f);
                Show(Cutting.Cut(Put(foods[i], at), Through(at, Vector3.UnitZ)), 0);
                at.Z = -0.12f;
                // Cut along the other axis, this half needs a quarter turn more to bring its face
                // round to the front.
                Show(Cutting.Cut(Put(foods[i], at), Through(at, Vector3.UnitX)), -90);
            }

            var bowl = SceneObject.Create("bowl", Object);
            bowl.At = new(0.1f, 0, 0.25f);
            bowl.Add(new Renderer { Mesh = Shapes.Bowl(0.14f, 0.1f, 0.01f) })
                .SetMaterial(new("gloss") { Colour = Colour.Hex(0xBFE3EE) });
            bowl.Add(new MeshCollider());

            var middle = new Vector3(0.1f, 0.25f, 0.25f);
            List<SceneObject> pieces = [Put("tomato", middle)];
            pieces[0].Add(new Body());
            // Five planes for each axis, 0.027 apart, reach from -0.054 to 0.054 around the
            // middle. Going backwards lets a plane meet only the pieces that were there before it,
            // as new backs are appended beyond the index. A piece for which Cut returns null stays
            // as it is.
            foreach (var normal in (Vector3[])[Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY])
                for (int cut = -2; cut <= 2; cut++)
                for (int i = pieces.Count - 1; i >= 0; i--)
                    if (
                        Cutting.Cut(
                            pieces[i],
                            Through(middle + normal * cut * 0.027f, normal),
                            normal.X > 0 ? null : new(0.36f, 0.08f, 0.28f, 0.28f)
                        )
                        is var (front, back)
                    )
                    {
                        pieces[i].Destroy();
                        pieces[i] = front;
                        pieces.Add(back);
                    }
        }

        /// <summary>
        /// A plane's points satisfy dot(normal, point) + D = 0, hence the minus: a point at height
        /// 0.25 with UnitY gives D = -0.25.
        /// </summary>
        private static Plane Through(Vector3 point, Vector3 normal) => new(normal, -Vector3.Dot(normal, point));

        private SceneObject Put(string food, Vector3 at)
        {
            var thing = Art.Place($"{food}/{food}");
            Object.Add(thing);
            // Moves by the distance between the bounds' middle and the goal, so the food is
            // centred on the point wherever its own origin lies; the planes through that point
            // then halve it.
            thing.WorldAt += at - thing.Get<Renderer>()!.Bounds.Middle;
            return thing;
        }

        /// <summary>One half, with its cut face to the front.</summary>
        private static void Show((SceneObject Front, SceneObject Back)? halves, float turn)
        {
            halves!.Value.Front.Destroy();
            var half = halves.Value.Back;
            half.Turn = World.Turn(new(-30, turn, 0)) * half.Turn;
        }
    }
}
