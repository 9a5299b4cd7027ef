using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A ball of rice, and all that is rubbed into it.</summary>
internal static class RiceSteps
{
    private const int Times = 3; // egg, vegetables, soy sauce
    private const float RubTime = 2.8f; // seconds for each
    private const float Height = 0.11f;
    private const float Radius = 0.09f; // other food nestles against it, or the ball would push it up the pan's wall
    private const float Reach = 0.2f; // rubbing anywhere in the pan will do: small hands needn't aim
    private static readonly Colour white = Colour.Hex(0xFFFBEE);

    public static SceneObject Ball()
    {
        var dish = Art.Place("rice/rice_dish");
        var food = dish["rice_dish_food"];
        var rice = food.Add(Rice());
        food.Add(new StirFryDragFoodKuanfen()).OnComplete += (_, _) => rice.Get<Animator>()!.Trigger("land");
        return DishSteps.Serve(dish, food, Lines.PutInTheRice);
    }

    private static SceneObject Rice()
    {
        var rice = new SceneObject("rice");
        var middle = rice.Add("middle", new(0, Height, 0));
        var ball = middle.Add("ball");
        SceneObject[] models =
        [
            ball.Add(Art.Place("rice/rice_ball")),
            ball.Add(Art.Place("rice/rice_egg")),
            ball.Add(Art.Place("rice/rice_loose")),
        ];
        foreach (var model in models)
            (model.At, model.IsOn) = (model.At - middle.At, model == models[0]);
        var seen = models[0].Get<Renderer>()!;
        seen.SetLook("rice");

        ball.Add(new BallCollider { Radius = Radius });
        var touch = middle.Add(new BallCollider { Radius = Reach, IsZone = true });
        rice.Add(new Animator { States = new RiceActs(ball).States() });
        rice.Add(new FantuanRollAndStir());
        rice.Add(
            new FantuanMerge
            {
                collider = touch,
                rend = seen,
                stages = Times - 1,
                mergeSpeed = 1 / RubTime,
            }
        );
        rice.Add(
            new RiceLook
            {
                Ball = seen,
                Models = models,
                Crumbs = middle.Add("grains").Add(Effects.Crumbs(white)),
            }
        );
        return rice;
    }

    public static SceneObject RubInEgg() => RubIn("egg", Lines.StirTheRice);

    public static SceneObject RubInVegetables() => RubIn("vegetable", Lines.StirTheRice);

    public static SceneObject RubInSoySauce() => RubIn("soy sauce", Lines.MixItUp);

    private static SceneObject RubIn(string kind, string voice)
    {
        var step = new SceneObject("rub in " + kind) { At = StoveSpots.AbovePan };
        step.Add(new IngredientMergeControllerTag { specialTag = kind });
        step.Add(Prompt.Create(Glove.Circle(step, radius: 120), voice));
        step.Add(new HeldStill { Voice = voice });
        return step;
    }
}
