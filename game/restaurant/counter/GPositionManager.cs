using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Counter;

/// <summary>Where on the counter a finished dish flies to.</summary>
public sealed class GPositionManager : KSingleton<GPositionManager>
{
    public required SceneObject[] _movePos { get; init; }

    public Vector3 MoveRelevantPos() => _movePos[StaticManager.flyId].WorldAt;
}
