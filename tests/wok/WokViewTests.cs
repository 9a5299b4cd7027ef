using Tests.Cooking;

namespace Tests.Wok;

public class WokViewTests
{
    private const float Radius = 0.25f; // of the pan's opening
    private const float Height = 0.15f; // above its bottom

    private static Vector2 Seen(Vector3 point) =>
        Scenes.Active.Camera.ToViewport(point) is var at ? new(at.X, at.Y) : default;

    /// <summary>
    /// The food is what one sees: the pan's opening takes two fifths of the picture. The knob is in reach, the dish beside the
    /// stove is seen whole, and nothing of it moves below a stirring finger.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    [InlineData(800, 800)]
    [InlineData(700, 1000)]
    public void TheChildLooksIntoThePanFromAbove(int width, int height)
    {
        using var play = AtTheWok.Enter();
        Window.Size = new(width, height);
        play.CookUntil(() => Scenes.Active.First<StirFryDragFood2>() is { CanDrag: true });
        play.Wait(0.5f);

        var rim = play.Find<StirFryDragFoodIndex>().Object.WorldAt + Height * Vector3.UnitY;
        float opening = Seen(rim - Radius * Vector3.UnitZ).Y - Seen(rim + Radius * Vector3.UnitZ).Y;
        Assert.InRange(opening, 0.4f * Math.Min(1, width * 3f / (height * 4)), 0.6f);
        Assert.InRange(Seen(play.Named("knob").WorldAt).Y, 0.08f, 0.4f);
        var plate = play.Find<StirFryDragFood2>().Object.WorldAt;
        Assert.InRange(Seen(plate - 0.15f * Vector3.UnitX).X, 0.6f, 1);

        var before = Scenes.Active.Camera.Object.Place;
        play.Press(AtTheWok.Pan).Rub(1.5f).Release();
        Assert.Equal(before, Scenes.Active.Camera.Object.Place);
    }
}
