using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A step's things slide in from beside the picture, and out again.</summary>
public sealed class FillingIngredientMoveIn : Component
{
    private const float SlideTime = 0.5f; // seconds

    public required Vector3 moveOffset { get; init; } // from where it stands to where nobody sees it
    public bool autoMoveIn { get; init; }
    public string soundKey { get; init; } = ""; // a line to say

    protected override void FirstFrame()
    {
        if (autoMoveIn)
            MoveIn();
    }

    public void MoveIn(Action? complete = null)
    {
        Sounds.Slide();
        var rest = Object.WorldAt;
        Object.WorldAt = rest + moveOffset;
        Object.MoveTo(rest, SlideTime).With(ended: complete);
        if (soundKey != "")
            Object.Add(new Says { Voice = soundKey });
    }

    public void MoveOut(Action? complete = null)
    {
        Sounds.PutAway();
        Object.MoveTo(Object.WorldAt + moveOffset, SlideTime).With(ended: complete);
    }
}
