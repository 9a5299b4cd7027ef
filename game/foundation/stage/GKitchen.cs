using Kelvo.Product;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Singletons;

namespace Kitchen.Foundation.Stage;

/// <summary>The kitchen itself: its stations with the poses from which they are seen, and the way out.</summary>
public sealed class GKitchen : KSingleton<GKitchen>
{
    // poses that several stages share
    public const string DoughMat = "面团0";
    public const string DoughMatClose = "面团1";

    private const float Farewell = 0.2f; // seconds

    public required TransformChildFinder cameraSet { get; init; }
    public IReadOnlyList<SceneObject> Stations => cameraSet.Object.Children;
    public SceneLoader sceneLoader { get; set; } = null!;

    /// <summary>For whoever takes the dish along when the child leaves.</summary>
    public event Action? FoodDone;

    /// <summary>Said by each stage as soon as its food needs no more hands, whatever is still seen of it. More often does no harm.</summary>
    public static void FoodIsDone() => Instance.Alive()?.FoodDone?.Invoke();

    protected override void OnAwake()
    {
        sceneLoader = Object.Get<SceneLoader>()!;
        BannerAD.Show(ADPosition.TOP_CENTER);
    }

    public Camera? GetCamera(string cameraName) => cameraSet.GetComp<Camera>(cameraName);

    /// <summary>The child sees the station from this pose at once, or, where it has no such pose, as before.</summary>
    public static void Look(string cameraName)
    {
        if (Instance.Alive()?.GetCamera(cameraName) is { } view)
            CameraUtil.SetCamera(view.Scene.Camera, view);
    }

    /// <summary>The same on a way of so many seconds, to be waited for.</summary>
    public static Routine Look(string cameraName, float seconds)
    {
        if (Instance.Alive()?.GetCamera(cameraName) is { } view)
            yield return CameraUtil.MoveCameraTween(view.Scene.Camera, view, seconds);
    }

    public void GoToDiningRoom() =>
        this.InvokeWaitForSeconds(() => sceneLoader.LoadSceneName(nameof(SceneType.餐厅)), Farewell);

    /// <summary>The station that carries a stage. The others rest: the child never sees a neighbour.</summary>
    public void ShowStationOf(SceneObject stage, string id)
    {
        while (stage.Parent is { } above && !Stations.Contains(stage))
            stage = above;
        foreach (var station in Stations)
            station.IsOn = station == stage;
        Dress(stage, id);
    }

    /// <summary>Stages that share a station have things of their own: what hangs below "for_wrap_shape" is there for these two.</summary>
    public static void Dress(SceneObject station, string stage)
    {
        foreach (var part in station.Children)
        {
            if (part.Name.StartsWith("for_"))
                part.IsOn = part.Name.Split('_').Contains(stage);
            Dress(part, stage);
        }
    }
}
