namespace Kitchen.Blocks.Ropes;

/// <summary>Hangs a thing with a joint on its parent. The game's few joints are made where they are needed.</summary>
public sealed class RopeJointConnector : Component
{
    protected override void Created()
    {
        if (Object.Parent is { } parent)
            Object.Get<Joint>()!.To = parent.Get<Body>();
    }
}
