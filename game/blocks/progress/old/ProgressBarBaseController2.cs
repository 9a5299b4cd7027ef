/*
 * Slides a child element along the bar, across or upwards, by a share of the way that the margins
 * leave free. Place and area are read at each call, so changed margins or a new direction count
 * from the next call on.
 */
using Kitchen.Foundation.Interface;

namespace Kitchen.Blocks.Progress;

/// <summary>A bar along which the child "Indicator" moves. The game shows a <see cref="CookingBar"/>.</summary>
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
        var (backgroundSize, at, edge) = (mRectTransform!.Area.Size, foregroundIndicator.Place, backgroundEdge);
        foregroundIndicator.Place =
            direction == ProgressDirection.horizontal
                ? at with
                {
                    X = Along(backgroundSize.X, edge.X, edge.Z),
                }
                : at with
                {
                    Y = Along(backgroundSize.Y, edge.Y, edge.W),
                };

        // From the bar's middle: length 100 with margins of 10 and 10 gives -40 at share 0, 0 at
        // 0.5 and 40 at 1.
        float Along(float length, float before, float after) =>
            before + (length - before - after) * percentage - length / 2;
    }
}
