namespace Engine;

/// <summary>Places and sizes in whole steps.</summary>
public readonly record struct Whole2(int X, int Y);

public readonly record struct Whole3(int X, int Y, int Z);

public readonly record struct WholeArea(Whole2 Corner, Whole2 Size);

public readonly record struct WholeBounds(Whole3 Corner, Whole3 Size);
