using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant.Guests;

/// <summary>
/// All that a guest has to do with around it, so that <see cref="Npc"/> tells only its visit: the bubble over its seat, its way,
/// how long its gestures last, its plate, its coin, and whether it has to hold still. Seats count from 0 here.
/// </summary>
public sealed class NpcControl : Component
{
    public required ShowMenu showMenu { get; init; }
    public required FoodTimeMessage foodMeessage { get; init; }
    public required TimeConfigure[] timeConfigure { get; init; } // as in AnimalsType

    private EatPoint eatNode = null!;
    private BezierControl bezierControl = null!;

    protected override void Destroyed() => bezierControl.Object.Destroy();

    // ---- its bubble

    public void InitialPanel() => showMenu.ResetPosition();

    public void ShowUiPanel(int seat, string?[] order) => showMenu.ShowMessage(seat, order);

    public void ShowRefreshUiTag(int seat, string?[] order) => showMenu.ShowPlane(seat, order);

    public void HideEatedTag(int seat, string?[] order) => showMenu.EaterNameByTag(seat, order);

    public void ExitDining(int seat) => showMenu.ExitDining(seat);

    // ---- its way

    public void InitialBezier(SceneObject walker) => bezierControl = walker.Get<BezierControl>()!;

    public void MoveToSeat(int animal, int seat, SceneObject guest, Action complete) =>
        bezierControl.MoveToSeat(animal, seat, guest, complete);

    public void MoveToLeave(int animal, int seat, SceneObject guest, Action complete) =>
        bezierControl.MoveToLeave(animal, seat, guest, complete);

    // ---- how long its gestures last, in seconds

    public float GetEatTime(int animal) => timeConfigure[animal].eatTime;

    public float GetHappyTime(int animal) => timeConfigure[animal].happyTime;

    public float GetThrowTime(int animal) => timeConfigure[animal].throwTime;

    public float GetAngryTime(int animal) => timeConfigure[animal].angryTime;

    public float GetPayTime(int animal) => timeConfigure[animal].payTime;

    // ---- its plate and its coin

    public void IntialEatPoint(EatPoint place) => eatNode = place;

    public void WriteToEatPoint() => eatNode.WriteToConfigure(foodMeessage);

    public void ShowEatFoodNode(string dish)
    {
        eatNode.Object.IsOn = false;
        eatNode.Object.IsOn = true;
        eatNode.Begin([dish]);
    }

    public void DropCoin(int seat, int amount) => ShowMoneyCallBack(seat, () => { }, [$"{amount}"]);

    public void ShowMoneyCallBack(int seat, Action complete, string[] amount)
    {
        if (CoinsSpawnManager.Instance is not { } coins)
            return; // the child is elsewhere: the till has it already
        Log.Info($"money earned: {amount[0]}");
        coins.SpawnCoinCallBack(seat, complete, amount);
    }

    // ---- the room

    /// <summary>The guests hold still.</summary>
    public bool IsBlock() => NpcRule.Instance is { IsBlock: true };

    /// <summary>The child is here.</summary>
    public bool IsSceneInDining() => NpcRule.Instance is { IsInDining: true };

    /// <summary>No new guests.</summary>
    public void _SetPause(bool pause) => NpcRule.Instance?.IsPause = pause;

    /// <summary>Food stays on the counter.</summary>
    public void StopPropInteractive(bool stop) => GCameraControl.Instance.GMaskRayCast(stop);
}
