using Kitchen.Stages.Fryer;
using Tests.Cooking;

namespace Tests.Stages;

public class FryerTests
{
    /// <summary>The finger has let go of it: the next touch must not fetch it from afar.</summary>
    [Fact]
    public void APieceBesideTheBasketIsBackOnItsDish()
    {
        using var play = Cook.Enter("chunjuan", stage: 5);
        play.Until(() => Scenes.Active.Named("DragUI") != null, atMost: 12);
        var pieces = play.Find<FryerStageSubController>().currentIngredientPlateParent!;
        var piece = pieces.Children[0];
        var place = piece.WorldAt;
        Vector2 taken = Flat(play.Find<Camera>().ToScreen(place)),
            beside = Window.Size * new Vector2(0.08f, 0.2f);

        play.Swipe(taken, beside, 0.4f);
        play.Wait(0.4f); // it glides
        Assert.True(piece.WorldAt.IsNear(place));
        play.Swipe(beside, Window.Size / 2, 0.4f);
        Assert.True(piece.WorldAt.IsNear(place));

        play.Swipe(taken, Window.Size * new Vector2(0.5f, 0.55f), 0.4f);
        Assert.Equal(4, pieces.Children.Count);

        static Vector2 Flat(Vector3 pixel) => new(pixel.X, pixel.Y);
    }

    /// <summary>Ribs lie close together, and around each of them a finger is felt.</summary>
    [Theory]
    [InlineData(-0.3f)]
    [InlineData(0.3f)]
    public void TheRibBelowTheFingerIsTaken(float aside) // of its width
    {
        using var play = Cook.Enter("TangCuPaiGu", stage: 2);
        play.Until(() => Scenes.Active.Named("DragUI") != null, atMost: 12);
        var ribs = play.Find<FryerStageSubController>().currentIngredientPlateParent!.Children;
        for (int i = 0; i < 3; i++) // the upper ones
        {
            var place = ribs[i].WorldAt;
            var edge = ribs[i].ToWorld(new(aside * ribs[i].Get<BoxCollider>()!.Size!.Value.X, 0, 0));
            var finger = play.Press(play.Find<Camera>().ToScreen(edge).AsVector2());
            Assert.False(ribs[i].WorldAt.IsNear(place));
            finger.Release();
        }
    }

    /// <summary>A shape that the model lacks would be missed by nobody.</summary>
    [Fact]
    public void BlistersRiseOnSpringRolls()
    {
        using var play = Cook.Enter("chunjuan", stage: 5);
        play.Wait(2);
        var basket = play.Find<FryerStageSubController>().fryerBasketIngredientParent;
        play.CookUntil(() => basket.Children.Count == 5 && basket.GetBelow<Renderer>()!.Shape("fried") > 50);
    }

    /// <summary>
    /// While it fries the basket is shaken by every stroke that is about as long as the hand's, in any window, also by a finger that
    /// doesn't lift.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 0.04f, 0)]
    [InlineData(1280, 720, 0.16f, 2)]
    [InlineData(600, 960, 0.22f, 2)]
    public void StrokesShakeTheBasket(int width, int height, float length, int least)
    {
        using var play = Cook.Enter("chunjuan", stage: 5);
        Window.Size = new(width, height);
        play.CookUntil(() => Scenes.Active.Named("ShakeUI") != null);
        var basket = play.Find<FryerStageSubController>().fryerBasket.Get<Animator>()!;
        var (middle, way) = (Window.Size / 2, new Vector2(length * Math.Min(width, height) / 2, 0));
        int shaken = 0;
        var finger = play.Press(middle);
        for (int i = 0; i < 100; i++)
        {
            bool was = IsShaking();
            finger.MoveTo(middle + way * MathF.Sin(i * MathF.Tau / 40), 0);
            shaken += !was && IsShaking() ? 1 : 0;
        }
        Assert.InRange(shaken, least, least * 2);

        bool IsShaking() => basket.State().Name == FryerTemplate.Shaking;
    }
}
