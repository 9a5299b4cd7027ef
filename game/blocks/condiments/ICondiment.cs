namespace Kitchen.Blocks.Condiments;

/// <summary>Something that is added to the food: a bottle, a bowl. It tells once when it has done its job.</summary>
public interface ICondiment
{
    bool CanDrag { get; set; }
    event EventHandler? OnComplete;
}

/// <summary>It wants to know the point over which it pours.</summary>
public interface ICondimentPour
{
    void SetPourPosition(Vector3 pourPosition);
}

/// <summary>It wants to know what it pours into.</summary>
public interface ICondimentDrag
{
    void SetPourPosition(Collider target);
}
