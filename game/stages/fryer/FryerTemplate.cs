/*
 * Builds the fryer stage in code and registers it under template names. Register has to run before
 * these templates are asked for. Create takes the basket from the station's model, gives it walls,
 * a drop zone and a shake, and hands all this to a FryerStageSubController, which gets smoke and
 * the weak bubbles as methods to call. FryerFood.Serve builds a dish of raw food, and Place
 * reckons where each piece lies.
 */
using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Fryer;

/// <summary>The basket, the oil's bubbles and the dishes with raw food. All places count from `origin_fryer`.</summary>
internal static class FryerTemplate
{
    public const string Path = Folder + "SubController";

    private const string Folder = "Kitchen/FryerStage/";
    private const float ToMiddle = 0.144f; // the basket hangs on its rear edge
    private const float Floor = -0.03f;
    private const float WallHeight = 0.32f; // unseen, far above the wires: whatever drops in stays in
    private const float SlideTime = 0.6f;
    private const float ShakeTime = 0.6f;
    private const float Sway = 0.02f; // so far the basket shakes

    public const string Shaking = "shake";

    private static readonly Vector2 inside = new(0.46f, 0.36f),
        shake = new(170, 0); // units of the screen
    private static readonly Colour bubble = Colour.Hex(0xFFE9A8);

    /// <summary>What comes to the fryer: as its procedure calls it, the nodes of its model, how large.</summary>
    private static readonly FryerFood[] foods =
    [
        new(
            "PaiGu",
            [.. Enumerable.Range(0, 6).Select(i => $"ribs/rib_{i}")],
            Size: 1.05f,
            Colour.Hex(0xB85A28, 0.8f),
            Columns: 3,
            Held: 0.33f,
            InSpots: true
        ),
        new("ChunJuan", [.. Enumerable.Repeat("spring_roll", 5)], Size: 1.2f, Colour.Hex(0xEBAC56), IsLogPile: true),
        new("YuMiPian", [.. Enumerable.Repeat("corn_chip", 6)], Size: 1.5f, Colour.Hex(0xF0BE70), Columns: 1),
    ];

    public static void Register()
    {
        StageProcedure.Register(FryerStageSubController.Procedure);
        Templates.Add(Path, Create);
        Templates.Add(Folder + "Bubbles", Bubbles);
        // Each turn of the loop has its own `food`, so each lambda serves the right dish, and
        // Serve runs only when the lambda is called.
        foreach (var food in foods)
            Templates.Add(Folder + food.Name, () => food.Serve());
    }

    private static SceneObject Create()
    {
        var station = Art.Place("stations/fryer");
        var origin = station["origin_fryer"].At;
        var stage = new SceneObject("SubController");
        var things = stage.Add("GeneralParent");
        var bar = things.Add("ProgressBarPosition").Add<BarSpot>();

        var basket = things.Add("Basket");
        var model = basket.Add(station["fryer_basket"]);
        // Sways writes the model's place as (aside, 0, 0), so its rest has to be zero below
        // Basket, whatever place it had in the station.
        model.Pose = Pose.None;
        basket.Add(new QPVMTweenPosition());
        var walls = VesselWalls.Square(inside, WallHeight);
        walls.At = new(0, Floor, ToMiddle);
        basket.Add(walls);
        var opening = basket.Add("Opening", new(0, 0, ToMiddle));
        var food = basket.Add("Food");
        // Only the model and the food shake. Walls and opening are left out, so the drop zone and
        // the hint stay still meanwhile.
        basket.Add(new Animator { States = Shake(model, food) });

        // The dishes' places lose `origin`, because the stage's children count from there and not
        // from the station's corner. ResultParent has zero for both ends of its slide, so it
        // doesn't travel.
        stage.Add(
            new FryerStageSubController
            {
                ProgressBarPosition = bar.Object,
                uiTemplate = FryerScreen.Create,
                ingredientParent = things.Add(
                    Plate(
                        "IngredientParent",
                        station["fryer_dish"].At - origin,
                        station["fryer_dish_outside"].At - origin
                    )
                ),
                resultParent = things.Add(Plate("ResultParent", default, default)),
                fryerBasket = basket,
                fryerBasketCollider = opening.Add(BoxCollider.Zone(new(0.56f, 0.16f, 0.46f))),
                fryerBasketIngredientParent = food,
                smokeEffectPrefab = Smoke,
                generalSmallBoilEffectPrefab = SmallBubbles,
                indicationUISetController = Prompt.OnCall(stage, Glove.Shake(opening, shake)),
            }
        );
        return stage;
    }

    private static SceneObject Plate(string name, Vector3 here, Vector3 outside)
    {
        var plate = new SceneObject(name);
        plate.Add(
            new QPVMTweenPosition
            {
                fromValue = outside,
                toValue = here,
                duration = SlideTime,
            }
        );
        return plate;
    }

    /// <summary>A rattle to and fro.</summary>
    private static AnimatorStates Shake(SceneObject basket, SceneObject food)
    {
        return new AnimatorStates()
            .Still("rest")
            .Add(Shaking, ShakeTime, Sways)
            .Go(null, Shaking, trigger: "YouZha")
            .Go(Shaking, "rest");

        void Sways(float part)
        {
            // Three full swings that die away: at part 1/12 the sine is 1 and the basket stands
            // 0.02 * 11/12, about 0.018, aside. At part 1 the last factor is 0, so it ends where
            // it began.
            float aside = Sway * MathF.Sin(part * 3 * MathF.Tau) * (1 - part);
            basket.At = new(aside, 0, 0);
            food.At = food.At with { X = aside };
        }
    }

    // ---- the oil

    /// <summary>It is hot: here and there a bead rises.</summary>
    private static SceneObject SmallBubbles() => Boil(rate: 16, size: 0.018f);

    /// <summary>Food is in it.</summary>
    private static SceneObject Bubbles() => Boil(rate: 110, size: 0.03f);

    private static SceneObject Boil(float rate, float size)
    {
        var oil = new SceneObject("bubbles");
        var beads = Effects.Sizzle();
        (beads.Rate, beads.Size, beads.Speed) = (rate, (size * 0.6f, size), (0.05f, 0.3f));
        (beads.Source, beads.From, beads.To) = (new(0.2f, 0, 0.15f), bubble, bubble);
        oil.Add(beads);
        return oil;
    }

    private static SceneObject Smoke()
    {
        var smoke = new SceneObject("smoke");
        var steam = Effects.Steam();
        (steam.Source, steam.Picture) = (new(0.18f, 0, 0.12f), Assets.Image("icons/fx/steam"));
        smoke.Add(steam);
        return smoke;
    }
}

/// <summary>
/// A dish of raw food for the fryer, piled up in rows of `Columns`, or like logs: three below, the others over the gaps. Then the
/// colour that it gets there, all over or `InSpots`.
/// `Held`: the size that the pieces' objects keep in the basket; their models make up for it.
/// </summary>
internal sealed record FryerFood(
    string Name,
    string[] Models,
    float Size,
    Colour Fried,
    int Columns = 1,
    bool IsLogPile = false,
    float Held = 1,
    bool InSpots = false
)
{
    private const float DishSize = 0.84f;
    private const float Inside = 0.19f; // how wide the dish is
    private const float Bottom = 0.02f;
    private const float Untidy = 4; // degrees

    public SceneObject Serve()
    {
        var plate = new SceneObject(Name);
        var dish = plate.Add(Art.Place("container"));
        (dish.Turn, dish.Scale) = (World.Turn(new(0, 90, 0)), new(DishSize));
        var pieces = plate.Add(SlidingTray.Food);
        // The piece is scaled by Held and its model by Size / Held, so one sees Size: for the ribs
        // 1.05 / 0.33 is about 3.18, and 3.18 * 0.33 is 1.05 again.
        float grown = Size / Held;
        for (int i = Models.Length - 1; i >= 0; i--) // the topmost is taken first
        {
            var model = Art.Place(Models[i]);
            var seen = model.Get<Renderer>()!;
            seen.SetLook(Material.Food);
            // In spots, the fried colour is a coat of the material from the start; otherwise the
            // coat is left at its default and Rising gets the colour as its crust.
            seen.Material.Set(LookValue.Coat1, InSpots ? Fried : default);
            if (!InSpots)
                model.Add(new Rising { Crust = Fried, Shape = "fried" });
            var (middle, size) = (seen.Mesh.Bounds.Middle, seen.Mesh.Bounds.Size);
            var piece = pieces.Add(
                new SceneObject("piece")
                {
                    At = Place(i, Size * size),
                    Turn = World.Turn(
                        new(
                            0,
                            IsLogPile ? 0
                                : i % 2 == 0 ? Untidy
                                : -Untidy,
                            0
                        )
                    ),
                    Scale = new(Held),
                }
            );
            // Moves the mesh's middle onto the piece's origin, so that the piece turns about its
            // centre and the box collider, which is given no offset, fits around it.
            model.Pose = new(-middle * grown, Quaternion.Identity, new(grown));
            piece.Add(model);
            piece.Add(new BoxCollider { Size = size * grown });
            piece.Add(new Body { IsHeld = true });
        }
        return plate;
    }

    /// <summary>
    /// Gives the middle of piece `i` in the dish; `size` is the size it is seen at. Columns must be
    /// at least 1, or the division fails, except for a log pile, which doesn't use it.
    /// </summary>
    private Vector3 Place(int i, Vector3 size)
    {
        const int Logs = 3;
        const float OverTheGap = 0.87f;
        // With five rolls, 0 to 2 lie at -1, 0 and 1 widths, and 3 and 4 at -0.5 and 0.5, over the
        // two gaps and 1.37 heights up. A sixth would lie at 1.5, beyond the gaps.
        if (IsLogPile)
            return i < Logs
                ? new(0, Bottom + size.Y / 2, (i - 1) * size.Z)
                : new(0, Bottom + size.Y * (0.5f + OverTheGap), (i - Logs - 0.5f) * size.Z);
        // i / Columns drops the remainder and gives the row. With 3 columns, piece 4 is in row 1
        // and column 1, so X is 0 and its middle is 1.5 heights above the bottom; piece 5 lies
        // 0.19 / 3, about 0.063, to the side.
        return new((i % Columns - (Columns - 1) / 2f) * Inside / Columns, Bottom + size.Y * (i / Columns + 0.5f), 0);
    }
}
