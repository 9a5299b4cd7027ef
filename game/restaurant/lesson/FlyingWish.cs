using Kitchen.Restaurant.Hud;

namespace Kitchen.Restaurant.Lesson;

/// <summary>What the first guest wishes flies from its bubble into the recipe book, again and again: that is where to look.</summary>
public sealed class FlyingWish : Component
{
    // seconds
    private const float Delay = 0.9f;
    private const float FlightTime = 1;
    private const float FadeTime = 0.2f;
    private const float Pause = 1.8f;
    private const float Landed = 0.45f; // its size

    public required Picture Wish { get; init; }
    public required Element Book { get; init; }

    protected override void SwitchedOn()
    {
        Wish.Colour = Colour.Clear;
        Run(Fly());
    }

    protected override void SwitchedOff() => Tweens.Stop(Wish.Object);

    private Routine Fly()
    {
        yield return Wait.Seconds(Delay); // the bubble is still growing
        while (true)
        {
            var wish = Wish.Object;
            (wish.WorldAt, wish.Scale) = (Camera.ToScreen(Room.At("bubble_1")) with { Z = 0 }, Vector3.One);
            Wish.Colour = Colour.White;
            wish.ScaleTo(Landed, FlightTime, Ease.InQuad);
            yield return wish.MoveTo(Book.Object.WorldAt, FlightTime, Ease.InOutSine);
            CanvasManager.Instance.btn_CookBook.ShakeCookBook();
            yield return Wish.FadeTo(0, FadeTime);
            yield return Wait.Seconds(Pause);
        }
    }
}
