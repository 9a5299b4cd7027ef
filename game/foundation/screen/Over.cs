namespace Kitchen.Foundation.Screen;

public static class Over
{
    /// <summary>Puts the middle of a piece of the interface over a point of the world, as the camera sees it.</summary>
    public static void MoveOver(this Element piece, Camera camera, Vector3 point) =>
        piece.Object.At += new Vector3(piece.FromScreen(camera.ToScreen(point).AsVector2()), 0);
}
