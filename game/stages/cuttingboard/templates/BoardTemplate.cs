using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Everything that the child plays with at the cutting board, made anew for each visit.</summary>
public static class BoardTemplate
{
    internal const float Surface = -0.066f; // of the board, seen from the stage's origin

    // what the container holds; each full bowl keeps only what is seen of it
    internal const string Bowl = "IngredientParent";
    internal const string Walls = "Colliders";

    private const float BowlSize = 0.88f;
    private const int Sides = 12;
    private const float Thick = 0.03f;

    /// <summary>Its outline, from the middle up, and an unseen funnel above the rim: nothing misses the bowl.</summary>
    private static readonly Vector2[] inside =
    [
        new(0.06f, 0.042f),
        new(0.095f, 0.056f),
        new(Settling.Rim, Settling.Brim),
        new(0.17f, 0.3f),
    ];

    private static readonly Curve hops = Curve.Through((0, 0), (0.25f, 1), (0.5f, 0), (0.7f, 0.4f), (0.9f, 0), (1, 0));
    private static readonly Curve wiggles = Curve.Through(
        (0, 0),
        (0.15f, 1),
        (0.4f, -1),
        (0.65f, 0.7f),
        (0.85f, -0.4f),
        (1, 0)
    );

    public static void Register()
    {
        Templates.Add($"{CuttingBoardSubController.resourcesParentDirPath}/SubController", Create);
        StageProcedure.Register(CuttingBoardSubController.ProcedureFile);
        BoardFood.Register();
        BoardTools.Register();
    }

    private static SceneObject Create()
    {
        var stage = new SceneObject("SubController");
        var things = stage.Add("GeneralParent");
        var board = things
            .Add("Board")
            .Add(new BoxCollider { Size = new(4, 0.2f, 4), Middle = new(0, Surface - 0.1f, 0) });
        stage.Add(new ObjectSeperator());
        var container = Container();
        stage.Add(
            new CuttingBoardSubController
            {
                cutboardCollider = board,
                ingredientComponentParent = things.Add("IngredientComponentsParent"),
                ingredientCacher = things.Add("IngredientCacher"),
                ingredientContainer = things.Add(container),
                ingredientContainerPlate = container[Bowl],
                ingredientGrabPoint = things.Add("IngredientGrabPoint", new(0, Surface + 0.15f, 0)),
                ingredientTipTransform = things.Add("IngredientTipPosition"),
                ingredientEndTransform = things.Add("IngredientEndPosition"),
                ingredientResultDishParent = things.Add("IngredientResultDishParent"),
                ingredientResultCacheParent = things.Add("IngredientResultCacheParent", new(0, 0.04f, 0)),
                uiTemplate = BoardScreen.Create,
            }
        );

        var squirt = things.Add("Squirt").Add(Effects.Splash(Colour.White));
        squirt.Object.Add("Splat").Add(Effects.Splat(Colour.White));
        var spray = Effects.Splash(Colour.White);
        spray.Burst = 3;
        var crumbs = Effects.Crumbs(Colour.White);
        crumbs.Burst = 4;

        stage.Add<Landing>();
        stage.Add<PlateOfFood>();
        stage.Add<LayingAside>();
        stage.Add<Slicing>();
        stage.Add<Dicing>();
        stage.Add<LineCutting>();
        stage.Add<ReadySlices>();
        stage.Add<Peeling>();
        stage.Add<SideSlicing>();
        stage.Add<Grating>();
        stage.Add<Shredding>();
        stage.Add<Acting>();
        stage.Add<Halving>();
        stage.Add<Swiping>();
        stage.Add<RoundFood>();
        stage.Add<TapKnife>();
        stage.Add(new SwipeTrail { Template = Streak, Knife = Knife(things) });
        stage.Add(new Sawing { Opening = things.Add("Opening").Add<Opening>() });
        stage.Add(
            new Juiciness
            {
                Squirts = squirt,
                Sprays = things.Add("Spray").Add(spray),
                Crumbs = things.Add("Crumbs").Add(crumbs),
            }
        );
        stage.Add(
            new BoardBowl { Pride = things.Add(new SceneObject("Pride") { Scale = new(0.6f) }).Add(Effects.Stars()) }
        );
        var surface = BoxCollider.Zone(new(0.78f, 0.03f, 0.43f), at: new(0, Surface - 0.01f, 0)); // above the floor
        stage.Add(new Carrying { Zone = things.Add("Surface").Add(surface) });
        stage.Add<FullBowls>();
        return stage;
    }

    private static Knife Knife(SceneObject things)
    {
        Pose beside = new(new(0.37f, Surface + 0.03f, -0.06f), Engine.World.Turn(new(0, -50, 0)), new(0.84f));
        return things
            .Add(BoardTools.Knife())
            .Add(
                new Knife
                {
                    Board = Surface,
                    Beside = beside,
                    Away = beside with { At = new(0.75f, Surface + 0.1f, -0.3f) },
                }
            );
    }

    private static SceneObject Container()
    {
        var container = new SceneObject("IngredientContainer") { At = new(0.8f, -0.017f, 0.082f), Scale = new(0.8f) };
        container.Add<QPVMTweenPosition>();
        container.Add(BoxCollider.Zone(new(0.36f, 0.3f, 0.36f), at: new(0, 0.1f, 0)));

        var bowl = Art.Place("cut_bowl");
        bowl.Name = Bowl;
        (bowl.At, bowl.Scale) = (new(0, Surface + 0.017f, 0), new(BowlSize));
        container.Add(bowl);
        bowl.Add(
            new QPVMTweenPosition
            {
                duration = 0.5f,
                fromValue = bowl.At,
                toValue = bowl.At + new Vector3(0, 0.02f, 0),
                animationYCurve = hops,
            }
        );
        bowl.Add(
            new QPVMTweenRotation
            {
                duration = 0.5f,
                toValue = new(0, 0, 7),
                animationZCurve = wiggles,
            }
        );

        container.Add(Ring()).Pose = bowl.Pose;
        return container;
    }

    /// <summary>The inside of the bowl as a ring of slabs: food finds its place there much sooner than in the bowl's own mesh.</summary>
    private static SceneObject Ring()
    {
        var walls = new SceneObject(Walls) { IsOn = false };
        walls.Add(new BoxCollider { Size = new(0.2f, Thick, 0.2f), Middle = new(0, inside[0].Y - Thick / 2, 0) });
        for (int side = 0; side < Sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            for (int ring = 1; ring < inside.Length; ring++)
            {
                Vector3 low = new(inside[ring - 1].X * cos, inside[ring - 1].Y, inside[ring - 1].X * sin),
                    high = new(inside[ring].X * cos, inside[ring].Y, inside[ring].X * sin);
                var slab = walls.Add(
                    new SceneObject("Slab") { At = (low + high) / 2, Turn = Engine.World.Facing(high - low) }
                );
                float width = 2 * inside[ring].X * MathF.Tan(MathF.PI / Sides);
                slab.Add(
                    new BoxCollider
                    {
                        Size = new(width, Thick, Vector3.Distance(low, high)),
                        Middle = new(0, -Thick / 2, 0),
                    }
                );
            }
        }
        return walls;
    }

    private static SceneObject Streak()
    {
        var trail = new SceneObject("SwipeTrail");
        trail.Add(
            new Trail
            {
                Width = 0.012f,
                Seconds = 0.22f,
                From = Colour.White.WithAlpha(0.85f),
                IsEmitting = false,
            }
        );
        return trail;
    }
}
