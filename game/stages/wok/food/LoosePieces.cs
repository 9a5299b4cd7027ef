namespace Kitchen.Stages.Wok;

internal static class LoosePieces
{
    // a toss in this pan: food stays in the picture
    private static readonly Vector3 up = new(0, 80, 20),
        andUp = new(0, 80, -12);

    /// <summary>What kind of food it is.</summary>
    public static string Kind(this SceneObject piece) => piece.Get<StirFrySpecialTag>()?.tags[0] ?? "";

    /// <summary>Where in the pan it lies, seen from above.</summary>
    public static Vector2 Spot(this SceneObject piece) => new(piece.At.X, piece.At.Z);

    /// <summary>From now on it belongs to the food in the pan, and hops if the fire burns.</summary>
    public static void DropInto(this SceneObject piece, SceneObject pan)
    {
        piece.IsOn = true;
        piece.MoveUnder(pan);
        piece.Add(
            new StirFryFoodShake
            {
                rollingForce1 = up,
                rollingForce2 = andUp,
                stirfryRandomForceSwitch = piece.Scene!.First<StirFryFireButton>() is { IsFireOn: true },
            }
        );
    }
}
