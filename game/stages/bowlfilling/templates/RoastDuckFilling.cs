using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A raw duck that is brushed with honey, then with soy sauce.</summary>
internal static class RoastDuckFilling
{
    private const float Size = 1.4f;
    private const float RackSize = 0.88f; // beside it
    private const float BrushTime = 3; // seconds for each sauce
    private const float Sway = 22; // degrees
    private static readonly Vector2 handWay = new(190, 0); // units of the screen

    private static readonly Colour honey = Colour.Hex(0xFFB52E),
        soy = Colour.Hex(0x6E341E);

    public static BowlDish Dish =>
        new(
            DishesType.BeiJingKaoYa,
            ("yazi", Duck),
            ("fengmi", () => Sauce("honey", honey, Lines.BrushTheDuckWithHoney, coat: 0)),
            ("jiangyou", () => Sauce("soy", soy, Lines.NowSomeSoySauce, coat: 1))
        );

    private static SceneObject Duck()
    {
        var rack = Art.Place("roasting_rack");
        var duck = Serving.Prepare(Art.Place("raw_duck"), Size, new(0.3f, 0.09f, 0.24f)); // not before the honey
        float height = rack["roasting_rack_food"].At.Y;
        duck.At = new(0, height * Size, 0.03f);
        duck.Add(rack).Pose = new(new(0, -height, 0), Quaternion.Identity, new(RackSize, 1, RackSize));
        var skin = duck.Get<Renderer>()!;
        skin.SetLook("glazed");
        skin.Material.Set(LookValue.Coat1, Colour.Hex(0xFFB84A, 0.75f));
        skin.Material.Set(LookValue.Coat2, Colour.Hex(0xDE8A3A, 0.95f));
        duck.Add(new KaoYaFakeBowl { completeFx = Serving.Sparkle(duck) });
        return duck;
    }

    private static SceneObject Sauce(string name, Colour colour, string line, int coat)
    {
        var step = new SceneObject(name) { At = Serving.Beside };
        step.Add(Art.Place("glaze_tools/glaze_bowl_" + name)).Scale = new(1.25f);
        var brush = step.Add("brush", new(0, 0.06f, 0));
        var model = brush.Add(Art.Model("glaze_tools/glaze_brush"));
        brush.Add(
            new BallCollider
            {
                Middle = new(-0.04f, 0.06f, 0),
                Radius = 0.12f,
                IsZone = true,
            }
        );
        Animator? animator = null;
        animator = brush.Add(
            new Animator
            {
                States = new AnimatorStates().Add(new("brush", null) { GoesOn = _ => Lean(), Loops = true }),
            }
        );
        var painted = brush.Add(
            new SauceBrush
            {
                brushTime = BrushTime,
                dirChangeSpd = 5,
                dragOffset = new(0, 0.09f, 0), // over its back
                fx = Drips(brush, colour),
            }
        );
        brush.Add(new Brushing { While = painted.fx });
        brush.Add(Serving.Taken());
        step.Add(new FillingIngredientMoveIn { moveOffset = Serving.Outside, soundKey = line });
        step.Add(new SauceContainer { sauceBrush = painted, colorIndex = coat });
        step.Add(new NextPiece { Voice = line, Hand = (thing, to) => Glove.Brush(thing, to, handWay) });
        return step;

        void Lean() => model.Turn = World.Turn(new(0, 0, Sway * animator!.Real("dir")));
    }

    private static Particles Drips(SceneObject brush, Colour colour)
    {
        var drips = Effects.Splash(colour);
        (drips.Burst, drips.Rate, drips.Loops, drips.Speed) = (0, 14, true, (0.1f, 0.3f));
        return brush.Add(new SceneObject("drips") { Scale = new(0.7f) }).Add(drips);
    }
}
