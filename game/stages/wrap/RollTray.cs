namespace Kitchen.Stages.Wrap;

/// <summary>The tray for finished rolls. Nothing else hangs below it.</summary>
internal sealed class RollTray : Component
{
    private const int Columns = 3; // before the others make room
    private const float Beside = 0.0405f; // from one roll to the next, when more than these lie there
    private const float RowMiddle = 0.008f; // a little towards the child: so it looks from above
    private static readonly Vector3 rollSize = new(0.4f, 0.3f, 0.3f);

    // seconds
    private const float ShrinkTime = 0.25f;
    private const float MakeRoomTime = 0.3f;

    /// <summary>It drops from a hand's breadth above.</summary>
    public void Take(SceneObject roll)
    {
        var size = roll.WorldScale;
        roll.MoveUnder(Object);
        roll.Get<Body>()!.IsHeld = false;
        roll.Scale = rollSize;
        float share = (Object.Children.Count - 1) % Columns / (float)Columns;
        roll.At = new(0, 0.1f, float.Lerp(0.06f, -0.09f, share));
        roll.WorldTurn = Object.WorldTurn;
        Shrink(roll.Children[0], size / roll.WorldScale);
    }

    /// <summary>It is smaller here, but not at once.</summary>
    private static void Shrink(SceneObject model, Vector3 from)
    {
        var size = model.Scale;
        model.Scale = size * from;
        model.ScaleTo(size, ShrinkTime);
    }

    /// <summary>A roll that fell onto others sinks between them: all lie side by side.</summary>
    public void MakeRoom()
    {
        var rolls = Object.Children.Reverse().OrderByDescending(roll => roll.At.Z).ToArray();
        if (rolls.Length <= Columns)
            return;
        float floor = rolls.Min(roll => roll.At.Y);
        for (int i = 0; i < rolls.Length; i++)
            rolls[i].MoveLocalTo(new(0, floor, RowMiddle + ((rolls.Length - 1) / 2f - i) * Beside), MakeRoomTime);
    }
}
