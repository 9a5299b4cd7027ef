using System.Globalization;
using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Does a swipe follow the line? A finger that lifts without a cut lets the food shake its head, and the line glow again.</summary>
public sealed class Swiping : Craft
{
    private const float MostAngle = 15; // degrees off the line
    private const float LeastRatio = 0.8f; // of the line's length to the swipe's
    private const float WobbleTime = 0.5f; // seconds
    private const float WobbleAngle = 7; // degrees

    private Tween? wobbling;

    /// <summary>All in pixels; "tip" is where a line or swipe begins.</summary>
    public static bool Follows(Vector2 targetTip, Vector2 targetEnd, Vector2 actualTip, Vector2 actualEnd)
    {
        ULog.Info(Text(targetTip), Text(targetEnd), Text(actualTip), Text(actualEnd));
        float target = CommonFunctions.CalculateAngleBasedOnTwoPoints(targetTip, targetEnd);
        float actual = CommonFunctions.CalculateAngleBasedOnTwoPoints(actualTip, actualEnd);
        float difference = CommonFunctions.CalculateDifferenceBetweenTwoAngles(target, actual);
        ULog.Info(target, actual, difference);
        if (difference > MostAngle)
            return false;
        float ratio = Vector2.Distance(targetTip, targetEnd) / Vector2.Distance(actualTip, actualEnd);
        ULog.Info(ratio);
        return !(ratio < LeastRatio);

        static string Text(Vector2 point) =>
            string.Create(CultureInfo.InvariantCulture, $"({point.X:0.00}, {point.Y:0.00})");
    }

    /// <summary>
    /// Over as soon as the knife has gone through. `find`: where the line is in the window as it is now; `lay` shows it there;
    /// `cut`: with its normal to the part that comes off.
    /// </summary>
    public Wait Along(
        SlideInputReceiver swipe,
        Func<(Vector2 Tip, Vector2 End)> find,
        Action<Vector2, Vector2> lay,
        Plane cut
    )
    {
        var (sawing, food) = (The<Sawing>(), The<RoundFood>());
        Board.SwitchCuttingEffect(true);
        var (tip, end) = (Vector2.Zero, Vector2.Zero);
        (Screen.LayLineAgain = Lay)();
        var refusal = Refusal.On(Object);
        refusal.Quiver = ShowLineAgain;
        bool hasBegun = false;
        return Wait.Until(IsThrough);

        bool IsThrough()
        {
            if (KnifeHand.WentDown && !IsAnswered(KnifeHand.At))
                refusal.Begin();
            if (swipe.isPointerDown)
                Draw();
            else if (hasBegun)
                return HasFollowed();
            else if (wobbling is null or { HasEnded: true })
                food.RollOver();
            return false;
        }

        void Draw()
        {
            if (!hasBegun)
            {
                StopWobbling();
                sawing.Begin(PartOfLine(swipe.pointerDownPosition));
            }
            hasBegun = true;
            sawing.Saw(PartOfLine(KnifeHand.At), tip, end, cut);
        }

        // the finger has left the line
        bool HasFollowed()
        {
            hasBegun = false;
            sawing.End();
            if (!Board.CutLineValidationCheck(tip, end, swipe.pointerDownPosition, swipe.pointerUpPosition))
                return false;
            refusal.Succeeded();
            food.StandUp();
            Board.SwitchCuttingEffect(false);
            return true;
        }

        float PartOfLine(Vector2 point) =>
            Math.Clamp(Vector2.Dot(point - tip, end - tip) / (end - tip).LengthSquared(), 0, 1);

        void Lay()
        {
            (tip, end) = find();
            lay(tip, end);
            The<SwipeTrail>().Knife.Aim(tip, end, FoodTop());
        }
    }

    /// <summary>What stands around the board wobbles by itself, and slices hop.</summary>
    private bool IsAnswered(Vector2 finger) =>
        Rays.First(Camera.Ray(finger), out var hit)
        && (hit.Object.GetAbove<Wobble>() != null || hit.Object.Get<Body>() is { IsHeld: false });

    private void ShowLineAgain()
    {
        Screen.GlowCutline();
        Wobble();
    }

    public void Wobble()
    {
        StopWobbling();
        if (Board.currentIngredient.Alive() is not { } food)
            return;
        var (turn, axis) = (food.WorldTurn, Things.Forward);
        wobbling = Tweens.Value(0, 1, WobbleTime, Sway, Ease.Linear, food);

        void Sway(float t)
        {
            float angle = WobbleAngle * MathF.PI / 180 * (1 - t) * MathF.Sin(t * 3 * MathF.Tau);
            food.WorldTurn = Quaternion.CreateFromAxisAngle(axis, angle) * turn;
        }
    }

    /// <summary>Upright again, or the next slice would be crooked.</summary>
    private void StopWobbling() => wobbling?.Stop(complete: true);

    /// <summary>How high the knife comes in.</summary>
    private float FoodTop()
    {
        var around = Board.currentIngredient.Alive()?.Get<Renderer>()?.Bounds ?? Board.GetIngredientsBound();
        return Things.ToLocal(around.High).Y;
    }
}
