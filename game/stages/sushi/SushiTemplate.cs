using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Sushi;

/// <summary>
/// The mat with all that a finger does there. The stage faces the child's left; what hangs in `Aligned` objects counts x to the
/// left, y up, z towards the child.
/// </summary>
internal static class SushiTemplate
{
    public const string Path = Folder + "SubController";

    private const string Folder = "Kitchen/SuShiRollStage/";
    private const float SlideTime = 0.6f;
    private const float Slant = 28; // degrees, of a cut through the roll: towards the child and to its left

    private static readonly Vector3 outside = new(0.7f, 0, 0),
        lifted = new(0, 0.06f, 0.04f); // from the mat towards the camera

    public static void Register()
    {
        StageProcedure.Register(SuShiRollSubController.Procedure);
        Templates.Add(Path, Create);
        Templates.Add(Folder + "HaiTai", SushiFoods.Seaweed);
        Templates.Add(Folder + "MiFan", SushiFoods.Rice);
        Templates.Add(Folder + "XianLiao", SushiFoods.Fillings);
        Templates.Add(Folder + "plate", SushiFoods.EmptyPlate);
    }

    private static SceneObject Create()
    {
        Art.Prepare("cucumber_sticks", "carrot_sticks", "omelette", "dressing"); // they come later
        var station = Art.Place("stations/sushi");
        var origin = station["origin_sushi"].At;
        Vector3 mat = station["sushi_mat"].At - origin,
            dishes = station["sushi_dish"].At - origin;
        var stage = new SceneObject("SubController");
        var things = stage.Add("GeneralParent");

        var holder = things.Add(Aligned("IngredientParent", dishes));
        holder.Add(
            new QPVMTweenPosition
            {
                fromValue = Here(dishes + outside),
                toValue = Here(dishes),
                duration = SlideTime,
                animationXCurve = Curve.Linear(),
            }
        );

        var flat = things.Add(Aligned("Container", mat));
        var sticks = FlatMat(flat);
        var result = things.Add(Aligned("Result", mat));
        var rolling = new RollingMat(station);
        result.Add(rolling.Mat);
        var cut = CutLine(result, rolling);

        var spread = Input(things, "InputDetector", Glove.Rub(rolling.Mat, new(300, 0)), Lines.SpreadTheRice);
        var rice = spread.Object.Add(new MiFanInputController { Rice = rolling.Rice.Get<Renderer>()! });
        var pressed = Refusal.On(rolling.Rice);
        spread.onPointerDownInputRecievedCallBack = () =>
        {
            pressed.Begin();
            rice.BeginStroke();
        };
        spread.onSlideInputReceivedCallBack = () =>
        {
            rice.OnMiFanSliderInputReceived(spread);
            if (spread.lastDragDistance.X != 0)
                pressed.Succeeded();
        };

        var roll = Input(things, "SliderUI", Glove.Swipe(rolling.Mat, new(190, 230)), Lines.RollTheMat);
        var slide = roll.Object.Add(new SliderController());
        var refusal = Refusal.On(rolling.Mat);
        refusal.Towards = new(0.6f, 0.8f);
        roll.onPointerDownInputRecievedCallBack = refusal.Begin;
        roll.onSlideInputReceivedCallBack = () =>
        {
            slide.OnCutLineSliderInputReceived(roll);
            if (SliderController.isSlider)
                refusal.Succeeded();
        };
        roll.Object.Parent!.Add(new MatFollowsFinger { Things = result });

        var point = things.Add("dragPoint", Here(mat + lifted));
        var area = things.Add(Aligned("DragUI", mat));
        var served = things.Add(SushiFoods.Served(Here(dishes) + new Vector3(0.114f, 0, 0), rolling.Roll));
        stage.Add(
            new SuShiRollSubController
            {
                ingredientParent = holder,
                container = flat,
                FlatMat = sticks,
                zhuqian = rolling.Mat,
                RiceInput = rice,
                Dressing = rolling.Dressing,
                RollInput = roll.Object.Parent!,
                Cut = cut,
                Serving = Serving(area, rolling.Mat, point, served),
                fillFx = served.Add("sparkles").Add(Effects.Sparkles()),
            }
        );
        return stage;
    }

    /// <summary>From the station's directions to the stage's.</summary>
    private static Vector3 Here(Vector3 at) => new(-at.Z, at.Y, at.X);

    private static SceneObject Aligned(string name, Vector3 at) =>
        new(name) { At = Here(at), Turn = World.Turn(new(0, -90, 0)) };

    /// <summary>Single things are put here, until there is rice on the mat.</summary>
    private static Collider FlatMat(SceneObject container)
    {
        var place = new Vector3(0, RollingMat.Surface, 0);
        var under = container.Add("shousilian", place);
        foreach (string part in (string[])["sushi_mat", "sushi_cords"])
            under.Add(Art.Place("stations/sushi/" + part)).At = -place;
        return under.Add(RollingMat.Area());
    }

    // ---- fingers

    /// <summary>A finger is felt everywhere; the hand shows what it is to do. It is off until the stage asks for it.</summary>
    private static SlideInputReceiver Input(SceneObject parent, string name, SceneObject hand, string voice)
    {
        var input = parent.Add(new SceneObject(name) { IsOn = false });
        input.Add(new Canvas { Order = WholeScreen.BelowButtons });
        var area = input.Add("area");
        area.Add(new Element()).Cover();
        var receiver = area.FeelSlides();

        input.Add(Prompt.Create(hand, voice, speaks: false));
        return receiver;
    }

    private static CutController CutLine(SceneObject result, RollingMat rolling)
    {
        var above = new Vector3(RollingMat.SliceWidth, RollingMat.Surface + 2 * RollingMat.RollRadius + 0.004f, 0.03f);
        var line = result.Add(new SceneObject("Canvas") { At = above, IsOn = false });
        var dashes = line.Add(
            new SceneObject("dashes") { Turn = World.Turn(new(0, Slant, 0)), Scale = new(0.025f, 1, 0.17f) }
        );
        dashes.Add(FlatPicture.Create("icons/ui/cut_line"));
        var cut = line.Add(new CutController { Roll = rolling.Roll, Bamboo = rolling.Bamboo });
        var knife = rolling.Mat.Add("knife").Add(new FallingKnife { Slant = Slant });
        var input = Input(line, "input", Glove.Swipe(line, new(-130, -190)), Lines.CutTheSushi);
        var refusal = Refusal.On(rolling.Roll);
        input.onPointerDownInputRecievedCallBack = refusal.Begin;
        input.onSlideInputReceivedCallBack = Slide;
        input.Object.Parent!.IsOn = true;
        return cut;

        void Slide()
        {
            float at = line.At.X;
            int before = cut.count;
            cut.OnCutLineSliderInputReceived(input);
            if (cut.count == before)
                return;
            refusal.Succeeded();
            knife.Fall(at);
        }
    }

    /// <summary>Where the cut roll is taken.</summary>
    private static DragController Serving(SceneObject area, SceneObject roll, SceneObject point, SceneObject served)
    {
        area.IsOn = false;
        area.Add(BoxCollider.Zone(new(0.46f, 0.13f, 0.22f), at: new(0, 0.06f, 0)));
        var drag = area.Add(
            new DragController
            {
                ingredientComponentParent = roll,
                DragPoint = point,
                Served = served,
            }
        );
        drag.Finger = area.FeelCarrying(drag.GrabIngredient, drag.DragIngredient, drag.DropIngredient);
        return drag;
    }
}
