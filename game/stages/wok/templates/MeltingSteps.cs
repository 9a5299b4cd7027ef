using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Chocolate melts in a small bowl over hot water, and takes up milk.</summary>
internal static class MeltingSteps
{
    private const float BowlSize = 1.45f;
    private const float InWater = 0.045f; // above the pan's bottom
    private const float StirTime = 3;

    public static SceneObject PutIn()
    {
        var dish = Art.Model("plates/plate_sun");
        var food = dish.Add("food", new(0, 0.02f, 0));
        food.Add(Bowl());
        food.Add(new StirFryDragFoodKuanfen { targetLocalPos = new(0, InWater, 0) });
        return DishSteps.Serve(dish, food, Lines.PutInTheChocolate);
    }

    public static SceneObject Melt() => Stir(new MeltingBowlStirStep());

    public static SceneObject StirInMilk() => Stir(new MeltingBowlStirStep2());

    public static SceneObject Milk() =>
        CondimentSteps.Bottle(Bottles.Milk, Lines.PourInTheMilk, new MeltingBowlChangeColorStep());

    private static SceneObject Stir(Component stirs)
    {
        var step = new SceneObject("stir") { At = StoveSpots.AbovePan };
        step.Add(stirs);
        step.Add(Prompt.Create(Glove.Circle(step, radius: 85), Lines.StirTheChocolate));
        step.Add(new HeldStill { Voice = Lines.StirTheChocolate });
        return step;
    }

    private static SceneObject Bowl()
    {
        var bowl = new SceneObject("melting_bowl");
        var body = bowl.Add(new SceneObject("body") { Scale = new(BowlSize) });
        foreach (var part in Art.Place("melting_bowl").Children.ToArray())
            body.Add(part);
        var liquid = body["chocolate_liquid"];
        liquid.Add<StaysLevel>();
        liquid.Get<Renderer>()!.SetLook("liquid");
        liquid.Get<Renderer>()!.Material.Set(LookValue.StirredIn, Colour.Clear);

        var touch = bowl.Add(
            new BallCollider
            {
                Radius = 0.25f, // it is felt before the pan below it
                Middle = new(0, 0.06f, 0),
                IsZone = true,
            }
        );
        var follower = bowl.Add(new StirFryDragCollider { colliderObj = bowl.Add("finger") });
        bowl.Add(Art.Model("spoon/spoon", new(0.05f, 0, 0.03f)))
            .Add(
                new MeltingSpoon
                {
                    Led = follower,
                    Liquid = liquid,
                    Chunk = body["chocolate_chunk_0"],
                }
            );
        bowl.Add(
            new MeltingBowl
            {
                collider = touch,
                container = body,
                thingsToMelt = [.. body.Children.Where(one => one.Name.StartsWith("chocolate_chunk"))],
                liquidToRaise = [liquid],
                hideOffset = new(0, -0.05f, 0),
                raiseOffset = new(0, 0.024f, 0),
                targetRotation = new(0, 40, 9),
                stirTime = StirTime,
                liquidMod = body.Add(new MeltingBowlLiquidModifier { liquidRenderer = liquid.Get<Renderer>()! }),
                stirTour = bowl.Add(new TourObj { targetObj = bowl.Add("hint") }),
            }
        );
        bowl.Add<HeardStirring>();
        bowl.Add(new Wobble { Answer = Sounds.Take }); // it takes the finger before its dish does
        return bowl;
    }
}
