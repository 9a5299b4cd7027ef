using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>
/// A sandwich. The lower slice is the bowl; all layers come to hang on it and are cut together. The upper one comes on the plate
/// that the cut sandwich is put on.
/// </summary>
internal static class SandwichFilling
{
    // heights of the layers
    private const float Leaf = 0.036f; // its frill touches the bread
    private const float Tomato = 0.044f;
    private const float Cheese = 0.061f;
    private const float Sausage = 0.073f;
    private const float Line = 0.091f;
    private const float Top = 0.092f;
    private const float OnTop = 0.1275f;

    // of half a leaf
    private const float LeafSize = 1.1f;
    private const float LeafDepth = 0.8f; // from the cut: the bread's corner looks out, as before
    private const float Askew = -6.8f; // degrees: the two places aren't quite opposite
    private const float Aside = 0.014f; // nor above each other

    private static readonly Vector3 beside = new(-0.272f, 0, 0.01f); // the sandwich is seen from close by
    private static readonly Vector3 plateBeside = new(-0.29f, 0, 0.01f);

    public static BowlDish Dish =>
        new(
            DishesType.SanMingZhi,
            ("dimian", LowerSlice),
            ("chuncai", () => Layers(Lines.PutOnTheLettuce, Lettuce("", 0), Lettuce(" (1)", 1))),
            ("xihongshi", () => Layers(Lines.NowTheTomato, Cut("tomato", 2, 0.07f), Cut("tomato", 3, 0.07f))),
            ("zhishi", () => Layers(Lines.NowTheCheese, CheeseSlice())),
            ("xiangchang", () => Layers(Lines.NowTheSausage, Cut("sausage", 5, 0.07f), Cut("sausage", 6, 0.07f))),
            ("ShaLa", Dressing),
            ("tusipian2", UpperSlice)
        )
        {
            Parts = [("cai", HalfLeaf)],
        };

    private static SceneObject Layers(string line, params SceneObject[] pieces)
    {
        var plate = Serving.Plate(line, size: 1, pieces);
        plate.At = beside;
        return plate;
    }

    // ---- the layers

    private static SceneObject Lettuce(string number, int place)
    {
        var leaf = Serving.Piece("sandwich_leaves/sandwich_leaf", place, 0.1f);
        leaf.Name = "VXNO@1CC_bokai_dj_yezi" + number;
        return leaf;
    }

    private static SceneObject Cut(string food, int place, float touch) =>
        Cuttable(Serving.Piece(Model(food), new SingleFoodDragging { fillPositionIndex = place }, touch));

    /// <summary>On its plate it lies straight: its corners would reach through the rim.</summary>
    private static SceneObject CheeseSlice()
    {
        var slice = Cut("cheese", 4, 0.1f);
        slice.Turn = World.Turn(new(0, 45, 0));
        return slice;
    }

    private static SceneObject Model(string food) => Art.Place($"sandwich_{food}/sandwich_{food}");

    private static SceneObject Cuttable(SceneObject layer)
    {
        layer.Add<CapRegion>();
        layer.Add<MeshCutter>();
        return layer;
    }

    /// <summary>The lettuce that looks out of each half. Its object is turned in a fixed way; the model within lies flat, its long side at the cut.</summary>
    private static SceneObject HalfLeaf()
    {
        var there = new Pose(new(0.004f, 0.01347f, 0.057f), World.Turn(new(5, -7, 111)), new(0.6f));
        var back = Quaternion.Inverse(there.Turn);
        var leaf = new SceneObject("leaf");
        leaf.Add(Art.Place("sandwich_leaves/sandwich_half_leaf")).Pose = new(
            Vector3.Transform(new Vector3(Aside, Leaf, 0) - there.At, back) / there.Scale.X,
            back * World.Turn(new(0, Askew, 0)),
            new Vector3(LeafSize, 1, LeafDepth) / there.Scale
        );
        return leaf;
    }

    private static SceneObject Dressing()
    {
        var bottle = DressingBottle.Create(new Vector3(-0.1f, Line, -0.035f) - PutShaLaController.OverTheSandwich);
        bottle.At = new(-0.6f, 0.2f, 0);
        bottle.Add(new PutShaLaController());
        return bottle;
    }

    private static SceneObject UpperSlice()
    {
        var plate = new SceneObject("plate") { At = plateBeside, Scale = new(DragSanMingZhi.Calm) };
        plate.Add(Art.Place("sandwich_plate/sandwich_plate"));
        plate.Add(BoxCollider.StandingZone(new(0.4f, 0.02f, 0.4f)));
        plate.Add(
            new QPVMTweenRotation
            {
                fromValue = new(0, -4, 0),
                toValue = new(0, 4, 0),
                duration = 0.12f,
                style = TweenerStyle.PingPong,
            }
        );
        plate.Add(new FillingIngredientMoveIn { moveOffset = Serving.Outside, soundKey = Lines.BreadOnTop });
        plate.Add(new FoodPlate());
        plate.Add(new NextPiece { Voice = Lines.BreadOnTop });

        var slice = Cuttable(
            Serving.Piece(
                Model("toast"),
                new TuSiPianDragging { fillPositionIndex = 7, dropScale = Vector3.One },
                0.12f
            )
        );
        (slice.Name, slice.At, slice.Scale) = (
            CutSanMingZhi.UpperSlice,
            new(0, 0.02f, 0),
            new(1 / DragSanMingZhi.Calm)
        );
        plate.Add(slice);
        return plate;
    }

    // ---- the lower slice

    private static SceneObject LowerSlice()
    {
        var bread = Cuttable(Serving.Prepare(Model("toast"), 1, new(0.28f, 0.1f, 0.28f)));
        SandwichCut.Prepare(bread, OnTop, Line, plateBeside);
        bread.Add(
            new Bowl
            {
                fillPositions =
                [
                    Place(0.068f, Leaf),
                    Place(-0.068f, Leaf + 0.008f),
                    Place(0.062f, Tomato),
                    Place(-0.062f, Tomato),
                    Place(0, Cheese),
                    Place(0.058f, Sausage),
                    Place(-0.058f, Sausage),
                    Place(0, Top),
                ],
                completeFx = Serving.Sparkle(bread),
            }
        );
        return bread;

        SceneObject Place(float x, float y) => bread.Add("place", new(x, y, 0));
    }
}
