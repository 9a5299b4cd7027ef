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
    public const string OpenTheRecipeBook = "00004";

    // seconds
    private const float VoicePause = 0.2f;
    private const float HoldAfter = 0.1f;
    private const float Again = 12;
    private const float BothReady = 1; // share of the orders for two; the others begin with something new

    public required VegConfigure vegName { get; init; } // the kinds of dishes that belong on the counter's places

    private int empPlateId = DropFAareaManage.NoPlace,
        menuType = FoodConfigure.Chinese;
    private ChooseType chooseType = ChooseType.MentionOne;

    protected override void Created()
    {
        base.Created();
        this.Hear(GNotify.GameInfo.Gam_Empty_Plate, SetEmptyPlateId);
    }

    public void SetEmptyPlateId((int Kind, int Place) order)
    {
        (chooseType, empPlateId) = ((ChooseType)order.Kind, order.Place);
        if (empPlateId != DropFAareaManage.NoPlace)
            menuType = vegName.vegCommand[empPlateId - 1].indexId;
    }

    public string?[] ShowDemand()
    {
        if (chooseType == ChooseType.MentionOne || GlobalIns.matchList.IsEmpty()) // the last portion may just have gone
            return MentionSingleVec();
        return chooseType == ChooseType.MentionDouble ? MentionDoubleVec() : MentionHasExitVeg();
    }

    private string?[] MentionSingleVec()
    {
        TipsControl.Instance.IsEndAllGuild();
        if (TipsControl.Instance.IsGuild())
            return Teach();
        return GlobalIns.matchList.IsEmpty()
            ? AskForNew(GlobalIns.store.GetFoodName(menuType), null)
            : Ask([GlobalIns.matchList.FindOneExitedVeg(), null]);
    }

    private string?[] MentionDoubleVec() =>
        Chance.Real() < BothReady
            ? MentionHasExitVeg()
            : AskForNew(GlobalIns.store.GetFoodName(menuType), GlobalIns.matchList.FindOneExitedVeg());

    private static string?[] MentionHasExitVeg() => Ask(GlobalIns.matchList.FindDoubleExitVeg());

    private static string?[] Ask(string?[] order)
    {
        GNotify.GameInfo.Gam_Plate_Name.Send(order);
        return order;
    }

    /// <summary>The first one has to be cooked.</summary>
    private static string?[] AskForNew(string first, string? second)
    {
        string?[] order = [first, second];
        GNotify.GameInfo.Gam_NewVec_Mention.Send(order);
        return Ask(order);
    }

    /// <summary>The very first order leads the child to the recipe book. Until it is opened, all else holds still.</summary>
    private string?[] Teach()
    {
        string?[] order = [nameof(DishesType.chaodan), null];
        TipsControl.Instance.ShowUiBookGuild();
        UiClick.BlockAll(true);
        CanvasManager.Instance.OnShowButton();
        Run(Explain());
        After(HoldAfter, () => NpcRule.Instance!.StopPosition());
        GNotify.GameInfo.Gam_NewVec_Mention.Send(order);
        return order;
    }

    /// <summary>Small children forget what they were told.</summary>
    private Routine Explain()
    {
        yield return Wait.Seconds(StaticManager.lastTime + VoicePause);
        while (TipsControl.Instance.IsGuild())
        {
            Sounds.Say(OpenTheRecipeBook);
            yield return Wait.Seconds(Again);
        }
    }
}
