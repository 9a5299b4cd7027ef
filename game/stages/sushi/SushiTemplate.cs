using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Sushi;

/// <summary>
/// The mat with all that a finger does there. The stage faces the child's left; what hangs in `Aligned` objects counts x to the
/// left, y up, z towards the child.
/// </summary>
internal static class SushiTemplate
{
    public const string Path = Folder + "SubController";
    public const float OnTheMat = 0.0115f; // above its middle

    private const string Folder = "Kitchen/SuShiRollStage/";
    private const float SlideTime = 0.6f;
    private const float RollRadius = 0.052f;
    private const float SliceWidth = 0.08f;

    private static readonly Vector3 outside = new(0.7f, 0, 0);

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

        things.Add(FlatMat(mat));
        var result = things.Add(Aligned("Result", mat));
        var rolling = result.Add(RollingMat(station));
        result.Add(CutLine(rolling));

        things.Add(
            Input(
                "InputDetector",
                Glove.Rub(rolling, new(300, 0)),
                SuShiRollSubController.SpreadTheRice,
                (area, receiver) =>
                {
                    var rub = area.Add(new MiFanInputController());
                    return () => rub.OnMiFanSliderInputReceived(receiver);
                }
            )
        );
        things.Add(
            Input(
                "SliderUI",
                Glove.Swipe(rolling, new(190, 230)),
                SuShiRollSubController.RollItUp,
                (area, receiver) =>
                {
                    var slide = area.Add(new SliderController());
                    return () => slide.OnCutLineSliderInputReceived(receiver);
                }
            )
        );
        things["SliderUI"].Add(new MatFollowsFinger { Things = result });
        things.Add("dragPoint", Here(mat));
        things.Add(DragArea(mat));
        var served = things.Add(SushiFoods.Served(Here(dishes) + new Vector3(0.114f, 0, 0)));
        stage.Add(new SuShiRollSubController { fillFx = served.Add("sparkles").Add(Effects.Sparkles()) });
        return stage;
    }

    /// <summary>From the station's directions to the stage's.</summary>
    private static Vector3 Here(Vector3 at) => new(-at.Z, at.Y, at.X);

    private static SceneObject Aligned(string name, Vector3 at) =>
        new(name) { At = Here(at), Turn = World.Turn(new(0, -90, 0)) };

    private static BoxCollider MatArea() => new() { Size = new(0.54f, 0.05f, 0.42f), IsZone = true };

    // ---- the mat: flat at first, later the one that rolls

    private static SceneObject FlatMat(Vector3 at)
    {
        var container = Aligned("Container", at);
        var place = new Vector3(0, OnTheMat, 0);
        var under = container.Add("shousilian", place);
        foreach (string part in (string[])["sushi_mat", "sushi_cords"])
            under.Add(Art.Place("stations/sushi/" + part)).At = -place;
        under.Add(MatArea());
        container.Add("dropPoint", place);
        return container;
    }

    private static SceneObject RollingMat(SceneObject station)
    {
        var mat = new SceneObject("ZhuQian") { IsOn = false };
        mat.Add(MatArea());
        var sticks = Part(mat, station["sushi_mat"], "shousilian", 0);
        var seaweed = Part(mat, Art.Place("sushi/sushi_seaweed"), "seaweed", OnTheMat);
        var rice = Part(mat, Art.Place("sushi/sushi_rice"), "mifan", OnTheMat + 0.003f);
        var dressing = mat.Add("dressing");
        var point = mat.Add("Point001");
        var cords = Part(point, station["sushi_cords"], "help_DJ_shousilian_00", 0);

        var inside = point.Add(new SceneObject("help_DJ_shousi_00") { IsOn = false });
        var roll = inside.Add("DJ_shousi_00", new(0, OnTheMat + RollRadius, 0));
        for (int i = 0; i < 4; i++)
        {
            var slice = Part(roll, Art.Place($"sushi/sushi_slice_{i}"), $"DJ_shousi_0{i + 1}", 0);
            slice.At = new((1.5f - i) * SliceWidth, 0, 0);
        }

        var bamboo = mat.Add(new RollsUp { Mat = () => mat, Things = [sticks, cords] });
        var food = mat.Add(
            new RollsUp
            {
                Mat = () => mat,
                Things = [seaweed, rice, dressing],
                IsInside = true,
            }
        );
        var acts = new RollActs(inside, roll, RollRadius);
        mat.Add(
            new Animator
            {
                States = RollActs.States(time =>
                {
                    bamboo.Show(time);
                    food.Show(time);
                    acts.Show(time);
                }),
            }
        );
        return mat;
    }

    private static SceneObject Part(SceneObject parent, SceneObject model, string name, float height)
    {
        parent.Add(model);
        (model.Name, model.At) = (name, new(0, height, 0));
        return model;
    }

    // ---- fingers

    /// <summary>A finger is felt everywhere; the hand shows what it is to do.</summary>
    private static SceneObject Input(
        string name,
        SceneObject hand,
        string voice,
        Func<SceneObject, SlideInputReceiver, Action> slid,
        bool startsAlone = false
    )
    {
        var input = new SceneObject(name) { IsOn = false };
        input.Add(new Canvas { Order = WholeScreen.BelowButtons });
        var area = input.Add("area");
        area.Add(new Element()).Cover();
        var receiver = area.FeelSlides();
        receiver.onSlideInputReceivedCallBack = slid(area, receiver);

        var hints = input.Add("hints");
        hints.Add(new Canvas { Order = 10 });
        hints.Add(hand);
        input.Add(
            new IndicationUISetController
            {
                indicationSet = [hand.Get<IndicationUIController>()!],
                StartsAlone = startsAlone,
            }
        );
        input.Add(new SpokenReminder { Voice = voice });
        return input;
    }

    private static SceneObject CutLine(SceneObject mat)
    {
        var line = new SceneObject("Canvas")
        {
            At = new(SliceWidth, OnTheMat + 2 * RollRadius + 0.004f, 0),
            IsOn = false,
        };
        var dashes = line.Add(new SceneObject("dashes") { Scale = new(0.022f, 1, 0.13f) });
        dashes.Add(FlatPicture.Create("icons/ui/cut_line"));
        var cut = line.Add(new CutController());
        var knife = mat.Add("knife").Add(new RollKnife());
        var input = line.Add(
            Input(
                "input",
                Glove.Swipe(line, new(-130, -190)),
                SuShiRollSubController.CutTheSushi,
                (_, receiver) =>
                    () =>
                    {
                        float at = line.At.X;
                        int before = cut.count;
                        cut.OnCutLineSliderInputReceived(receiver);
                        if (cut.count > before)
                            knife.Fall(at);
                    },
                startsAlone: true
            )
        );
        input.IsOn = true;
        return line;
    }

    /// <summary>Where the cut roll is taken.</summary>
    private static SceneObject DragArea(Vector3 mat)
    {
        var area = Aligned("DragUI", mat);
        area.IsOn = false;
        area.Add(BoxCollider.Zone(new(0.46f, 0.13f, 0.22f), at: new(0, 0.06f, 0)));
        var drag = area.Add(new DragController());
        area.Add(
            new TouchArea
            {
                Pressed = _ => drag.GrabIngredient(),
                Dragged = _ => drag.DragIngredient(),
                Released = _ => drag.DropIngredient(),
            }
        );
        return area;
    }
}
