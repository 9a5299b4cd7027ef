namespace Kitchen.Stages.Wok;

/// <summary>Where things stand at the stove, in the world: steps come in at the top of the scene.</summary>
internal static class StoveSpots
{
    private static readonly SceneObject station = Art.Place("stations/wok");

    public static readonly Camera View = station["camera_wok"].Get<Camera>()!;

    public static readonly Vector3 Pan = station["wok/wok_food"].WorldAt, // its bottom
        AbovePan = Pan + new Vector3(0, 0.12f, 0),
        Beside = station["wok_dish"].WorldAt, // on the worktop, to the child's right
        Bottles = station["wok_bottle"].WorldAt;
}
