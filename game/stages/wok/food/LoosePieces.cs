namespace Kitchen.Stages.Wok;

internal static class LoosePieces
{
    // a toss in this pan: food stays in the picture
    private static readonly Vector3 up = new(0, 80, 20),
        andUp = new(0, 80, -12);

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
