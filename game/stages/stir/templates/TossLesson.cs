namespace Kitchen;

/// <summary>How to toss, in pictures: a pan that jumps over the real one, and a hand on the button.</summary>
internal static class TossLesson
{
    public static StirFryShakeTour Create(SceneObject step)
    {
        var lesson = step.Add(new SceneObject("toss lesson") { IsOn = false });
        lesson.Add(new Canvas { Order = 30 });
        var phone = Picture("blank", 10, new(100, 60));
        var arrow = Picture("arrow_down", 120, new(-100, 290));
        arrow.Object.Angles = default;
        return lesson.Add(new StirFryShakeTour { arrow = arrow, phone = phone, tarArrowY = 215, tarPhoneY = 60 });

        Picture Picture(string name, float size, Vector2 place)
        {
            var picture = lesson.Add(Pieces.Icon(name, size)).Get<Picture>()!;
            picture.PutAt(Align.BottomRight, place);
            return picture;
        }
    }
}
