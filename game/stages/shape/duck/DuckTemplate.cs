using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>Three pancakes, a plate of vegetables, a plate of sauce and duck, one to serve on. Places count from the mat.</summary>
internal static class DuckTemplate
{
    private const int Pancakes = 3;
    private const float CarriedOver = 0.07f; // the mat
    private const float ToTheRight = -90; // degrees, for an arrow that points towards the child

    private const float FloorOfPlate = 0.013f;
    private static readonly Vector3 beside = new(0.056f, 0, 0), // from one piece to the next
        behind = new(0, 0, 0.08f);
    private static readonly Vector3 pancakeLies = new(0.01f, 0.001f, 0.02f),
        plateStands = new(-0.33f, 0, 0.01f),
        plateWaits = new(-0.46f, 0, 0.01f);

    public static SceneObject Create()
    {
        var course = new SceneObject("BeiJingKaoYa");
        course.Add("in the end", new(0, 0, 0.01f));
        var vegetables = Group(
            course,
            "vegetables",
            ("cucumber", PancakeFilling.Cucumber, -0.09f, beside),
            ("spring onion", PancakeFilling.Onion, 0.09f, beside)
        );
        var duck = Group(
            course,
            "duck",
            ("sauce", PancakeFilling.Sauce, 0.125f, beside),
            ("duck", PancakeFilling.Duck, -0.045f, behind)
        );
        var plate = Served(course);
        var flow = course.Add(
            new DoughBeiJingKaoYa
            {
                dragPlane = course.Add("drag plane", new(0, CarriedOver, 0)),
                mianpis = [.. Enumerable.Range(0, Pancakes).Select(_ => Pancake.Create(course, pancakeLies))],
                group0 = vegetables,
                group1 = duck,
                plate = plate,
                completeFx = Sparkles.Over(course),
                finale = new(course),
                tourObjs = [Arrow(course, ToTheRight, 0.195f), Arrow(course, -ToTheRight, -0.195f)],
            }
        );
        course.Add(
            new Guide
            {
                Ways =
                [
                    new(() => flow.NextPiece(vegetables), ToPancake, Lines.CucumberAndSpringOnion),
                    new(() => flow.NextPiece(duck), ToPancake, Lines.NowTheSauceAndTheDuck),
                    new(() => Folded(0), pancake => Glove.Swipe(pancake, new(330, 0)), Lines.FoldItOver),
                    new(() => Folded(1), pancake => Glove.Swipe(pancake, new(-330, 0)), Lines.NowTheOtherSide),
                    new(
                        () => flow.Folder is { FoldComplete: true } done ? Guide.Carried(done.Object) : null,
                        pancake => Glove.Carry(pancake, course.ToWorld(plateStands)),
                        Lines.PutItOnThePlate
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
        course.Add(new TourObj { targetObj = Mat.Arrow(course, new(x, 0.06f, 0.02f), 0.08f, degrees) });

    private static DoughIngredientGroup Group(
        SceneObject course,
        string name,
        params (string Name, Func<int, SceneObject> Create, float At, Vector3 Apart)[] kinds
    )
    {
        var group = course.Add(name, new(0.3f, 0, 0.02f));
        group.Add(Art.Model("long_plate"));
        var slots = new List<DoughIngredientGroupItem>();
        foreach (var kind in kinds)
        {
            var slot = group.Add(kind.Name, new(0, FloorOfPlate, kind.At));
            for (int i = 0; i < Pancakes; i++)
                slot.Add(kind.Create(i)).At = (1 - i) * kind.Apart;
            slots.Add(slot.Add<DoughIngredientGroupItem>());
        }
        return group.Add(new DoughIngredientGroup { startOffset = Mat.FromLeft, containers = [.. slots] });
    }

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
