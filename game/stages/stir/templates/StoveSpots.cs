namespace Kitchen;

/// <summary>Where things stand at the stove, in the world: steps come in at the top of the scene.</summary>
internal static class StoveSpots
{
    public static readonly Vector3
        Pan = MarkOf("wok/wok_food"),                      // its bottom
        Beside = Pan + new Vector3(-0.68f, -0.273f, 0.08f), // on the worktop, to the child's right
        Bottles = Beside + new Vector3(0.02f, 0, -0.16f),
        AbovePan = Pan + new Vector3(0, 0.12f, 0);

    private static Vector3 MarkOf(string name) => Art.Place("kitchen/wok")[name].WorldAt;
}
