using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Counter;

/// <summary>Where the guests' food is put down.</summary>
public sealed class DropPosManager : KSingleton<DropPosManager>
{
    public required SceneObject[] list { get; init; }

    public Vector3 SearchPos(int seat) => list[seat].WorldAt;
}
