/*
 * Draws a share as the width of a child element, which starts out full and is measured against the
 * bar's area at each call.
 */
using Kitchen.Foundation.Interface;

namespace Kitchen.Blocks.Progress;

/// <summary>A bar whose child "MovingBar" grows from the left. The game shows a <see cref="CookingBar"/>.</summary>
public class ProgressBarBaseController : BaseUIController
{
    private Element movingBar = null!;

    protected override void Created()
    {
        base.Created();
        movingBar = Object["MovingBar"].Get<Element>()!;
        Reset();
    }

    public void Reset() => Fill(1);

    public virtual void SetProgressPercentage(float percentage)
    {
        // Other values, NaN too, change nothing.
        if (percentage is >= 0 and <= 1)
            Fill(percentage);
    }

    private void Fill(float share)
    {
        var backgroundSize = mRectTransform!.Area.Size;
        // Half the lost width to the left: at width 120 and share 0.5 the middle goes to -30 and
        // the left end stays at -60.
        movingBar.Place = new((share - 1) * backgroundSize.X / 2, 0);
        movingBar.Size = backgroundSize with { X = backgroundSize.X * share };
    }
}
