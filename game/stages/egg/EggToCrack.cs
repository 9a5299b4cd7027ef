using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Egg;

/// <summary>The egg that is tapped open, wherever that happens.</summary>
public static class EggToCrack
{
    private static readonly Vector3 middle = new(0, 0.08f, 0);
    private static readonly Colour shell = Colour.Hex(0xF7D9B8);

    /// <summary>Lies on a ring over a jar. Its liquid falls into the jar, the shell can be lifted away with the ring.</summary>
    public static SceneObject OverJar()
    {
        var thing = new SceneObject("egg over jar");
        var joint = thing.Add(new SceneObject("shell") { Turn = World.Turn(new(0, 180, 0)) }); // its cracks face the child
        joint.Add(Art.Place("egg_rest/egg_rest"));
        var place = joint.Add("place");
        var egg = joint.Add(Art.Place("egg"));
        var controller = Make(thing, egg, place, place.Pose, place, thing, default);
        thing.Add(new Spreads { Egg = controller });
        return thing;
    }

    /// <summary>
    /// `thing` is touched, `egg` is its model, which comes from its `cup`, `waits` for the taps and opens at `aboveBowl`. What is
    /// in it falls to a place within `room`.
    /// </summary>
    internal static EggShellModelController Make(
        SceneObject thing,
        SceneObject egg,
        SceneObject cup,
        Pose waits,
        SceneObject aboveBowl,
        SceneObject room,
        Vector3 inBowl
    )
    {
        var liquid = room.Add(new SceneObject("liquid") { At = aboveBowl.At + egg["egg_white"].At, IsOn = false });
        foreach (string part in new[] { "egg_white", "egg_yolk" })
            liquid.Add(egg[part]).At -= liquid.At - aboveBowl.At;

        var controller = thing.Add(
            new EggShellModelController
            {
                animator = thing.Add(new Animator { States = new EggShellActs(egg, cup, waits, aboveBowl).States() }),
                eggLiquidJoint = liquid,
                eggLiquidFallingLocaiton = inBowl,
                eggShellJoint = thing == egg ? egg : egg.Parent!,
                ShellBits = egg.Add("bits", new(0, 0.09f, 0.05f)).Add(Effects.Crumbs(shell)),
                indicationUISetController = Prompt.OnCall(room, Glove.Tap(egg, offset: new(0, 0.09f, 0.05f))),
            }
        );
        thing.Add(new BallCollider { Middle = middle, Radius = 0.11f });
        thing.Add(new TouchArea { Pressed = _ => controller.TapEgg() });
        return controller;
    }

    /// <summary>A fallen egg runs apart.</summary>
    private sealed class Spreads : Component
    {
        private const float Wide = 1.6f;
        private const float SpreadTime = 0.4f;

        public required EggShellModelController Egg { get; init; }

        protected override void Update()
        {
            if (!Egg.isEggAnimationFinished)
                return;
            Egg.eggLiquidJoint.ScaleTo(new Vector3(Wide, 1, Wide), SpreadTime, Ease.OutBack);
            IsOn = false;
        }
    }
}
