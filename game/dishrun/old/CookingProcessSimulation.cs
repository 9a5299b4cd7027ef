using Kitchen.Blocks.Progress;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation.Stage;

namespace Kitchen.DishRun;

/// <summary>
/// For developers: cooks a fixed list of stages, without a card and without the way home. In the game
/// <see cref="GProgressManager"/> leads through a dish.
/// </summary>
public sealed class CookingProcessSimulation : Component
{
    private const float LeadTime = 2; // seconds

    public bool autoStart { get; init; }
    public DishesType dishName { get; set; }

    public List<CookingStageInterface> stageList { get; } = [];
    public int currentStageIndex { get; private set; } = -1;

    private string[] ids = []; // of the stages
    private CookingStageInterface? lastStage;

    protected override void FirstFrame()
    {
        if (autoStart && Game.IsForDevelopers)
            After(LeadTime, Begin);
    }

    private void Begin()
    {
        Action? dish = dishName switch
        {
            DishesType.chaodan => XiHongShiChaoDan,
            DishesType.shaokao => ShaoKao,
            DishesType.doufu => MaPoDouFu,
            DishesType.dunfentiao => ZhuRouDunFenTiao,
            DishesType.chunjuan => ChunJuan,
            DishesType.yancongtan => YangCongTang,
            DishesType.shousi => ShouSi,
            DishesType.yidalimian => YiDaLiMian,
            DishesType.quqi => KeKeQuQi,
            DishesType.yerongqiu => HuangJinYeRongQiu,
            _ => null,
        };
        if (dish == null)
            Log.Info($"Dish data not set up properly: {dishName}");
        dish?.Invoke();
    }

    // ---- dishes

    public void XiHongShiChaoDan() => Cook(DishesType.chaodan, "cut", "egg", "wok");

    public void ShaoKao() => Cook(DishesType.shaokao, "cut", "skewers", "barbecue");

    public void MaPoDouFu() => Cook(DishesType.doufu, "cut", "mixer", "stir", "wok");

    public void ZhuRouDunFenTiao() => Cook(DishesType.dunfentiao, "cut", "wok");

    public void ChunJuan() => Cook(DishesType.chunjuan, "wrap", "cut", "mixer", "stir", "wrap", "fryer");

    public void YangCongTang() => Cook(DishesType.yancongtan, "cut", "wok");

    public void ShouSi() => Cook(DishesType.shousi, "cut");

    public void YiDaLiMian() => Cook(DishesType.yidalimian, "press", "pot", "cut");

    public void KeKeQuQi() => Cook(DishesType.quqi, "mixer", "stir");

    public void HuangJinYeRongQiu() => Cook(DishesType.yerongqiu, "mixer");

    private void Cook(DishesType dish, params string[] stages)
    {
        var kitchen = Scene.First<KitchenStepCollection>()!;
        (currentStageIndex, dishName, ids) = (-1, dish, stages);
        stageList.Clear();
        foreach (string id in stages)
            stageList.Add(kitchen.GetStepFromId(id).Get<CookingStageInterface>()!);
        Scene.First<CookingBar>(withInactive: true)?.LeadTo(dish);
        StartNextStage();
    }

    // ---- from stage to stage

    public void StartNextStage()
    {
        currentStageIndex++;
        if (currentStageIndex == stageList.Count - 1)
            stageList[currentStageIndex].isFinalStage = true;
        StartNextStageAnimation();
    }

    /// <summary>Behind the closed window. After the last stage it only clears the worktop.</summary>
    public void StartNextStageAnimation() =>
        ControlUV.Ins!.StartNukaAnima(
            UVAnimaType.In,
            () =>
            {
                ControlUV.Ins?.StartNukaAnima(UVAnimaType.Out);
                StartNextStageNormal();
            }
        );

    public void StartNextStageNormal()
    {
        lastStage?.CleanUp();
        lastStage = null;
        if (currentStageIndex >= stageList.Count)
            return;
        lastStage = stageList[currentStageIndex];
        GKitchen.Instance.ShowStationOf(((Component)lastStage).Object, ids[currentStageIndex]);
        lastStage.StartStage(dishName, currentStageIndex, StartNextStage);
    }
}
