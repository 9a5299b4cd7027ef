namespace Engine;

/// <summary>Rays against all colliders of the running game, as they stand at this moment.</summary>
public static class Rays
{
    public static bool First(Ray ray, out Hit hit, float distance = float.PositiveInfinity, int layers = Layers.Default) => throw new NotImplementedException();

    /// <summary>All of them, nearest first.</summary>
    public static void All(Ray ray, List<Hit> into, float distance = float.PositiveInfinity, int layers = Layers.Default) => throw new NotImplementedException();
}
