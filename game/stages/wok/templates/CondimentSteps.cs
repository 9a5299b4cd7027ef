using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Trays with something to pour or to sprinkle over the food.</summary>
internal static class CondimentSteps
{
    private const float PourHeight = 0.1f; // above the food
    private const float BowlHeight = 0.16f;
    private const float BowlSize = 0.8f;

    public static SceneObject Salt() => Bottle(Bottles.Salt, Lines.ALittleSalt);

    public static SceneObject SoySauce() => Bottle(Bottles.Soy, Lines.ALittleSoySauce, new SoaksIntoRice());

    private sealed class SoaksIntoRice : Component
    {
        private const float Falls = 0.55f; // seconds after the bottle has begun to lean

        protected override void FirstFrame() =>
            Object.Get<DragCondiment>()!.OnPour += (_, _) => After(Falls, () => Scene.First<RiceLook>()?.Soak());
    }

    /// <summary>It is emptied as it is: a bottle, a shaker.</summary>
    public static SceneObject Bottle(BottleKind kind, string voice, params Component[] more)
    {
        var bottle = Bottles.Stand(kind, out var content);
        bottle.Add(Around());
        bottle.Add(new DragCondiment { effect = content, angel = kind.Tilt });
        foreach (var one in more)
            bottle.Add(one);
        var tray = Tray(bottle, PlaceToPour(bottle, kind.Tilt), voice);
        tray.Add(new OnShelf.Taken { Bottle = kind.Model });
        return tray;
    }

    /// <summary>Its grains stay on the food.</summary>
    public static SceneObject Shaker(BottleKind kind, string voice) =>
        Bottle(kind, voice, new Sprinkles { Colour = kind.Content, On = () => StirFryController.instance!.FoodParent });

    /// <summary>A jug whose contents change what is in the pan. `more` may stand beside that: what it needs to do so.</summary>
    public static SceneObject Jug(int colour, string voice, StirFryWaterChanger change, params Component[] more)
    {
        const float Seconds = 1.5f;
        const float Flows = 1.1f;
        var kind = Bottles.Jug(colour);
        var jug = Bottles.Stand(kind, out var content);
        (content.Loops, content.Duration) = (false, Flows);
        jug.Add(Around());
        jug.Add(
            new Empties
            {
                Liquid = jug["jug/jug_liquid"],
                While = content,
                Seconds = Flows,
            }
        );
        jug.Add(
            new Animator { States = Acts("Play", "pour", Seconds, (_, time) => Lean(jug, kind.Tilt, time / Seconds)) }
        );
        jug.Add(change);
        foreach (var one in more)
            jug.Add(one);
        jug.Add(
            new DragCondiment2
            {
                effect = content,
                water = change,
                pourDuration = Seconds,
            }
        );
        return Tray(jug, PlaceToPour(jug, kind.Tilt), voice);
    }

    /// <summary>What is in a jug gets less while it pours.</summary>
    private sealed class Empties : Component
    {
        private const float Depth = 0.12f;

        public required SceneObject Liquid { get; init; }
        public required Particles While { get; init; }
        public required float Seconds { get; init; }

        protected override void Update()
        {
            if (!While.IsEmitting)
                return;
            Liquid.At -= new Vector3(0, Depth * Time.Delta / Seconds, 0);
        }
    }

    /// <summary>It stands alone: a finger may press far beside it, onto its mat.</summary>
    private static BallCollider Around() => new() { Radius = 0.17f, IsZone = true };

    /// <summary>A little bowl with loose pieces.</summary>
    public static SceneObject Bowl(string colour, PanFood food, string voice)
    {
        var (bowl, pieces) = LittleBowl(colour);
        pieces.Add(new Heap { Food = [food], Radius = 0.09f });
        bowl.Add(new DragCondiment3());
        return Tray(bowl, StoveSpots.AbovePan + new Vector3(-0.06f, BowlHeight, 0), voice);
    }

    /// <summary>What lies in the bowl melts in the pan.</summary>
    public static SceneObject Sugar(string voice)
    {
        var (bowl, pieces) = LittleBowl("coral");
        pieces.Add(new Heap { Food = [PanFoods.RockSugar], Radius = 0.09f });
        var sugar = bowl.Add(new DragCondiment5());
        pieces.Add(new Melts { Bowl = sugar });
        return Tray(bowl, StoveSpots.AbovePan, voice);
    }

    private static (SceneObject Bowl, SceneObject Food) LittleBowl(string colour)
    {
        var bowl = new SceneObject("little_bowl");
        bowl.Add(new BallCollider { Radius = 0.16f, IsZone = true });
        var model = bowl.Add(Art.Model("little_bowls/little_bowl_" + colour, new(0, -0.06f, 0), size: BowlSize));
        return (bowl, model.Add(new SceneObject("food") { At = new(0, 0.06f, 0), Scale = new(1 / BowlSize) }));
    }

    /// <summary>`thing`: what the finger carries. `pour`: where it goes by itself in the end.</summary>
    public static SceneObject Tray(SceneObject thing, Vector3 pour, string voice)
    {
        var tray = new SceneObject("condiments") { At = StoveSpots.Bottles };
        tray.Add(thing);
        thing.Add(new Wobble { Answer = Sounds.Take });
        tray.Add(new CondimentControl { endPoint = tray.Add("pour", pour - tray.At) });
        var prompt = tray.Add(Prompt.Create(Glove.Carry(thing, StoveSpots.AbovePan), voice));
        prompt.Add(new Beckon { Thing = thing.Children[0] });
        thing.Get<DragCondimentBase>()!.OnPour += (_, _) => prompt.IsOn = false;
        return tray;
    }

    /// <summary>Leaning, it has its mouth over the middle of the pan.</summary>
    private static Vector3 PlaceToPour(SceneObject bottle, float tilt) =>
        StoveSpots.AbovePan
        + PourHeight * Vector3.UnitY
        - Vector3.Transform(bottle["content"].At, World.Turn(new(0, 0, tilt)));

    /// <summary>Leans quickly to an angle, stays there, and stands up at the end.</summary>
    private static void Lean(SceneObject thing, float angle, float part) =>
        thing.Turn = World.Turn(
            new(0, 0, angle * (Ease.InOutSine.At(part / 0.2f) - Ease.InOutSine.At((part - 0.75f) / 0.25f)))
        );

    /// <summary>An animator's states: one movement for one trigger, else it rests.</summary>
    public static AnimatorStates Acts(string trigger, string name, float seconds, Action<SceneObject, float> pose) =>
        new AnimatorStates()
            .Still("rest")
            .Add(new Clip(name, seconds, pose))
            .Go(null, name, trigger: trigger)
            .Go(name, "rest");
}
