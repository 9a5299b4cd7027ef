namespace Kitchen;

/// <summary>Knows how far the child has come in its first lesson.</summary>
public sealed class TipsControl : KSingleton<TipsControl>
{
    public bool IsEndAllGuideReadOnly() => Saved.Has("Finsh") && Saved.Has("FirstVeg") && Saved.Has("Recipe");
}
