using Kelvo.Product;
using Kitchen.Blocks.Progress;
using Kitchen.Blocks.Transition;
using Kitchen.DishRun.Card;
using Kitchen.DishRun.Pobbi;
using Kitchen.Foundation;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Stage;

namespace Kitchen.DishRun;

/// <summary>
/// Cooks one dish: its card shows what comes next, the round window closes, and behind it one stage makes room for the
/// other. Whatever goes wrong, the child gets back to the restaurant.
/// </summary>
public sealed class GProgressManager : KSingleton<GProgressManager>
{
    // templates
    internal const string Cards = "DiningHall/VegCanvas/"; // and the dish
    internal const string Mascot = "Kitchen/PobbiKitchen";

    private const float MascotStays = 0.5f; // seconds after the dish's card has come

    public DishesType vegType { get; set; } = DishesType.chaodan; // what is cooked; this one if nobody has chosen

    public MakeEngineering Engineer { get; } = new();
    public string VegName { get; private set; } = "";
    public int processId { get; private set; } // so many stages are done

    private KitchenStepCollection stepCollection = null!;
    private GProcessDict procDict = null!;
    private CookingStageInterface? lastProcess;
    private SceneObject? pobbi;

    protected override void FirstFrame()
    {
        stepCollection = Scene.First<KitchenStepCollection>()!;
        GKitchen.Instance.FoodDone += KeepDish;
        procDict = Assets.Data<GProcessDict>(GProcessDict.Path + GProcessDict.Used)!;
        foreach (var dish in procDict.dishes)
            Engineer.InitProcessCount(dish.dishType.ToString(), dish.stepIdList.Length);
        VegName = TakeDish();
        if (PobbiKitchen.PlayedAlready || Wish("stage") != null)
            Try(MakeDish);
        else
            Try(PlayIntro);
    }

    private string TakeDish()
    {
        if (StaticManager.ChosenDish is not { } dish)
            return Wish("dish") ?? vegType.ToString();
        StaticManager.ForgetDish();
        return dish;
    }

    private void PlayIntro()
    {
        pobbi = Templates.Create(Mascot, Scene.Named("station_hall"));
        pobbi!.GetBelow<PobbiKitchen>()!.PlayIntro(() => Try(MakeDish));
    }

    // ---- from stage to stage

    public void MakeDish()
    {
        IBingVegProcess();
        Analytics.EventBegin(VegName);
        foreach (string id in procDict.Find(vegType)!.stepIdList)
            if (KitchenStages.Find(id) is { } known)
                Art.Prepare("stations/" + known.Station); // while the card is read
        if (Templates.Create(Cards + VegName) == null)
            throw new UnknownDishException("it has no card.");
        ProcessManager.Instance.DishName = VegName;
        if (Wish("stage") is { } wished)
            StartAt(int.Parse(wished) - 1);
        else
        {
            UnCompleteBack();
            if (pobbi.Alive() is not { } greeter)
                return;
            greeter.GetBelow<PobbiKitchen>()!.RunOff(MascotStays);
            Tweens.Call(MascotStays, greeter.DestroyNow, greeter);
        }
    }

    /// <summary>The text comes from a file: nothing but the name of a dish that can be cooked here counts.</summary>
    public void IBingVegProcess()
    {
        if (
            !Enum.TryParse(VegName, out DishesType dish)
            || dish.ToString() != VegName
            || !(KitchenStages.CanCook(dish) || Wish("stage") != null)
        )
            throw new UnknownDishException("nobody knows how.");
        vegType = dish;
        Scene.First<CookingBar>(withInactive: true)?.LeadTo(dish);
        Log.Info(VegName);
    }

    public void UnCompleteBack()
    {
        processId = Engineer.GetMakeProcess(VegName);
        ProcessManager.Instance.ShowProcessIcon(processId, OnNextStageProcess);
    }

    /// <summary>The view is closed.</summary>
    public void OnNextStageProcess()
    {
        if (processId >= Engineer.GetNeedProcess(VegName))
            return;
        Safely.Call(() => lastProcess?.CleanUp()); // the next stage can be played all the same
        ControlUV.Ins?.StartNukaAnima(UVAnimaType.Out);
        Try(StartStage);
    }

    private void StartStage()
    {
        string id = procDict.Find(vegType)!.stepIdList[processId];
        var stage = stepCollection.GetStepFromId(id);
        GKitchen.Instance.ShowStationOf(stage, id);
        ProcessManager.Instance.Strip.Show(processId);
        lastProcess = stage.Get<CookingStageInterface>()!;
        lastProcess.isFinalStage = true;
        lastProcess.StartStage(vegType, processId, SNextStage);
    }

    /// <summary>A stage is done.</summary>
    public void SNextStage() => Engineer.NextProcess(VegName, UnCompleteBack, OnCompleteBack);

    /// <summary>In the last stage nothing can be lost any more, though Pobbi still cheers.</summary>
    private void KeepDish()
    {
        if (processId == Engineer.GetNeedProcess(VegName) - 1)
            ProcessManager.Instance.KeepDish();
    }

    public void OnCompleteBack()
    {
        Analytics.EventEnd(VegName);
        ProcessManager.Instance.OnCompleteBack();
    }

    /// <summary>Of a dish that isn't known here: that is no fault of the program.</summary>
    private sealed class UnknownDishException(string reason) : Exception(reason);

    private void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Error($"\"{VegName}\" can't be cooked: {error.Message}");
            if (error is not UnknownDishException)
                Log.Escaped(error);
            GKitchen.Instance.sceneLoader.LoadSceneName(nameof(SceneType.餐厅));
        }
    }

    // ---- for developers: "--dish chaodan --stage 2", and L ends the dish

    private static string? Wish(string setting) => Game.IsForDevelopers ? Game.Setting(setting) : null;

    private void StartAt(int stage)
    {
        foreach (string id in procDict.Find(vegType)!.stepIdList[..stage])
            KitchenStages.Find(id)?.PassOver?.Invoke(vegType);
        Engineer.SetMakeProcess(VegName, processId = stage);
        StartStage();
    }

    protected override void Update()
    {
        if (Game.IsForDevelopers && Keys.WentDown(Key.L) && ProcessManager.Instance != null)
            OnCompleteBack();
    }

    /// <summary>Whether every stage of every dish stands in the kitchen.</summary>
    public bool CheckProcessIds()
    {
        bool areAllThere = true;
        foreach (string table in new[] { "Debug", GProcessDict.Used })
        foreach (var dish in Assets.Data<GProcessDict>(GProcessDict.Path + table)?.dishes ?? [])
        foreach (string id in dish.stepIdList)
            try
            {
                stepCollection.Find(id);
            }
            catch (ArgumentException refusal)
            {
                Log.Error($"{refusal.Message}, dishName: {dish.dishType}, fileName: GProcessDict_{table}");
                areAllThere = false;
            }
        if (areAllThere)
            Log.Info("process check success!");
        else
            Log.Error("There is one or more invalid ProcessIds, please correct them before you run the game!");
        return areAllThere;
    }
}
