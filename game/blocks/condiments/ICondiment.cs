namespace Kitchen.Blocks.Condiments;

/// <summary>Something that is added to the food: a bottle, a bowl. It tells once when it has done its job.</summary>
public interface ICondiment
{
    bool CanDrag { get; set; }
    event EventHandler? OnComplete;
}

/// <summary>A bottle that has to be told over which point it pours.</summary>
public interface ICondimentPour
{
    void SetPourPosition(Vector3 pourPosition);
}

/// <summary>A bottle that has to be told what it pours into.</summary>
public interface ICondimentDrag
{
    void SetPourPosition(Collider target);
}
