using Kitchen.Blocks.Bending;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Wrap;

/// <summary>A wrapper, a bowl of filling, a tray. All places count from the middle of the mat.</summary>
internal static class SpringRollTemplate
{
    private const string Path = "Kitchen/DoughStage/SpringRoll/SubController";

    private const float TraySize = 1.3f;
    private static readonly Vector3 middle = new(0.137f, 0.029f, 0.07f);
    private static readonly Vector3 bowlStands = new(0.285f, 0, 0.02f),
        trayStands = new(-0.29f, 0, 0.02f);

    private static readonly Vector3 rollSize = new(0.6f, 0.45f, 0.45f); // on the mat
    private static readonly Vector3 rollModel = new(1.64f, 2.2f, 2.2f);

    public static void Register() => Templates.Add(Path, Create);

    private static SceneObject Create()
    {
        var stage = new SceneObject("SubController");
        var things = stage.Add("GeneralParent");
        var board = things.Add("wrapping", middle);
        var joint = board.Add("mianTuan", new(0, 0.001f, 0.03f));
        joint.Add(BoxCollider.Zone(new(0.32f, 0.05f, 0.32f), at: new(0, 0.02f, -0.03f)));
        var wrapper = joint.Add(Art.Model("wrapper", new(0, 0, WrapperActs.Back)));
        var sheet = wrapper.Add(new SoftSheet { Bend = WrapperActs.Wrap });

        var bowl = Bowl(board, out var heap);
        var portion = things.Add("portion");
        var filling = portion.Add(Filling());
        filling.Scale = default;
        var tray = Tray(things);

        var slides = Slides(board, out var receiver);
        var model = board.Add(new WrapSpringRollModelController { mianTuanSlideInputDetector = slides });
        receiver.onPointerDownInputRecievedCallBack = Refusal.On(wrapper).Begin;
        receiver.onPointerUpInputReceivedCallBack = () => model.OnWrapAnimationCallback(receiver);
        var acts = board.Add(new Animator { States = WrapperActs.Create(wrapper, sheet, filling, heap) });

        var taken = bowl.Add(
            new WrapSpringRollRouJiangController { forbiddenRegionColliders = [tray.Get<Collider>()!] }
        );
        stage.Add(
            new WrapSpringRollSubController
            {
                springRollAnimator = acts,
                mianTuanJoint = joint,
                mainRouJiangJoint = bowl,
                partRouJiang2Joint = portion,
                mianTuanMeshRenderer = wrapper.Get<Renderer>()!,
                indicationUISetController = Hints(things, joint, bowl, tray),
                rouJiangController = taken,
                resultContainer = tray,
                resultSpringRollPrefab = Roll,
                Reminder = things.Add(new SpokenReminder { Voice = "" }),
            }
        );
        return stage;
    }

    // ---- things

    private static SceneObject Filling()
    {
        var heap = Art.Model("filling/filling");
        heap.Add(Art.Model("filling/filling_cabbage"));
        heap.Add(Art.Model("filling/filling_orange"));
        return heap;
    }

    private static SceneObject Bowl(SceneObject board, out FillingHeap heap)
    {
        var bowl = board.Add("rouJiang", bowlStands);
        bowl.Add(Art.Model("cut_bowl"));
        heap = bowl.Add(Filling()).Add(new FillingHeap { Portions = WrapSpringRollSubController.Rolls });
        bowl.Add(BoxCollider.StandingZone(new(0.27f, 0.12f, 0.27f)));
        return bowl;
    }

    private static SceneObject Tray(SceneObject things)
    {
        var tray = Art.Place("roll_tray");
        (tray.Name, tray.Pose) = ("result", Pose.None with { At = middle + trayStands, Scale = new(TraySize) });
        tray.Add(BoxCollider.Zone(new(0.2f, 0.07f, 0.27f), at: new(0, 0.03f, 0)));
        tray.Add<RollTray>();
        Wall(new(0, 0, 0), new(0.4f, 0.024f, 0.4f));
        Wall(new(0, 0.1f, 0.117f), new(0.3f, 0.2f, 0.02f));
        Wall(new(0, 0.1f, -0.117f), new(0.3f, 0.2f, 0.02f));
        var again = Curve.Through((0, 0), (0.3f, 1), (0.6f, -0.4f), (1, 0));
        tray.Add(Wiggles(new QPVMTweenPosition(), tray.At, tray.At + new Vector3(0, 0.012f, 0), again));
        tray.Add(Wiggles(new QPVMTweenRotation(), default, new(0, 5, 0), again));
        tray.Add(Wiggles(new QPVMTweenScale(), tray.Scale, tray.Scale * 1.08f, Curve.Linear()));
        return things.Add(tray);

        void Wall(Vector3 at, Vector3 size) => tray.Add(new BoxCollider { Middle = at, Size = size });
    }

    private static T Wiggles<T>(T tween, Vector3 from, Vector3 to, Curve way)
        where T : QPVMTweenBase
    {
        (tween.fromValue, tween.toValue, tween.duration) = (from, to, 0.4f);
        tween.animationXCurve = tween.animationYCurve = tween.animationZCurve = way;
        return tween;
    }

    private static SceneObject Roll()
    {
        var roll = new SceneObject("spring roll") { Scale = rollSize };
        roll.Add(Art.Place("spring_roll")).Pose = Pose.None with { Scale = rollModel };
        roll.Add(new BoxCollider { Middle = new(0, 0.07f, 0), Size = new(0.25f, 0.14f, 0.14f) });
        roll.Add(new Body { IsHeld = true });
        roll.Add<WrapSpringRollResultController>();
        return roll;
    }

    // ---- the finger

    private static SceneObject Slides(SceneObject board, out SlideInputReceiver receiver)
    {
        var area = board.Add(new SceneObject("slides") { IsOn = false });
        area.Add(new Canvas { Order = WholeScreen.BelowButtons });
        receiver = area.FeelSlides();
        return area;
    }

    private static IndicationUISetController Hints(
        SceneObject things,
        SceneObject joint,
        SceneObject bowl,
        SceneObject tray
    )
    {
        var hints = things.Add("hints");
        hints.Add(new Canvas { Order = 10 });
        SceneObject[] all =
        [
            Glove.Swipe(joint, new(280, 0)),
            Glove.Swipe(joint, new(-280, 0)),
            Glove.Swipe(joint, new(0, 230)),
            CarryTo(bowl, new(0, 0.07f, 0), joint),
            CarryTo(joint, new(0, 0.03f, 0), tray),
        ];
        foreach (var hint in all)
            hints.Add(hint);
        return hints.Add(IndicationUISetController.Of(all));
    }

    private static SceneObject CarryTo(SceneObject thing, Vector3 offset, SceneObject target)
    {
        var hand = Glove.Carry(thing, default, offset);
        hand.Add(new PointsAt { Target = target });
        return hand;
    }

    /// <summary>Only in the kitchen the hand knows where a thing is.</summary>
    private sealed class PointsAt : Component
    {
        public required SceneObject Target { get; init; }

        protected override void Created() => Object.Get<OverThing>()!.To = Target.WorldAt;
    }
}
