namespace Kitchen.Blocks.Dragging;

/// <summary>A bowl or plate, as those see it who put something in.</summary>
public interface IBowl
{
    /// <summary>0 is empty, 1 full; over some seconds.</summary>
    void Fill(float level, float duration);

    void Fill(float level);

    /// <summary>It is full and shows off.</summary>
    void CompletePresentation();

    /// <summary>Where a piece comes to lie, or over which a pan is tipped. None in a bowl without places.</summary>
    SceneObject? GetFillPosition(int index);
}

/// <summary>A bowl that takes several liquids, each with a surface of its own.</summary>
public interface IMultiFluidBowl
{
    void SelectSurface(int index);
}

/// <summary>Something that works on the bowl: it is told which one before it begins.</summary>
public interface IBowlFiller
{
    void SetBowl(IBowl bowl);
}
