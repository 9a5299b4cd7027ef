using System.Xml.Linq;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wrap;

/// <summary>Filling is wrapped. Its procedure file only says with which template.</summary>
public sealed class DoughStageMainController : StageMainController<DoughStageMainController, DoughStageCameraController>
{
    public static readonly KitchenStage Stage = new("wrap", "dough", PutInto)
    {
        Cooks = (dish, _) => dish == DishesType.chunjuan,
        Register = Register,
    };

    private const string Folder = "Kitchen/DoughStage";
    private const string Setting = Folder + "/DoughStageSetting";
    private const float Near = 1.08f; // bowl and tray just stay in a narrow window
    private const float Closer = 1.75f; // only the wrapper counts while it is folded

    /// <summary>The fixed numbers below mean a mat whose middle is here.</summary>
    private static readonly Vector3 middle = new(0.137f, 0.029f, 0.07f);
    private static readonly Vector3 mat = new(0, 0.022f, 0.06f); // its top, in the station

    public string resourcesParentDirPath { get; init; } = Folder;
    public XElement? dishProcedureData { get; private set; }

    private DishesType dish;

    protected override Vector3 Place => new(-0.598f, 0.415f, 2.327f);

    protected override string Template =>
        dish == DishesType.chunjuan && Step("subControllerLocation") is { } location
            ? $"{resourcesParentDirPath}/{location}"
            : $"{resourcesParentDirPath}/{dish}";

    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station.Add("DoughStageV1");
        var view = station["camera_dough"].Get<Camera>()!;
        var controller = stage.Add(
            new DoughStageMainController
            {
                zoomOutCamera = CameraUtil.Nearer(view, station, Near),
                zoomInCamera = CameraUtil.Nearer(view, station, Closer),
            }
        );
        stage.At = mat - middle - controller.Place;
        return stage;
    }

    private static void Register()
    {
        StageProcedure.Register(Setting);
        SpringRollTemplate.Register();
    }

    public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        this.dish = dish;
        LoadXMLData();
        base.StartStage(dish, stepIndex, onComplete);
    }

    public void LoadXMLData()
    {
        dishProcedureData ??= Assets
            .Data<XElement>(resourcesParentDirPath + "/DoughStageSetting")
            ?.Element("DishProcedure");
        if (dishProcedureData == null)
            Log.Error("Cannot load doughStage XML data!");
    }

    private string? Step(string attribute) =>
        dishProcedureData
            ?.Element(CommonFunctions.DishTypeToString(dish))
            ?.Element("Step0")
            ?.Attribute(attribute)
            ?.Value;
}

public sealed class DoughStageCameraController : StageCameraController<DoughStageCameraController>;
