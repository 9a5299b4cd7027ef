using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant.Guests;

/// <summary>What every guest brings along: its bubbles, its way, its pace at the table.</summary>
public sealed class NpcControl : Component
{
    public required ShowMenu showMenu { get; init; }
    public required FoodTimeMessage foodMeessage { get; init; }
    public required TimeConfigure[] timeConfigure { get; init; } // as in AnimalsType

    private EatPoint eatNode = null!;
    private BezierControl bezierControl = null!;

    public void IntialEatPoint(EatPoint place) => eatNode = place;

    public void InitialBezier(SceneObject walker) => bezierControl = walker.Get<BezierControl>()!;

    public void WriteToEatPoint() => eatNode.WriteToConfigure(foodMeessage);

    protected override void Destroyed() => bezierControl.Object.Destroy();

    public float GetEatTime(int animal) => timeConfigure[animal].eatTime;

    public float GetHappyTime(int animal) => timeConfigure[animal].happyTime;

    public float GetThrowTime(int animal) => timeConfigure[animal].throwTime;

    public float GetAngryTime(int animal) => timeConfigure[animal].angryTime;

    public float GetPayTime(int animal) => timeConfigure[animal].payTime;

    public void MoveToSeat(int animal, int seat, SceneObject guest, Action complete) =>
        bezierControl.MoveToSeat(animal, seat, guest, complete);

    public void MoveToLeave(int animal, int seat, SceneObject guest, Action complete) =>
        bezierControl.MoveToLeave(animal, seat, guest, complete);

    public void InitialPanel() => showMenu.ResetPosition();

    public void ShowUiPanel(int seat, string?[] order) => showMenu.ShowMessage(seat, order);

    public void ShowRefreshUiTag(int seat, string?[] order) => showMenu.ShowPlane(seat, order);

    public void HideEatedTag(int seat, string?[] order) => showMenu.EaterNameByTag(seat, order);

    public void ExitDining(int seat) => showMenu.ExitDining(seat);

    public void ShowEatFoodNode(string dish)
    {
        eatNode.Object.IsOn = false;
        eatNode.Object.IsOn = true;
        eatNode.Begin([dish]);
    }

    public void ShowMoneyCallBack(int seat, Action complete, string[] amount)
    {
        if (CoinsSpawnManager.Instance is not { } coins)
            return; // the child is elsewhere: the till has it already
        Log.Info($"money earned: {amount[0]}");
        coins.SpawnCoinCallBack(seat, complete, amount);
    }

    public bool IsBlock() => NpcRule.Instance is { IsBlock: true };

    public bool IsSceneInDining() => NpcRule.Instance is { IsInDining: true };

    public void StopPropInteractive(bool stop) => GCameraControl.Instance.GMaskRayCast(stop);

    public void _SetPause(bool pause) => NpcRule.Instance?.IsPause = pause;
}
