using Kitchen.Foundation;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Orders;

/// <summary>How many dishes the next order may have: one, two, or two that stand there already.</summary>
public enum ChooseType
{
    MentionDoubleExit = -1,
    MentionOne = 1,
    MentionDouble = 2,
}

/// <summary>What a guest orders: two dishes, the second of them often none. What is ready comes first.</summary>
public sealed class MenuDemand : KSingleton<MenuDemand>
{
    // seconds
    private const float VoicePause = 0.2f;
    private const float HoldAfter = 0.1f;
    private const float Again = 12;
    private const float BothReady = 1; // share of the orders for two; the others begin with something new

    public required VegConfigure vegName { get; init; } // the kinds of dishes that belong on the counter's places

    private int empPlateId = DropFAareaManage.NoPlace,
        menuType = FoodConfigure.Chinese;
    private ChooseType chooseType = ChooseType.MentionOne;
    private string?[] vegstr = new string?[2];

    protected override void OnAwake() => this.Hear(GNotify.GameInfo.Gam_Empty_Plate, SetEmptyPlateId);

    public void SetEmptyPlateId((int Kind, int Place) order)
    {
        (chooseType, empPlateId) = ((ChooseType)order.Kind, order.Place);
        if (empPlateId != DropFAareaManage.NoPlace)
            menuType = vegName.vegCommand[empPlateId - 1].indexId;
    }

    public string?[] ShowDemand()
    {
        if (chooseType == ChooseType.MentionOne || GlobalIns.matchList.IsEmpty())
            MentionSingleVec(); // the last portion may just have gone
        else if (chooseType == ChooseType.MentionDouble)
            MentionDoubleVec();
        else
            MentionHasExitVeg();
        return vegstr;
    }

    private void MentionSingleVec()
    {
        TipsControl.Instance.IsEndAllGuild();
        if (TipsControl.Instance.IsGuild())
            Teach();
        else if (GlobalIns.matchList.IsEmpty())
            AskForNew(GlobalIns.store.GetFoodName(menuType), null);
        else
            Ask(GlobalIns.matchList.FindOneExitedVeg(), null);
    }

    private void MentionDoubleVec()
    {
        if (Chance.Real() < BothReady)
            MentionHasExitVeg();
        else
            AskForNew(GlobalIns.store.GetFoodName(menuType), GlobalIns.matchList.FindOneExitedVeg());
    }

    private void MentionHasExitVeg()
    {
        var two = GlobalIns.matchList.FindDoubleExitVeg();
        Ask(two[0], two[1]);
    }

    private void Ask(string? first, string? second)
    {
        vegstr = [first, second];
        GNotify.GameInfo.Gam_Plate_Name.Send(vegstr);
    }

    private void AskForNew(string first, string? second)
    {
        vegstr = [first, second];
        GNotify.GameInfo.Gam_NewVec_Mention.Send(vegstr);
        GNotify.GameInfo.Gam_Plate_Name.Send(vegstr);
    }

    /// <summary>The very first order leads the child to the recipe book. Until it is opened, all else holds still.</summary>
    private void Teach()
    {
        vegstr = [nameof(DishesType.chaodan), null];
        TipsControl.Instance.ShowUiBookGuild();
        UiClick.BlockAll(true);
        CanvasManager.Instance.OnShowButton();
        Run(Explain());
        After(HoldAfter, () => NpcRule.Instance!.StopPosition());
        GNotify.GameInfo.Gam_NewVec_Mention.Send(vegstr);
    }

    /// <summary>Small children forget what they were told.</summary>
    private Routine Explain()
    {
        yield return Wait.Seconds(StaticManager.lastTime + VoicePause);
        while (TipsControl.Instance.IsGuild())
        {
            Sounds.Say(Lines.OpenTheRecipeBook);
            yield return Wait.Seconds(Again);
        }
    }
}
