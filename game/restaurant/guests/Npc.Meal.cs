using Kitchen.Foundation;
using Kitchen.Foundation.Shared;

namespace Kitchen.Restaurant.Guests;

/// <summary>At the table: what it takes, what it refuses, what it pays.</summary>
public sealed partial class Npc
{
    private string?[] vegStr = new string?[2]; // the order; what is eaten is crossed out
    private int _firstDishPrice,
        totalMoney;
    private int eatTime; // dishes eaten
    private bool _isEat, // busy
        isRefusing,
        _hasEatenAndResume; // one of two dishes is eaten, the other one ordered

    /// <summary>What it wants next.</summary>
    public string? Wish => eatTime < vegStr.Length ? vegStr[eatTime] : null;

    public bool MatchFood(string dish) => Wish == dish;

    public void TotalEatTime() => eatTime++;

    /// <summary>The whole order is eaten.</summary>
    public bool Match() => vegStr is [null, null];

    /// <summary>Takes a portion or shakes its head. False: it is busy, or on its way out.</summary>
    public bool NpcAnimator(string dish)
    {
        if (_isEat || !Body.IsOn)
            return false;
        _isEat = true;
        Run(MatchFood(dish) ? Eat(dish) : Refuse());
        return true;
    }

    private Routine Refuse()
    {
        isRefusing = true;
        MakeNoise(NpcState.摇头);
        Show(NpcState.摇头);
        yield return Wait.Seconds(npcControl.GetAngryTime(animalId));
        _isEat = isRefusing = false;
        if (!Body.IsOn)
            yield break; // it pays or goes by now
        MakeNoise(curState);
        Show(curState);
    }

    private Routine Eat(string dish)
    {
        Effects.Stop();
        GNotify.GameInfo.Gam_Lock_Pay.Send(true);
        vegStr[Array.IndexOf(vegStr, dish)] = null;
        GlobalIns.mentionList.RemoveVeg([dish]);
        GlobalIns.store.Charge(dish);
        npcControl.HideEatedTag(Seat, vegStr);
        Show(NpcState.吃东西);
        MakeNoise(NpcState.吃东西);
        npcControl.ShowEatFoodNode(dish);
        StopPatience();
        npcControl.ShowRefreshUiTag(Seat, vegStr);

        yield return Wait.Seconds(npcControl.GetEatTime(animalId));
        Enjoy(NpcState.好吃);
        Effects.Play(nameof(NpcState.好吃));
        yield return Wait.Seconds(npcControl.GetHappyTime(animalId));
        yield return Run(Match() ? Pay(totalMoney) : DemandAgain());
    }

    /// <summary>The second dish, please!</summary>
    private Routine DemandAgain()
    {
        if (npcControl.IsBlock())
            Show(NpcState.开心);
        yield return Wait.Until(() => !npcControl.IsBlock());
        npcControl.ShowUiPanel(Seat, vegStr);
        LifeTime();
        StateQueue();
        (_isEat, _hasEatenAndResume) = (false, true);
        GNotify.GameInfo.Gam_Lock_Pay.Send(false);
    }

    /// <summary>Its patience has ended: it goes, and pays for what it got.</summary>
    public void PayOrLeave()
    {
        if (!_hasEatenAndResume)
        {
            Leave();
            return;
        }
        _hasEatenAndResume = false;
        Body.IsOn = false;
        StopPatience();
        npcControl.ExitDining(Seat);
        Run(Pay(_firstDishPrice));
    }

    private Routine Pay(int amount)
    {
        Enjoy(NpcState.付钱);
        float throwTime = npcControl.GetThrowTime(animalId);
        yield return Wait.Seconds(throwTime);
        GlobalIns.store.Collect(amount);
        npcControl.DropCoin(Seat, amount);

        yield return Wait.Seconds(npcControl.GetPayTime(animalId) - throwTime);
        QueueManager.Instance.AddQueue(Object, Leave);
    }

    private void Enjoy(NpcState state)
    {
        if (!npcControl.IsBlock())
            MakeNoise(state);
        Show(state);
    }
}
