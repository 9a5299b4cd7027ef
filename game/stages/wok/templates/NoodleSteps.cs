using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Noodles;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Nests of noodles, and how spaghetti is twirled.</summary>
internal static class NoodleSteps
{
    // of a nest
    private const float High = 0.09f;
    private const float Wide = 0.24f;
    private const float Size = 1.2f; // of the models
    private const float OnPlate = 0.84f; // there it lies within the rim
    private const float SpreadTime = 0.5f; // seconds
    private const float Boiled = 0.75f; // so wide spaghetti comes from the pot
    private const float Dry = 0.3f; // and wide noodles, which haven't been there yet
    private const float Long = 0.5f; // those that have parted into nests
    private const float Apart = 0.078f; // the nests, or they would stick out of the pan
    private const float Reach = 0.2f; // of a finger: anywhere in the pan will do
    private const float PanBottom = 0.012f;
    private static readonly Colour fried = Colour.Hex(0xFFDDA0),
        warm = Colour.Hex(0xFFF2DC),
        withSauce = Colour.Hex(0xFF9A6E);

    public static SceneObject Spaghetti() =>
        Nest(
            NoodleKind.Spaghetti,
            "plate_teal",
            (touch, seen) =>
                new SpaghettiRollAndStir
                {
                    collider = touch,
                    renderer = seen,
                    finalColor = warm,
                    transitionTime = 3,
                }
        );

    public static SceneObject WideNoodles() =>
        Nest(
            NoodleKind.Wide,
            "plate_coral",
            (touch, seen) =>
                new YiMianStretch
                {
                    collider = touch,
                    renderer = seen,
                    finalColor = fried,
                    transitionTime = 6,
                    stretchTime = 4,
                }
        );

    private static SceneObject Nest(NoodleKind kind, string plate, Func<Collider, Renderer, Component> answers)
    {
        var dish = Art.Model("plates/" + plate);
        var food = dish.Add("food", new(0, 0.02f, 0));
        var noodles = food.Add("noodles");
        var nest = new NoodleNest
        {
            Kind = kind,
            Curl = 1,
            Swollen = kind == NoodleKind.Wide ? Dry : Boiled,
            Apart = Apart,
            Ground = far => PanShape.Height(far * Size) / Size,
        };
        noodles.Add(NoodleNest.Create(nest));
        noodles.Add(new BoxCollider { Size = new(Wide, High, Wide), Middle = new(0, High / 2, 0) });
        var touch = noodles.Add(
            new BallCollider
            {
                Radius = Reach,
                Middle = new(0, High, 0),
                IsZone = true,
            }
        );
        new NoodleActs(nest).LeadBy(noodles);
        noodles.Add(answers(touch, nest.Object.Children[0].Get<Renderer>()!)); // the others follow
        noodles.Add(new Stretches { Nest = nest });
        var carried = food.Add(new StirFryDragFoodKuanfen { targetLocalPos = new(0, PanBottom, 0) });
        noodles.Add(new LandsBelow { Carried = carried, Height = High });
        noodles.Add(new SpreadsOut { Carried = carried, Nest = nest });
        return DishSteps.Serve(
            dish,
            food,
            kind == NoodleKind.Wide ? Lines.PutInTheGlassNoodles : Lines.PutInTheNoodles
        );
    }

    /// <summary>Of the rounds that a finger draws.</summary>
    private static SceneObject Middle(SceneObject step)
    {
        var middle = step.Add("middle");
        middle.Add<MiddleOfRounds>();
        return middle;
    }

    /// <summary>Round and round, until all is one nest.</summary>
    public static SceneObject Twirl()
    {
        var step = new SceneObject("twirl") { At = StoveSpots.AbovePan };
        step.Add("RotateFood").Add(new BallCollider { Radius = 0.22f, IsZone = true });
        var thisWay = step.Add(ThisWay());
        var rounds = step.Add(new WatermelonDrag { obj = Middle(step), _rotateffect = thisWay });
        thisWay.Add(new GrowsFaint { Rounds = rounds });
        step.Add(new TakesUpSauce { Rounds = rounds });
        step.Add(new SpinManager());
        step.Add(Prompt.Create(Glove.Circle(step, radius: 120), Lines.TurnTheNoodles));
        step.Add(new HeldStill { Voice = Lines.TurnTheNoodles });
        return step;
    }

    /// <summary>Over the noodles as long as a finger turns them.</summary>
    private static SceneObject ThisWay()
    {
        const float Size = 0.5f;
        var whirl = new SceneObject("whirl") { IsOn = false };
        whirl.Add(Effects.Sizzle());
        var arrows = whirl.Add(RoundArrow.Create(Size));
        arrows.At = new(0, 0.08f, 0.06f); // seen from the child it lies around their middle
        return whirl;
    }

    /// <summary>Whoever goes round knows the way: then the arrows leave the picture to the noodles.</summary>
    private sealed class GrowsFaint : Component
    {
        private const float Clear = 0.7f; // the noodles are seen through the arrows
        private const float Faint = 0.2f;
        private const float Round = 360; // degrees until then

        public required WatermelonDrag Rounds { get; init; }

        private Material arrows = null!;
        private float began;

        protected override void Created() => arrows = Object.GetBelow<Renderer>()!.Material;

        protected override void SwitchedOn() => began = Rounds.angleAll;

        protected override void Update()
        {
            float part = Math.Min((Rounds.angleAll - began) / Round, 1);
            arrows.Colour = new(1, 1, 1, float.Lerp(Clear, Faint, part));
        }
    }

    /// <summary>With each round there is more of the sauce on the noodles.</summary>
    private sealed class TakesUpSauce : Component
    {
        public required WatermelonDrag Rounds { get; init; }

        private NoodleNest? nest;
        private float shown;

        protected override void FirstFrame() => nest = Scene.First<NoodleNest>();

        protected override void Update()
        {
            if (shown != Rounds.Part)
                nest.Alive()?.TakeUp(withSauce, shown = Rounds.Part);
        }
    }

    /// <summary>The nest is as wide as its plate, until it falls into the pan.</summary>
    private sealed class SpreadsOut : Component
    {
        public required FoodFromDish Carried { get; init; }
        public required NoodleNest Nest { get; init; }

        protected override void Created() => Show(0);

        protected override void FirstFrame() =>
            Carried.OnComplete += (_, _) => Tweens.Value(0, 1, SpreadTime, Show, owner: this);

        private void Show(float part)
        {
            Nest.Settled = part;
            Nest.Object.Scale = new(float.Lerp(OnPlate, Size, part));
        }
    }

    /// <summary>Noodles that get longer fill more of the pan, and part into three nests.</summary>
    private sealed class Stretches : Component
    {
        public required NoodleNest Nest { get; init; }

        private YiMianStretch? noodles;

        protected override void Created() => noodles = Object.Get<YiMianStretch>();

        protected override void Update()
        {
            if (noodles == null)
                return;
            float @long = noodles.currentStretchVal / 100;
            (Nest.Swollen, Nest.Parted) = (float.Lerp(Dry, Long, @long), Ease.InOutSine.At(@long));
        }
    }
}
