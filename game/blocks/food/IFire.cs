namespace Kitchen.Blocks.Food;

/// <summary>What burns below a pan or a pot.</summary>
public interface IFire
{
    bool IsFireOn { get; }
}
