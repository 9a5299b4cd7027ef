namespace Kitchen.Blocks.Hints;

/// <summary>Only there for a finger that is down.</summary>
public sealed class GoesWithFinger : Component
{
    protected override void Update()
    {
        if (!Pointer.IsDown)
            Object.Destroy();
    }
}
