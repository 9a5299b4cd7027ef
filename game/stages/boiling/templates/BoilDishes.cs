using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Noodles;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Wok;

namespace Kitchen.Stages.Boiling;

/// <summary>What comes to the pot for each dish that is boiled.</summary>
internal static class BoilDishes
{
    private const float DishFloor = 0.02f;
    private const float OnTop = 0.05f; // cabbage lies on pork and noodles
    private const float Touch = 0.16f; // of a finger
    private const float DishSize = 0.92f;

    // how long a bottle pours, and where it then flies
    private const float PourTime = 0.8f;
    private static readonly Vector3 flyOff = new(0, 0.8f, 0);

    private const float OpeningRadius = 0.19f;
    private static readonly Colour boiled = Colour.Hex(0xFFE9A6, 0.45f),
        friedNoodles = Colour.Hex(0xFFDDA0),
        stewed = Colour.Hex(0x9A4A20, 0.85f),
        stewedNoodles = Colour.Hex(0xE2A85C, 0.5f),
        stewedGreens = Colour.Hex(0x8FA83C, 0.35f),
        soy = Colour.Hex(0xB85A14, 1);

    public static readonly BoilProcedureConfig Config = new()
    {
        dataList =
        [
            new()
            {
                dishName = DishesType.yidalimian,
                stepIndex = 1,
                mode = BoilMode.Scoop,
                steps =
                [
                    Step(Spaghetti, 0.5f),
                    Step(
                        () => Tray(Bottle(Bottles.Salt, Lines.ALittleSalt), Bottle(Bottles.Oil, Lines.PourInTheOil)),
                        0.2f
                    ),
                ],
            },
            new()
            {
                dishName = DishesType.dunfentiao,
                stepIndex = 3,
                mode = BoilMode.Stew,
                steps =
                [
                    Step(FromTheWok, 0.5f),
                    Step(
                        () =>
                            Tray(
                                Bottle(
                                    Bottles.Soy,
                                    Lines.ALittleSoySauce,
                                    new CondimentWaterOilColorChange { color = soy, changeDuration = 1.5f }
                                ),
                                Bottle(Bottles.Salt, Lines.ALittleSalt)
                            ),
                        0.2f
                    ),
                    Step(Stir, 0.5f),
                ],
            },
        ],
    };

    /// <summary>While nobody sees anything yet: reads all that the steps will show. What it builds for that is thrown away.</summary>
    public static void Prepare(BoilProcedureData dish, SceneObject stage)
    {
        var cuts = CutAhead.For(stage);
        foreach (var step in dish.steps)
        {
            var thing = step.prefab();
            foreach (var bottle in thing.Get<BoilingCondimentPlate>()?.condimentTemplates ?? [])
                bottle();
            cuts.Prepare(thing);
        }
    }

    private static StirFryProcedureStep Step(Func<SceneObject> make, float rest) =>
        new()
        {
            prefab = make,
            time = rest,
            offset = new(120, 120, 0),
        };

    /// <summary>Above the water; bottles pour there.</summary>
    private static Vector3 Opening => Scenes.Active.First<BoilingPot>()!.dropCollider.Bounds.Middle;

    // ---- food

    private static SceneObject Spaghetti()
    {
        var (dish, food) = Dish("plate_coral", Lines.NoodlesInTheWater);
        var noodles = food.Add("spaghetti");
        var nest = noodles.Add(NoodleNest.Create(NoodleKind.Spaghetti, boiled)).Get<NoodleNest>()!;
        noodles.Add(new Animator { States = new SpaghettiActs(nest).States });
        noodles.Add(new DetailedIngredientSpaghetti());
        return dish;
    }

    /// <summary>Pork, cabbage and noodles, as they were fried.</summary>
    private static SceneObject FromTheWok()
    {
        var (dish, food) = Dish("plate_sky", Lines.PutItAllInThePot);
        food.Add(new Heap { Food = [PanFoods.Pork] });
        food.Add(
            new Heap
            {
                Food = [PanFoods.Cabbage with { Raw = null }],
                Ground = OnTop,
                Radius = 0.18f, // it hangs over the rim
                Steep = 0.1f,
            }
        );
        food.Add(
            new WasFried
            {
                Fried = PanFoods.PorkToFry.Crust!.Value,
                Stewed = stewed,
                Greens = (PanFoods.Cabbage.Kind, stewedGreens),
            }
        );
        var noodles = food.Add("wide noodles", new(0, 0.03f, 0));
        noodles.Add(NoodleNest.Create(NoodleKind.Wide, stewedNoodles)).Children[0].Get<Renderer>()!.Material.Colour =
            friedNoodles; // the others follow
        noodles.Add(new StewedNoodles());
        return dish;
    }

    private static SceneObject Stir()
    {
        var step = new SceneObject("stir");
        step.Add(new BoilingPotStir { changeDegree = true });
        return step;
    }

    private static (SceneObject Dish, SceneObject Food) Dish(string plate, string line)
    {
        var dish = new SceneObject("dish") { Scale = new(DishSize) };
        dish.Add(Art.Model("plates/" + plate));
        var food = dish.Add("food", new(0, DishFloor, 0));
        food.Add(new BallCollider { Radius = Touch, IsZone = true });
        food.Add(new Wobble { Answer = Sounds.Take });
        var carried = food.Add(new BoilingDragPlateChildren());
        food.Add(
            Guide.ToCarry(() => carried.Draggable ? carried.Object : null, () => Opening, line, grip: new(0, 0.04f, 0))
        );
        dish.Add(new BoilContentDish { soundKey = line });
        return (dish, food);
    }

    // ---- bottles

    private static SceneObject Tray(params Func<SceneObject>[] bottles)
    {
        const float Apart = 0.19f;
        const float Standing = 0.13f; // a bottle's middle
        const float Size = 0.85f; // of the bottles
        const float Farther = -0.05f; // than a dish with food
        var tray = new SceneObject("jiangyou_weijing_yan");
        tray.Add(Art.Model("stir_tray/stir_tray", new(0, 0, Farther)));
        var slots = new SceneObject[bottles.Length];
        for (int i = 0; i < slots.Length; i++)
            slots[i] = tray.Add(
                new SceneObject("slot")
                {
                    At = new(0, Standing, Farther + ((slots.Length - 1) / 2f - i) * Apart), // the first stands in front
                    Scale = new(Size),
                }
            );
        var plate = tray.Add(new BoilingCondimentPlate { condimentTemplates = bottles, condimentPositions = slots });
        tray.Add(new NextBottle { Plate = plate, Target = () => Opening });
        return tray;
    }

    private static Func<SceneObject> Bottle(BottleKind kind, string line, params Component[] more) =>
        () =>
        {
            var bottle = Bottles.Carried(kind);
            var pours = bottle.Get<CondimentV2Rotate>()!;
            (pours.zOffset, pours.completeDuration, pours.flyOffOffset) = (0.05f, PourTime, flyOff);
            pours.autoDestroyWhenCompleted = true;
            bottle.Add(new PoursInto { Middle = Opening, Radius = OpeningRadius });
            bottle.Add(new NextBottle.Line { Voice = line });
            foreach (var one in more)
                bottle.Add(one);
            return bottle;
        };
}
