/*
 * Two bars that draw a share from 0 to 1 on a child element, measured against the bar's own area.
 * The first stretches its child from the left end, the second slides its child between two margins
 * without resizing it. Both look the child up in Created, so progress can only be set after that.
 */
using Kitchen.Foundation.Interface;

namespace Kitchen.Blocks.Progress;

/// <summary>A bar whose child "MovingBar" grows from the left.</summary>
public class ProgressBarBaseController : BaseUIController
{
    private Element movingBar = null!;

    protected override void Created()
    {
        base.Created();
        movingBar = Object["MovingBar"].Get<Element>()!;
        Reset();
    }

    /// <summary>
    /// Full, not empty: a share of 1 covers the whole bar.
    /// </summary>
    public void Reset() => Fill(1);

    public virtual void SetProgressPercentage(float percentage)
    {
        // A share outside 0 to 1, or NaN, is ignored and the bar keeps its last length.
        if (percentage is >= 0 and <= 1)
            Fill(percentage);
    }

    private void Fill(float share)
    {
        var whole = mRectTransform!.Area.Size;
        // Shrinking around the middle would free both ends, so the middle moves too. With a width
        // of 200 and a share of 0.25 the child is 50 wide at -75, and its left end stays at -100.
        movingBar.Place = new((share - 1) * whole.X / 2, 0);
        movingBar.Size = whole with { X = whole.X * share };
    }
}

public enum ProgressDirection
{
    vertical,
    horizontal,
}

/// <summary>A bar along which the child "Indicator" moves.</summary>
public class ProgressBarBaseController2 : BaseUIController
{
    public ProgressDirection direction { get; set; } = ProgressDirection.horizontal;
    public Vector4 backgroundEdge { get; set; } // x left, y bottom, z right, w top

    private Element foregroundIndicator = null!;

    protected override void Created()
    {
        base.Created();
        foregroundIndicator = Object["Indicator"].Get<Element>()!;
    }

    public virtual void SetProgressPercentage(float percentage)
    {
        var (whole, at, edge) = (mRectTransform!.Area.Size, foregroundIndicator.Place, backgroundEdge);
        // Only the coordinate along the bar changes; the other keeps what the layout gave it.
        foregroundIndicator.Place =
            direction == ProgressDirection.horizontal
                ? at with
                {
                    X = Along(whole.X, edge.X, edge.Z),
                }
                : at with
                {
                    Y = Along(whole.Y, edge.Y, edge.W),
                };

        // Counted from the bar's middle, hence the half length taken off. With length 200 and
        // margins 10 and 30, shares 0, 0.5 and 1 give -90, -10 and 70.
        float Along(float length, float before, float after) =>
            before + (length - before - after) * percentage - length / 2;
    }
}
