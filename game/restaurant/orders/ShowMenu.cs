using Kitchen.Foundation;

namespace Kitchen.Restaurant.Orders;

/// <summary>Hears that the bubble above it was tapped.</summary>
public interface INotifys
{
    void Notifiers();
}

/// <summary>A guest's bubbles, one for each seat it may sit on. Only one of them is ever seen.</summary>
public sealed partial class ShowMenu : BaseListener, INotifys
{
    /// <summary>Where the set stands in the room.</summary>
    public static readonly Vector3 Stand = new(0.15f, 0, 0);

    public required SpriteAttribute[] spriteVeg { get; init; }

    private string? str; // what the book opens at

    public void ResetPosition() => Object.Place = Pose.None with { At = Stand };

    public void ShowMessage(int seat, string?[] order)
    {
        str = order[0] ?? order[1] ?? str;
        foreach (var bubble in spriteVeg)
            bubble.Object.IsOn = false;
        spriteVeg[seat].Object.IsOn = true;
        spriteVeg[seat].ShowVegetable(order, TweenIds.Mood(seat + 1));
    }

    /// <summary>A dish was accepted.</summary>
    public void EaterNameByTag(int seat, string?[] order) =>
        spriteVeg[seat].EndView(() => spriteVeg[seat].RefreshSprite(order));

    public void ShowPlane(int seat, string?[] order)
    {
        if (order is [null, null])
            spriteVeg[seat].ExitShow();
        else
            spriteVeg[seat].RefreshSprite(order);
    }

    public void ExitDining(int seat) => spriteVeg[seat].ExitShow();

    public void Notifiers() => GNotify.GameInfo.Gam_Tip_Shake.Send(str);
}
