using Kitchen.Foundation;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Orders;

/// <summary>Sits above the counter: lets the food wave that somebody has just ordered, and passes on whose bubble was tapped.</summary>
public sealed class ShakeManage : Component
{
    private const float LockTime = 1;

    private bool isLock;

    protected override void Created()
    {
        this.Hear(GNotify.GameInfo.Gam_Plate_Name, ShakeBaseAimProp);
        this.Hear(GNotify.GameInfo.GUILD, ShakeBaseAim);
        this.Hear(GNotify.GameInfo.Gam_Tip_Shake, ShakeAimProp);
    }

    public void ShakeBaseAimProp(string?[] order) => Shake(order.FirstOrDefault());

    public void ShakeBaseAim(string? dish) => Shake(dish);

    public void ShakeAimProp(string? dish)
    {
        if (isLock)
            return;
        isLock = true;
        After(LockTime, () => isLock = false);
        GNotify.GameInfo.Gam_Click_Veg.Send(dish);
    }

    /// <summary>On the first place that has the dish.</summary>
    private void Shake(string? dish)
    {
        if (dish == null)
            return;
        foreach (var area in Object.Children)
            if (area.Children is [var plate, ..] && plate.Get<IMatch>()?.MatchMessage(dish) == true)
                return;
    }
}
