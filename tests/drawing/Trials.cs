/*
 * Rebuilds small experiments as scenes of their own: a knife rig, a swinging rope, a flip book,
 * sprinkles on a tomato and a cooking simulator. Loading the assembly registers the first four as
 * templates and the simulator as a scene, since it needs the furnished kitchen. The templates
 * start from Room, which gives them light and a main camera, and then add art and wire up the
 * components under trial.
 */
using System.Runtime.CompilerServices;
using Kitchen.Blocks.Ropes;
using Kitchen.Blocks.Scatter;

namespace Tests.Drawing;

/// <summary>What developers once tried out and the game never starts: ./shot tests/knife_rig --at 1.5,3 --out knife.png</summary>
public static class Trials
{
    public const string Simulator = "tests/simulator";

    private const int Meatballs = 12;
    private const int SimulatorScene = 99;

#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Add("tests/knife_rig", KnifeRig);
        Templates.Add("tests/rope", Rope);
        Templates.Add("tests/flip_book", FlipBook);
        Templates.Add("tests/sprinkled", Sprinkled);
        Scenes.Add(
            Simulator,
            SimulatorScene,
            scene =>
            {
                // The kitchen is furnished first, so it is there when the simulator with autoStart
                // is added.
                KitchenScene.Furnish(scene);
                scene
                    .Add(new SceneObject("simulator"))
                    .Add(new CookingProcessSimulation { autoStart = true, dishName = DishesType.chaodan });
            }
        );
    }

    /// <summary>A knife comes down on a cucumber by itself.</summary>
    public static SceneObject KnifeRig()
    {
        // The room looks at height 0, just above the board's origin and towards the food.
        var rig = Room(new(0.25f, 0.75f, 0.9f));
        rig.Add(Art.Place("board")).At = new(0, -0.05f, 0);
        var food = rig.Add(Art.Place("cucumber")["cucumber"]);
        food.Name = "CurrentIngredient";
        food.Add(new MeshCollider());
        food.Add(new Body { IsHeld = true });
        food.Add(new CapRegion());
        food.Add(new MeshCutter());
        rig.Add(new SceneObject("IngredientComponentParent"));
        // Made before the knife, because the tool further down is handed this controller.
        var cutting = rig.Add(
            new IngredientCutController { targetIngredientCount = 4, cuttedIngredientMovingVector = new(-0.08f, 0, 0) }
        );

        var knife = rig.Add(new SceneObject("CuttingToolParent"))
            .Add(new SceneObject("tool") { At = new(0.06f, 0.25f, 0.08f) });
        // The model is a child of the moving tool, so this turn sets how the blade is held without
        // changing the path.
        knife.Add(BoardTools.Knife()).Turn = World.Turn(new(80, -90, 0));
        knife.Add(new BoxCollider { IsZone = true, Size = new(0.004f, 0.02f, 0.2f) });
        knife.Add(new Body { IsHeld = true });
        // The tool sinks from 0.25 to 0.01 while z goes from 0.08 to 0; x stays at 0.06. The Z
        // curve holds only 0.2 at half time, so the forward movement comes mostly in the second
        // half.
        var way = knife.Add(
            new QPVMTweenPosition
            {
                fromValue = knife.At,
                toValue = new(0.06f, 0.01f, 0),
                animationZCurve = Curve.Through((0, 0), (0.5f, 0.2f), (1, 1)),
            }
        );
        var tool = knife.Add(new IngredientCutToolController { cutController = cutting });
        // Linked last, as the tween exists before the tool whose method it calls at its end.
        way.tweenEndEvent = tool.OnCutAnimationFinishes;
        return rig;
    }

    /// <summary>A string of meatballs that begins aslant and swings.</summary>
    public static SceneObject Rope()
    {
        // Twelve segments of 0.1 make 1.2, so eye and target both at -0.6 look level at the middle
        // of the hanging string.
        var room = Room(new(0, -0.6f, 2.4f), height: -0.6f);
        var rope = room.Add(new SceneObject("rope") { Angles = new(0, 0, 50) });
        rope.Add(new Body { IsHeld = true });
        rope.Add<RopeTestTopDown>();
        for (int i = 0; i < Meatballs; i++)
            rope.Add(Segment(0.1f)).Name = $"seg{i}";
        return room;
    }

    /// <summary>It hangs by its upper end.</summary>
    public static SceneObject Segment(float length)
    {
        // Sizes follow the length: 0.1 gives scale 1, a radius of 0.03 and a hinge 0.05 above the
        // segment's middle.
        var segment = new SceneObject("segment");
        segment.Add(Art.Place("meatball")).Scale = new(10 * length);
        segment.Add(new BallCollider { Radius = 0.3f * length });
        segment.Add(new Hinge { Axis = Vector3.UnitZ, Anchor = new(0, length / 2, 0) });
        return segment;
    }

    /// <summary>A tap opens it, the arrow keys turn the leaf.</summary>
    public static SceneObject FlipBook()
    {
        var room = Room(new(0, 0.72f, 0.45f));
        // Only the book is taken out of the art, and its position is then reset to the room's
        // origin.
        var book = room.Add(Art.Place("recipe_book")["book"]);
        (book.At, book.Scale) = (default, new(0.4f));
        var cover = book.Add(new SceneObject("cover")).Add(new BoxCollider { Size = new(1.4f, 0.2f, 1) });
        book.Add(new Animator { States = RecipeBookTemplate.States(book) });
        // The camera is found by the name that Room gives it, so renaming the eye there breaks
        // this lookup.
        book.Add(new TestBook { openCollider = cover, viewingCam = room["eye"].Get<Camera>()! });
        return room;
    }

    public static SceneObject Sprinkled()
    {
        var room = Room(new(0, 0.35f, 0.6f), height: 0.08f);
        var sprinkle = room.Add(Art.Place("sprinkle"));
        sprinkle.At = new(0.2f, 0, 0);
        var tomato = room.Add(Art.Place("tomato")["tomato"]);
        tomato.Add(new MeshCollider());
        // The tomato carries both the collider and the generator; the sprinkle standing beside it
        // is handed over as generateTarget.
        tomato.Add(new RandomObjectOnMeshGenerator { generateTarget = sprinkle });
        return room;
    }

    /// <summary>
    /// The camera looks from eye to the point at the given height above the origin. The two must
    /// differ, or there is no direction to face.
    /// </summary>
    private static SceneObject Room(Vector3 eye, float height = 0)
    {
        var room = new SceneObject("room");
        room.Add(new Daylight());
        room.Add(new SceneObject("eye") { Pose = new(eye, World.Facing(new Vector3(0, height, 0) - eye), Vector3.One) })
            .Add(new Camera { IsMain = true, ViewAngle = 35 });
        return room;
    }
}
