namespace Kitchen;

/// <summary>Stands where a stage is still missing, and ends after a touch.</summary>
public sealed class StandIn : Component, CookingStageInterface
{
    public required Camera View { get; init; }
    public bool isFinalStage { get; set; }

    private Action? complete;

    public static IEnumerable<KitchenStage> ForMissing() =>
        from id in GProcessDict.Release().dishes.SelectMany(dish => dish.stepIdList).Distinct()
        where KitchenStages.All.All(stage => stage.Id != id)
        select new KitchenStage(id, StationFor(id), Place);

    private static SceneObject Place(SceneObject station)
    {
        var stage = station.Add(new SceneObject("stand-in"));
        stage.Add(new StandIn { View = station.AllBelow<Camera>(withInactive: true)[0] });
        return stage;
    }

    private static string StationFor(string id) => id switch
    {
        "stir" => "egg",
        "wrap" or "shape" or "skewers" or "bowl" or "pounding" or "mould" => "dough",
        "boil" => "pot",
        "fat" => "wok",
        _ => id,
    };

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        complete = onComplete;
        CameraUtil.SetCamera(Camera, View);
    }

    public void CleanUp() => complete = null;

    protected override void Update()
    {
        if (complete == null || !Pointer.WentDown) return;
        Util.StageComplete(complete, isFinalStage);
        complete = null;
    }
}
