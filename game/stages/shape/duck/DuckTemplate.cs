using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Shape;

/// <summary>Three pancakes, a plate of vegetables, a plate of sauce and duck, one to serve on. Places count from the mat.</summary>
internal static class DuckTemplate
{
    private const string Vegetables = "31550";
    private const string SauceAndDuck = "31551";
    private const string FoldIt = "30551";
    private const string OnThePlate = "31944";

    private const int Pancakes = 3;
    private const float CarriedOver = 0.07f; // the mat
    private const float DropTime = 0.3f; // seconds
    private const float ToTheRight = -90; // degrees, for an arrow that points towards the child

    private const float FloorOfPlate = 0.013f;
    private static readonly Vector3 pancakeLies = new(0.01f, 0.001f, 0.02f),
        plateStands = new(-0.235f, 0, 0.01f),
        plateWaits = new(-0.46f, 0, 0.01f);

    public static SceneObject Create()
    {
        var course = new SceneObject("BeiJingKaoYa");
        course.Add(new SceneObject("in the end") { At = new(0, 0, 0.01f) });
        var vegetables = Group(course, "vegetables", ("cucumber", Cucumber, -0.09f), ("spring onion", Onion, 0.09f));
        var duck = Group(course, "duck", ("sauce", Sauce, 0.115f), ("duck", Duck, -0.055f));
        var plate = Served(course);
        var flow = course.Add(
            new DoughBeiJingKaoYa
            {
                dragPlane = course.Add(new SceneObject("drag plane") { At = new(0, CarriedOver, 0) }),
                mianpis = [.. Enumerable.Range(0, Pancakes).Select(_ => Pancake.Create(course, pancakeLies))],
                group0 = vegetables,
                group1 = duck,
                plate = plate,
                completeFx = Sparkles.Over(course),
                finale = new(course),
                tourObjs = [Arrow(course, ToTheRight, 0.21f), Arrow(course, -ToTheRight, -0.21f)],
            }
        );
        course.Add(
            new Guide
            {
                Ways =
                [
                    new(() => flow.NextPiece(vegetables), ToPancake, Vegetables),
                    new(() => flow.NextPiece(duck), ToPancake, SauceAndDuck),
                    new(() => Folded(0), pancake => Glove.Swipe(pancake, new(330, 0)), FoldIt),
                    new(() => Folded(1), pancake => Glove.Swipe(pancake, new(-330, 0)), FoldIt) { Speaks = false },
                    new(
                        () => flow.Folder is { FoldComplete: true } done ? Guide.Carried(done.Object) : null,
                        pancake => Glove.Carry(pancake, course.ToWorld(plateStands)),
                        OnThePlate
                    ),
                ],
            }
        );
        return course;

        SceneObject ToPancake(SceneObject piece) => Glove.Carry(piece, course.ToWorld(pancakeLies));
        SceneObject? Folded(int step) => flow.Folder is { } folder && folder.Asked == step ? folder.Object : null;
    }

    /// <summary>It stands at the rim that is folded over, and points there.</summary>
    private static TourObj Arrow(SceneObject course, float degrees, float x) =>
        course.Add(new TourObj { targetObj = Mat.Arrow(course, new(x, 0.03f, 0.02f), 0.08f, degrees) });

    // ---- what comes on them

    private static DoughIngredientGroup Group(
        SceneObject course,
        string name,
        params (string Name, Func<SceneObject> Create, float At)[] kinds
    )
    {
        const float Apart = 0.056f;
        var group = course.Add(new SceneObject(name) { At = new(0.3f, 0, 0.02f) });
        group.Add(Art.Place("long_plate")).Pose = Pose.None;
        var slots = new List<DoughIngredientGroupItem>();
        foreach (var kind in kinds)
        {
            var slot = group.Add(new SceneObject(kind.Name) { At = new(0, FloorOfPlate, kind.At) });
            for (int i = 0; i < Pancakes; i++)
                slot.Add(kind.Create()).At = new((1 - i) * Apart, 0, 0);
            slots.Add(slot.Add<DoughIngredientGroupItem>());
        }
        return group.Add(new DoughIngredientGroup { startOffset = Mat.FromLeft, containers = [.. slots] });
    }

    /// <summary>`lies`: on the pancake, to which it falls from the hand.</summary>
    private static SceneObject Piece(Vector3 size, Pose lies, params SceneObject[] models)
    {
        var piece = new SceneObject("piece");
        var food = piece.Add(new SceneObject("food"));
        foreach (var model in models)
            food.Add(model);
        piece.Add(
            new BoxCollider
            {
                Middle = new(0, 0.015f, 0),
                Size = size,
                IsZone = true,
            }
        );
        piece.Add(new Animator { States = new AnimatorStates().Still("waits").Add(new Clip("drop", DropTime, Drop)) });
        piece.Add<IngredientDragDropArea>();
        return piece;

        void Drop(SceneObject thing, float time)
        {
            const float High = 0.06f;
            float part = time / DropTime;
            food.Pose = Pose.Blend(Pose.None, lies, Ease.OutQuad.At(part));
            food.At += new Vector3(0, High * (1 - Ease.InQuad.At(part)), 0);
        }
    }

    private static SceneObject Cucumber()
    {
        var stick = Art.Place("cucumber_sticks/cucumber_stick_1");
        stick.Pose = new(new(0, 0.01f, 0), World.Turn(new(0, 90, 0)), new(1.6f, 0.45f, 1.1f));
        return Piece(new(0.07f, 0.05f, 0.18f), Lies(new(-0.035f, 0.007f, 0.075f), -14), stick);
    }

    private static SceneObject Onion()
    {
        var stick = Art.Place("scallion_stick");
        stick.Pose = new(new(0, 0.011f, 0), World.Turn(new(0, 90, 0)), new(1, 1.3f, 1.3f));
        return Piece(new(0.07f, 0.05f, 0.18f), Lies(new(-0.013f, 0.007f, 0.08f), -5), stick);
    }

    private static SceneObject Sauce()
    {
        var drop = Art.Place("pool/pool");
        drop.Pose = Pose.None with { Scale = new(0.24f, 1.8f, 0.34f) };
        drop.Get<Renderer>()!.Material.Colour = Colour.Hex(0x6A2E18);
        return Piece(
            new(0.07f, 0.05f, 0.1f),
            new(new(0.02f, 0.007f, 0.04f), Quaternion.Identity, new(1.1f, 1, 2f)),
            drop
        );
    }

    private static SceneObject Duck()
    {
        const int Slices = 3;
        var slices = new SceneObject[Slices];
        for (int i = 0; i < Slices; i++)
        {
            slices[i] = Art.Place($"duck/duck_slice_{i}");
            slices[i].Pose = new(
                new(0.008f * (i % 2), 0.012f + 0.002f * i, (i - 1) * 0.043f),
                World.Turn(new(7, 0, 0)) * World.Turn(new(0, 70 + 34 * (i % 2), 0)),
                new(1.25f, 1, 0.8f)
            );
        }
        return Piece(new(0.07f, 0.05f, 0.19f), Lies(new(0.026f, 0.011f, 0.068f), 9), slices);
    }

    private static Pose Lies(Vector3 at, float turned) => new(at, World.Turn(new(0, turned, 0)), Vector3.One);

    // ---- the plate

    private static DoughIngredientContainer Served(SceneObject course)
    {
        const float Leans = -6; // degrees, on the plate's rim
        const float Spread = 48;
        const float FromTip = 0.147f; // to a pancake's middle
        var tips = new Vector3(0, FloorOfPlate + 0.011f, 0.115f); // they fan out from here
        return Mat.ServingPlate(
            course,
            "BeiJingKaoYa",
            plateStands,
            plateWaits,
            Enumerable.Range(0, Pancakes).Select(Place)
        );

        Pose Place(int number)
        {
            var turn = World.Turn(new(0, 180 + Spread * (number - 1), 0));
            return new(
                tips + Vector3.Transform(new(0, 0, FromTip), turn),
                turn * World.Turn(new(Leans, 0, 0)),
                Vector3.One
            );
        }
    }
}
