namespace Kitchen.Foundation.Screen;

public static class AnglesExtension
{
    extension(Vector3 turn)
    {
        /// <summary>The same turn with no angle beyond half a round.</summary>
        public Vector3 ShortWay =>
            new(MathF.IEEERemainder(turn.X, 360), MathF.IEEERemainder(turn.Y, 360), MathF.IEEERemainder(turn.Z, 360));
    }
}
