using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Counter;

/// <summary>Decides whether food on the counter can be taken in hand.</summary>
public sealed class GCameraControl : KSingleton<GCameraControl>
{
    public bool IsStopped { get; private set; }

    public void GMaskRayCast(bool stop) => IsStopped = stop;
}
