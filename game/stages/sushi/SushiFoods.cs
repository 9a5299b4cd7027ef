using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Sushi;

/// <summary>The dishes with what is laid on the mat, and the plate for the slices.</summary>
internal static class SushiFoods
{
    private const float Bottom = 0.018f; // of the tray, where food lies
    private const float Narrow = 0.8f; // the stage makes up for it
    private const float SetTime = 0.25f; // seconds
    private const float SetFrom = 0.07f; // above the rice
    private const float RowOnTray = 0.082f;

    private const float BoardTop = 0.026f;

    private static readonly Vector3 tray = new(0.31f, 0.05f, 0.31f),
        onTheTable = new(0, 0.012f, 0);

    private static SceneObject Tray(string name)
    {
        var dish = new SceneObject(name);
        dish.Add(Art.Place("sushi/sushi_tray"));
        return dish;
    }

    private static SceneObject Single(string name, string model)
    {
        var dish = Tray(name);
        var food = dish.Add(SlidingTray.Food, new(0, Bottom, 0)).Add(Art.Place(model));
        food.Scale = new(Narrow, 1, 1);
        dish.Add(BoxCollider.StandingZone(tray));
        return dish;
    }

    public static SceneObject Seaweed() => Single("HaiTai", "sushi/sushi_seaweed");

    public static SceneObject Rice() => Single("MiFan", "sushi/sushi_rice");

    // ---- what comes into the middle

    /// <summary>As the cutting board and the pan have made it.</summary>
    public static SceneObject Fillings()
    {
        var dish = Tray("XianLiao");
        dish.Add(Filling("cucumber", Lines.Cucumber, -1, 0.088f, Cucumber()));
        dish.Add(Filling("carrot", Lines.Carrot, 0, 0.053f, Carrot()));
        dish.Add(Filling("omelette", Lines.Omelette, 1, 0.014f, Omelette()));
        return dish;
    }

    /// <summary>`row`: on the tray, from -1 to 1; `there`: on the rice, towards the child.</summary>
    private static SceneObject Filling(string name, string voice, int row, float there, SceneObject food)
    {
        var filling = new SceneObject(name) { At = new(0, Bottom, row * RowOnTray) };
        filling.Add(BoxCollider.Zone(new(0.31f, 0.05f, RowOnTray), at: new(0, 0.02f, 0)));
        filling.Add(new SuShiRollStageIngredientController { ingredientVoiceKey = voice });
        filling.Add(SlidingTray.Food).Add(food);

        var place = new Vector3(0, RollingMat.Surface + 0.013f, there);
        var rolls = food.Add(
            new RollsUp
            {
                Mat = () => SuShiRollSubController.instance!.zhuqian,
                Things = [.. food.Children],
                IsInside = true,
            }
        );
        var states = RollActs
            .States(rolls.Show)
            .Add("set", SetTime, part => food.At = place + new Vector3(0, SetFrom * (1 - Ease.InQuad.At(part)), 0))
            .Go(null, "set", trigger: "set");
        food.Add(new Animator { States = states });
        return filling;
    }

    /// <summary>Six sticks: three pairs, one behind the other.</summary>
    private static SceneObject Cucumber()
    {
        var food = new SceneObject("sticks");
        for (int i = 0; i < 6; i++)
            Lay(
                food,
                $"cucumber_sticks/cucumber_stick_{i}",
                new((i % 3 - 1) * 0.101f, 0.013f, (i / 3 - 0.5f) * 0.018f),
                new(1, 0.6f, 1.05f)
            );
        return food;
    }

    /// <summary>Three sticks: two in a row, one on top.</summary>
    private static SceneObject Carrot()
    {
        var food = new SceneObject("sticks");
        for (int i = 0; i < 3; i++)
            Lay(
                food,
                $"carrot_sticks/carrot_stick_{i}",
                i == 2 ? new(0, 0.012f, 0.009f) : new((i - 0.5f) * 0.156f, 0.012f, -0.007f),
                new(0.86f, 0.48f, 1)
            );
        return food;
    }

    /// <summary>Three strips, and two on top.</summary>
    private static SceneObject Omelette()
    {
        var food = new SceneObject("strips");
        for (int i = 0; i < 5; i++)
        {
            var strip = Lay(
                food,
                $"omelette/element3-{i}",
                i is 0 or 4 ? new(0, 0.022f, (i - 2) * 0.0045f) : new(0, 0.009f, (i - 2) * 0.017f),
                new(0.75f, 0.68f, 0.96f)
            );
            strip.Turn = World.Turn(new(0, 90, 0));
        }
        return food;
    }

    private static SceneObject Lay(SceneObject food, string model, Vector3 at, Vector3 size)
    {
        var piece = food.Add(Art.Place(model));
        piece.Pose = new(at, Quaternion.Identity, size);
        return piece;
    }

    // ---- the plate

    /// <summary>Its cushions of rice wait for the child's slices.</summary>
    private static SceneObject Board()
    {
        var board = new SceneObject("board");
        board.Add(Art.Place("dishes/shousi/plate"));
        board.Add(Art.Place("dishes/shousi/cushions_0")).At = new(0, BoardTop, 0);
        return board;
    }

    public static SceneObject EmptyPlate()
    {
        var plate = new SceneObject("plate") { Scale = new(DragController.Calm) };
        plate.Add(Board()).At = onTheTable;
        plate.Add(BoxCollider.Zone(new(0.5f, 0.1f, 0.42f)));
        plate.Add(
            new QPVMTweenRotation
            {
                fromValue = new(0, -4, 0),
                toValue = new(0, 4, 0),
                duration = 0.15f,
                style = TweenerStyle.PingPong,
            }
        );
        return plate;
    }

    /// <summary>It appears where the plate was, and goes to the middle. The slices hop onto it, two by two.</summary>
    public static SceneObject Served(Vector3 at, SceneObject roll)
    {
        var served = new SceneObject("shousi")
        {
            At = at,
            Turn = World.Turn(new(0, -90, 0)),
            IsOn = false,
        };
        var board = served.Add(Board());
        (board.At, board.Scale) = (onTheTable, new(DragController.Eager));
        served.Add(new ServedSlices { Board = board, Roll = roll });
        return served;
    }
}
