using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Guests;

/// <summary>Marks the dining room. The game asks <see cref="NpcRule"/> whether the child is there.</summary>
public sealed class GDiner : KSingleton<GDiner>;
