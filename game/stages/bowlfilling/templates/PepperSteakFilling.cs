using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A steak with gravy, pepper sauce, a fried egg and vegetables.</summary>
internal static class PepperSteakFilling
{
    private const float Size = 0.95f;
    private const float SpreadTime = 1.8f; // seconds, of the sauce
    private const float SpreadsAfter = 0.45f;
    private const float SteakSize = 1.18f;
    private const float EggSize = 0.72f;

    private static readonly Vector3 spread = new(0.28f, 0.28f, 0.336f); // full size of the sauce
    private static readonly Colour gravy = Colour.Hex(0x8A4A26),
        shine = Colour.Hex(0x7C3412, 0.6f);
    private static readonly Vector3 overTheSteak = new(0.1f, -0.03f, -0.1f); // from where the plate wants the pan
    private static readonly Vector3 outside = new(-0.8f, 0.2f, 0.1f);

    public static BowlDish Dish =>
        new(
            DishesType.HeiJiaoNiuPai,
            ("panzi", Plate),
            ("niupai", () => Serving.Plate(Lines.PutTheSteakOnThePlate, Size, Steak())),
            ("rouzhi", () => Pouring.Pan(Lines.PourOnTheGravy, gravy, spot: 5, overTheSteak, before: 0.3f)),
            ("jiangliao", SauceBottle),
            ("jiandan", () => Serving.Plate(Lines.NowTheEgg, Size, Fried("fried_egg/fried_egg", EggSize, 1, 0.1f))),
            (
                "xihongshi",
                () =>
                    Serving.Plate(
                        Lines.AndTheVegetables,
                        Size,
                        Food("steak_tomato_0", 2, 0.05f),
                        Food("steak_tomato_1", 3, 0.05f),
                        Food("steak_carrot", 4, 0.05f),
                        Food("steak_broccoli", 6, 0.05f)
                    )
            )
        );

    private static SceneObject Food(string node, int place, float touch) =>
        Serving.Piece("steak_plate/" + node, place, touch, larger: 1.25f);

    /// <summary>It is brown and striped, as it came out of the pan; what covers it by and by is gravy.</summary>
    private static SceneObject Steak()
    {
        var steak = Fried("steak/steak", SteakSize, 0, 0.11f);
        steak.Turn = World.Turn(new(0, 80, 0)); // the plate is long and narrow
        steak.Children[0]["steak_grains"]["steak_grains_below"].MoveUnder(null);
        var seen = steak.Children[0].Get<Renderer>()!;
        seen.SetLook(Material.Food);
        seen.Material.Colour = SteakSteps.Brown;
        seen.Material.Set(LookValue.Browned, 1);
        seen.Material.Set(LookValue.Stripes, 1);
        seen.Material.Set(LookValue.Coat1, shine);
        return steak;
    }

    private static SceneObject Fried(string model, float size, int place, float touch)
    {
        var food = new SceneObject("fried");
        food.Add(Art.Model(model, size: size));
        return Serving.Piece(food, new SingleFoodDragging { fillPositionIndex = place }, touch);
    }

    private static SceneObject Plate()
    {
        var plate = Art.Place("steak_plate");
        Serving.Prepare(plate, Size, new(0.44f, 0.08f, 0.44f));
        var sauce = plate["steak_sauce"];
        var growing = plate.Add(new SceneObject("jiangliao") { At = sauce.At, Scale = Vector3.Zero });
        growing.Add(sauce).Pose = Pose.None with { Scale = Vector3.One / spread };
        growing.Add(
            new QPVMTweenScale
            {
                toValue = spread,
                duration = SpreadTime,
                startDelay = SpreadsAfter,
            }
        );
        string[] foods = ["steak_place", "steak_egg", "steak_tomato_0", "steak_tomato_1", "steak_carrot"];
        plate.Add(
            new NiuPaiBowl
            {
                fillPositions =
                [
                    .. foods.Select(food => Serving.Place(plate, food)),
                    plate.Add("pouring"),
                    Serving.Place(plate, "steak_broccoli"),
                ],
                completeFx = Serving.Sparkle(plate),
            }
        );
        return plate;
    }

    private static SceneObject SauceBottle()
    {
        var bottle = new SceneObject("bottle") { At = Serving.Beside + new Vector3(0, 0.13f, 0.02f) };
        var model = bottle.Add(Bottles.Stand(Bottles.Soy with { Model = "pepper_sauce" }, out _));
        bottle.Add(
            new FillingIngredientMoveIn { moveOffset = Serving.Outside, soundKey = Lines.PressAndTheSauceComes }
        );
        bottle.Add(new JiangLiaoController());
        bottle.Add(
            new JiangLiaoDragging
            {
                colliderObj = model,
                Model = model,
                Pours = new(new(-0.02f, 0.05f, -0.07f), World.Turn(new(0, 0, -85)), Vector3.One),
                Away = outside,
            }
        );
        bottle.Add(Prompt.Create(Glove.Hold(model), Lines.PressAndTheSauceComes, speaks: false));
        return bottle;
    }
}
