namespace Kitchen.Restaurant.Orders;

/// <summary>What an order's picture can do. The game has one kind, <see cref="SpriteAttribute"/>.</summary>
public abstract class BaseAttribute
{
    public abstract void BeginView();
    public abstract void ShowVegetable(string?[] order, int id);
    public abstract void RefreshSprite(string?[] order);
    public abstract void EndView(Action complete);
}
