using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Skewers;

/// <summary>The tray with food, the stick, the tray for finished ones. All places count from the sticks' height above the board.</summary>
internal static class SkewersTemplate
{
    public const string Path = "Kitchen/ToothpickStage/SubController";

    private const string Land = "land";

    private const float OnTheStick = 0.6f; // size of a piece there; its model makes up for that
    private const float OnTheTray = 0.46f;
    public const float ModelSize = 1 / OnTheStick;

    // seconds
    private const float LandingTime = 0.8f;
    private const float BumpTime = 0.3f;

    /// <summary>Around a piece, before it is made smaller. Were it higher, a finger on the piece behind would take this one.</summary>
    private static readonly Vector3 fingerRoom = new(0.18f, 0.06f, 0.168f);

    private static readonly Vector3 tray = new(-0.335f, -0.05f, -0.015f),
        tip = new(0, 0, -0.292f);
    private static readonly Vector2 cell = new(0.079f, 0.077f);
    private const int Columns = 4;

    private static readonly Food pork = new("pork", Lines.Meat, Colour.Hex(0xFFB0B8), Antics.Jiggle),
        pepper = new("pepper", Lines.Pepper, Colour.Hex(0x8FD957), Antics.Spin),
        squid = new("squid", Lines.Squid, Colour.Hex(0xBFE9F7), Antics.Hula),
        mushroom = new("mushroom", Lines.Mushroom, Colour.Hex(0xF3DDBB), Antics.Nod),
        corn = new("corn", Lines.Corn, Colour.Hex(0xFFD23F), Antics.Rattle);

    /// <summary>Whoever takes what the hand shows gets five different skewers.</summary>
    private static readonly Food[] shown =
    [
        .. new[] { pork, pepper, squid, corn },
        .. new[] { mushroom, pork, pepper, squid },
        .. new[] { corn, pork, mushroom, pepper },
        .. new[] { squid, pork, corn, pork },
        .. new[] { pepper, pork, mushroom, squid },
    ];

    private sealed record Food(string Name, string Voice, Colour Juice, Action<SceneObject, float> Antic)
    {
        public SceneObject Model => Art.Place("skewers/on_stick_" + Name);
    }

    public static void Register() => Templates.Add(Path, Create);

    private static SceneObject Create()
    {
        var stage = new SceneObject("ToothpickStage");
        var things = stage.Add("GeneralParent");
        var finished = things.Add(Art.Place("skewers/stick_tray"));
        (finished.Name, finished.At) = ("ResultContainer", new(0.565f, -0.061f, 0.507f));
        stage.Add(
            new ToothPickStageSubConroller
            {
                resultContainer = finished,
                toothpickModel = things.Add(Stick(Effects.Over(things, default, Effects.Sparkles()))),
                ingredientContainer = things.Add(FoodTray()),
            }
        );
        stage.Add(
            Guide.ToCarry(
                () => ToothPickStageSubConroller.instance?.WaitingFood,
                () => ToothPickStageSubConroller.instance!.Tip,
                Lines.PushTheFoodOntoTheStick
            )
        );
        return stage;
    }

    // ---- the stick

    private static SceneObject Stick(Particles glitter)
    {
        var stick = Art.Place("skewers/stick");
        stick.Name = "ToothpickModel";
        stick.Add(BoxCollider.Zone(new(0.15f, 0.1f, 0.5f), at: new(0, 0, -0.08f)));
        stick.Add(SlidingTray.Food).Add(new ThreadedFood { Glitter = glitter });
        var circle = stick.Add(ToothPickStageSubConroller.circleCanvasName, tip);
        circle.Add(FlatPicture.Create("icons/fx/ring"));
        circle.Add(ClipPlayer.Round(0.9f, part => circle.Scale = new(0.11f + 0.03f * MathF.Sin(part * MathF.Tau))));
        return stick;
    }

    // ---- the food

    /// <summary>Each kind lies together.</summary>
    private static SceneObject FoodTray()
    {
        var food = Art.Place("skewers/food_tray");
        (food.Name, food.At) = ("IngredientContainer", tray);
        Food[] order = [pork, pepper, squid, mushroom, corn];
        int[] taken = [0, 6, 10, 14, 17];
        int rows = shown.Length / Columns;
        food.Add(new Fidgets { Trigger = Land });
        for (int i = 0; i < shown.Length; i++)
        {
            int place = taken[Array.IndexOf(order, shown[i])]++;
            var piece = food.Add(Piece(shown[i]));
            piece.At = new(
                ((Columns - 1) / 2f - place % Columns) * cell.X,
                piece.At.Y,
                (place / Columns - (rows - 1) / 2f) * cell.Y
            );
            piece.Turn = World.Turn(new(0, place * 37 % 24 - 12, 0));
        }
        return food;
    }

    private static SceneObject Piece(Food food)
    {
        var piece = new SceneObject(food.Name) { Scale = new(OnTheTray) };
        var model = piece.Add(food.Model);
        model.Pose = Pose.None with { Scale = new(ModelSize) };
        piece.At = new(0, -model.Get<Renderer>()!.Mesh.Bounds.Low.Y * OnTheTray * ModelSize, 0);

        var grilled = piece.Add(food.Model);
        grilled.Pose = model.Pose;
        grilled.Get<Renderer>()!.SetLook(Material.Food);
        grilled.Add(new BoxCollider { IsZone = true });

        piece.Add(BoxCollider.Zone(fingerRoom));
        piece.Add(new Body { IsHeld = true });
        piece.Add(new Animator { States = Lands(food.Antic) });
        piece.Add(ThreadedFood.Juice).Add(Effects.Splash(food.Juice));
        piece.Add(
            new ToothPickStageIngredientController
            {
                voiceKey = food.Voice,
                subModel = grilled,
                animatorTriggerKey = Land,
            }
        );
        return piece;
    }

    private static AnimatorStates Lands(Action<SceneObject, float> antic) =>
        new AnimatorStates()
            .Still("rest")
            .Add(new Clip("lands", LandingTime, (piece, time) => antic(piece.Children[0], Part(time, LandingTime))))
            .Add(new Clip("bumped", BumpTime, (piece, time) => Antics.Bump(piece.Children[0], Part(time, BumpTime))))
            .Go(null, "lands", trigger: Land)
            .Go(null, "bumped", trigger: ThreadedFood.Bumped)
            .Go("lands", "rest")
            .Go("bumped", "rest");

    private static float Part(float time, float all) => Math.Min(time / all, 1);
}
