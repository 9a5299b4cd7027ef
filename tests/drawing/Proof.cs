/*
 * Composes a still life on the harbour from finished art: two characters, a table, a board and a
 * tomato. Make places all of them relative to the harbour's stand, and each Actor triggers its
 * character's action in the first frame.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>./shot tests/proof: a bit of everything, beside art/concept. Nobody should be able to say which of them the game drew.</summary>
public static class Proof
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() => Templates.Add("tests/proof", Make);

    private static SceneObject Make()
    {
        var harbour = Art.Place("harbour");
        var pier = harbour["stand"].Pose.At;
        harbour.Add(new Daylight { ShadowMiddle = pier });

        var pobbi = harbour.Add(Cast.Place("pobbi"));
        // Only turn and scale are replaced; the position remains that of the stand.
        pobbi.Pose = harbour["stand"].Pose with { Turn = World.Turn(new(0, 8, 0)), Scale = new(0.372f) };
        pobbi.Add(new Actor { Action = "wave" });

        var bear = harbour.Add(Cast.Place("bear"));
        bear.Pose = new(pier + new Vector3(-0.45f, 0, -0.09f), World.Turn(new(0, -6, 0)), new(0.3f));
        bear.Add(new Actor { Action = "eat" });

        harbour.Add(Art.Place("restaurant/table")).Pose = new(
            pier + new Vector3(-0.45f, 0, -0.1f),
            Quaternion.Identity,
            new(0.26f, 0.6f, 1)
        );
        harbour.Add(Art.Place("board")).Pose = new(
            pier + new Vector3(-0.5f, 0.108f, 0.055f),
            World.Turn(new(0, 12, 0)),
            new(0.22f)
        );
        // The tomato's height is 0.007 above the board's, and it is 0.01 to the side, so moving
        // the board means moving this too.
        harbour.Add(Art.Place("tomato")).Pose = new(
            pier + new Vector3(-0.51f, 0.115f, 0.055f),
            Quaternion.Identity,
            new(0.4f)
        );
        return harbour;
    }

    private sealed class Actor : Component
    {
        /// <summary>
        /// Must be a trigger that the Animator on the same object knows.
        /// </summary>
        public required string Action { get; init; }

        protected override void FirstFrame() => Object.Get<Animator>()!.Trigger(Action);
    }
}
