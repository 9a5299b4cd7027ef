using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>How to toss, in pictures: an arrow jumps over the big button, and a hand presses it.</summary>
internal static class TossLesson
{
    private const float ArrowSize = 170;

    // above the lower edge
    private const float ArrowHigh = 330;
    private const float ArrowLow = 245;
    private const float HandHigh = 160;
    private const float HandLow = 105;

    public static StirFryShakeTour Create(SceneObject step)
    {
        var lesson = step.Add(new SceneObject("toss lesson") { IsOn = false });
        lesson.Add(new Canvas { Order = 30 });
        lesson.Add(new PromptTurn());
        var arrow = Picture("arrow_down", ArrowSize, ArrowHigh);
        var hand = Picture("glove", Glove.Size, HandHigh);
        hand.Pivot = Glove.Fingertip;
        hand.Object.Add(
            new Gesture { Kind = GestureKind.Tap, Way = _ => hand.ToScreen(new(0, HandLow - hand.Place.Y)) }
        );
        return lesson.Add(
            new StirFryShakeTour
            {
                arrow = arrow,
                phone = hand,
                tarArrowY = ArrowLow,
                tarPhoneY = HandLow,
            }
        );

        Picture Picture(string name, float size, float high)
        {
            var picture = lesson.Add(Pieces.Icon(name, size)).Get<Picture>()!;
            picture.PutAt(Align.BottomRight, new(TossButton.Place.X, high));
            return picture;
        }
    }
}
