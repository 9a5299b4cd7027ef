namespace Kitchen.Stages.CuttingBoard;

/// <summary>Half a tomato rolls over a little and shows what is inside. As soon as a finger comes it stands upright again.</summary>
public sealed class RoundFood : Craft
{
    private const float Round = 1.3f; // not longer than so many times its height
    private const float RollAngle = 24; // degrees

    // how fast it gets up, and rolls over: shares of the way in a second
    private const float Alert = 60;
    private const float Drowsy = 7;

    private SceneObject? whole; // nothing is to be seen in it yet
    private Quaternion? upright; // of round food
    private float rolled; // 0 to 1

    public void Learn(SceneObject food)
    {
        whole = food;
        var size = food.Get<Renderer>()!.Bounds.Size;
        (upright, rolled) = (size.X < Round * size.Y && size.Z < Round * size.Y ? food.WorldTurn : null, 0);
    }

    /// <summary>Each frame in which nothing else moves it.</summary>
    public void RollOver()
    {
        if (upright is not { } turn || Board.currentIngredient.Alive() is not { } food || food == whole)
            return;
        var (goal, swiftness) = KnifeHand.IsDown ? (0, Alert) : (1, Drowsy);
        rolled += (goal - rolled) * (1 - MathF.Exp(-swiftness * Time.Delta));
        food.WorldTurn = Quaternion.CreateFromAxisAngle(Things.Forward, -rolled * RollAngle * MathF.PI / 180) * turn;
    }

    /// <summary>It gets up without a jerk, and only then opens.</summary>
    public bool IsStanding()
    {
        if (rolled == 0)
            return true;
        RollOver();
        if (rolled > 0.02f)
            return false;
        StandUp();
        return true;
    }

    public void StandUp()
    {
        if (rolled == 0)
            return;
        rolled = 0;
        Board.currentIngredient.Alive()?.WorldTurn = upright!.Value;
    }
}
