using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A steak, and the egg that is fried beside it.</summary>
internal static class SteakSteps
{
    private const float Size = 1.18f; // of the models
    private const float EggSize = 1.05f;
    private const float LeapHeight = 0.24f;

    private const float TurnAgain = 5; // seconds: the steak may be turned, but needn't

    // of a finger, from their middle
    private const float SteakReach = 0.13f;
    private const float EggReach = 0.11f;

    // above the pan's bottom
    private const float Steak = 0.045f;
    private const float EggHeight = 0.26f;
    private static readonly Vector3 eggPlace = new(-0.1f, 0.085f, 0.085f); // beside the steak

    // how the halves of its shell leave: seconds, degrees
    private const float ShellTime = 0.7f;
    private const float ShellTurn = -70;
    private static readonly Vector3 shellWay = new(-0.3f, 0.9f, 0);

    private static readonly Colour seasoned = Colour.Hex(0xE0B09A);

    /// <summary>Of a steak that is done: it takes the red out of the meat.</summary>
    public static readonly Colour Brown = Colour.Hex(0xD8CCA8);

    public static SceneObject PutIn()
    {
        var dish = Art.Model("plates/plate_sky");
        var food = dish.Add("food", new(0, 0.05f, 0));
        var steak = food.Add("steak");
        var seen = Flat(steak, "steak/steak", Size, SteakReach, out var touch);
        seen.Material.Set(LookValue.Coat1, Colour.Clear); // it browns faster than other food
        seen.Material.Set(LookValue.Stripes, 1); // as it is served
        Fry(seen.Material, 0);
        steak.Add(
            new NiuPaiRollAndStir
            {
                collider = touch,
                rend = seen,
                tour = Taps(steak, TurnAgain),
                Browns = part => Fry(seen.Material, part),
            }
        );
        food.Add(new StirFryDragFoodKuanfen { targetLocalPos = new(0.035f, Steak, -0.035f) });
        return DishSteps.Serve(dish, food, Lines.PutInTheSteak);
    }

    private static void Fry(Material steak, float part)
    {
        steak.Set(LookValue.Browned, part);
        steak.Colour = Colour.Blend(seasoned, Brown, part);
    }

    /// <summary>The child taps an egg until it breaks; it fries, and turns over like the steak.</summary>
    public static SceneObject FryEgg()
    {
        var step = new SceneObject("fried egg") { At = StoveSpots.Pan };
        var whole = step.Add("whole_egg", new(eggPlace.X, EggHeight, eggPlace.Z));
        var shell = whole.Add(Shell());
        whole.Add(new BallCollider { Radius = 0.14f, IsZone = true });
        whole.Add(new Animator { States = new EggTapActs(shell).States() });

        var raw = step.Add(new SceneObject("raw") { At = whole.At, IsOn = false });
        foreach (string part in (string[])["egg_white", "egg_yolk"])
            raw.Add(Art.Model("egg/" + part, new(0, part == "egg_yolk" ? 0.01f : 0, 0)));

        var fried = step.Add(new SceneObject("fried") { At = eggPlace - 0.01f * Vector3.UnitY, IsOn = false });
        Flat(fried, "fried_egg/fried_egg", EggSize, EggReach, out _).Material.Set(LookValue.Coat1, Colour.Clear); // it stays white
        fried.Add(new Spreads { Egg = fried["lies"] });
        fried.Add(new FryEggRolling());
        var breaking = whole.Add(new StirFryEggBreaking { tourObj = Taps(whole, TourObj.Soon) });
        breaking.OnEggBroken += (_, _) => Open(shell, step);
        step.Add(
            new StirFryEgg
            {
                eggBreaking = breaking,
                eggContent = raw,
                eggContentDropPos = Mark(step, eggPlace + 0.004f * Vector3.UnitY, 1.5f),
                eggContentFinalPos = Mark(step, eggPlace - 0.05f * Vector3.UnitY, 1.5f),
                eggProduct = fried,
                eggProductFinalPos = Mark(step, eggPlace, 1),
            }
        );
        return step;
    }

    /// <summary>It turns over when it is told to.</summary>
    private static Renderer Flat(SceneObject thing, string model, float size, float reach, out Collider touch)
    {
        var lies = thing.Add("lies");
        var seen = lies.Add(Art.Model(model, size: size));
        seen.Get<Renderer>()!.SetLook(Material.Food);
        touch = thing.Add(new BallCollider { Radius = reach, IsZone = true });
        thing.Add(new Animator { States = new FlipActs(seen, LeapHeight, lies.Add(new Sears()).Land).States() });
        return seen.Get<Renderer>()!;
    }

    private static SceneObject Shell()
    {
        var egg = new SceneObject("shell") { At = new(0, -0.1f, 0), Scale = new(1.3f) };
        foreach (var part in Art.Place("egg").Children.ToArray())
            if (part.Name is "egg_top" or "egg_bottom" || part.Name.StartsWith("egg_crack"))
                egg.Add(part);
        return egg;
    }

    /// <summary>Its halves part and fly out of the picture.</summary>
    private static void Open(SceneObject shell, SceneObject step)
    {
        shell.MoveUnder(step);
        Leave("egg_top", 1);
        Leave("egg_bottom", -1);
        foreach (var part in shell.Children)
            part.IsOn = !part.Name.StartsWith("egg_crack");

        void Leave(string half, int way)
        {
            var part = shell[half];
            part.MoveLocalTo(part.At + shellWay with { X = way * shellWay.X }, ShellTime, Ease.InQuad);
            part.TurnTo(World.Turn(new(0, 0, way * ShellTurn)) * part.Turn, ShellTime);
        }
    }

    private static TourObj Taps(SceneObject thing, float again)
    {
        var hint = thing.Add(Prompt.Create(Glove.Tap(thing), "", speaks: false));
        return thing.Add(new TourObj { targetObj = hint, activateDelay = again });
    }

    private static SceneObject Mark(SceneObject step, Vector3 at, float size) =>
        step.Add(new SceneObject("mark") { At = at, Scale = new(size) });

    /// <summary>A raw egg runs over the hot pan as it gets firm.</summary>
    private sealed class Spreads : Component
    {
        private const float Raw = 0.62f; // of its size
        private const float Seconds = 1.5f;

        public required SceneObject Egg { get; init; }

        protected override void SwitchedOn()
        {
            Egg.Scale = new(Raw);
            Egg.ScaleTo(1, Seconds, Ease.OutQuad);
        }
    }
}
