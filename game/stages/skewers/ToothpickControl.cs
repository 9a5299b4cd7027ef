using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Skewers;

/// <summary>The child threads its own barbecue skewers.</summary>
public sealed class ToothpickControl : StageMainController<ToothpickControl, ToothPickCameraController>
{
    public static readonly KitchenStage Stage = new("skewers", "dough", PutInto)
    {
        Cooks = (dish, _) => dish == DishesType.shaokao,
        Register = SkewersTemplate.Register,
    };

    protected override string Template => SkewersTemplate.Path;
    protected override Vector3 Place => new(-0.367f, 0.461f, 2.555f);

    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station["origin_skewers"].Add("ToothpickStage");
        stage.Add(new ToothpickControl { zoomOutCamera = station["camera_skewers"].Get<Camera>() });
        return stage;
    }
}

public sealed class ToothPickCameraController : StageCameraController<ToothPickCameraController>;
