namespace Tests.Blocks;

public class RefusalTests
{
    private const int Mouse = 0,
        Palm = 5;
    private static readonly Vector2 edge = new(60, 50);

    public enum Stroke
    {
        Succeeds,
        SucceedsAsItLifts, // a fast one is understood a frame later
        InVain,
        StillDown, // a saw goes to and fro
        BegunBeforeTheStep,
        OfTheOtherHand,
        HandThatLies,
    }

    /// <summary>Only a finger that has lifted, all by itself, from a stroke that it began here, is told that this wasn't it.</summary>
    [Theory]
    [InlineData(Stroke.Succeeds, false)]
    [InlineData(Stroke.SucceedsAsItLifts, false)]
    [InlineData(Stroke.InVain, true)]
    [InlineData(Stroke.StillDown, false)]
    [InlineData(Stroke.BegunBeforeTheStep, false)]
    [InlineData(Stroke.OfTheOtherHand, false)]
    [InlineData(Stroke.HandThatLies, false)]
    public void AStrokeInVainIsAnswered(Stroke stroke, bool isAnswered)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var refusal = Refusal.On(SceneObject.Create("leaf"));
        int answers = 0;
        refusal.Quiver = () => answers++;
        var hand = play.Game.Hand;
        int finger = stroke == Stroke.HandThatLies ? Palm : Mouse;
        var at = stroke == Stroke.HandThatLies ? edge : Window.Size / 2;

        if (stroke == Stroke.OfTheOtherHand)
        {
            hand.Press(Palm, edge);
            play.Step();
            hand.Move(Palm, edge + new Vector2(100, 0)); // it plays, too
            play.Step();
        }
        hand.Press(finger, at);
        play.Step();
        if (stroke == Stroke.BegunBeforeTheStep)
        {
            Pointer.BeginAnew();
            play.Step(2);
            hand.Move(finger, at + new Vector2(100, 0));
            play.Step(2);
        }
        refusal.Begin();
        play.Wait(stroke == Stroke.HandThatLies ? 3 : 0.2f);
        if (stroke == Stroke.Succeeds)
            refusal.Succeeded();
        play.Wait(0.2f);
        Assert.Equal(0, answers);

        if (stroke != Stroke.StillDown)
            hand.Release(finger, at);
        play.Step();
        if (stroke == Stroke.SucceedsAsItLifts)
            refusal.Succeeded();
        play.Wait(0.2f);
        Assert.Equal(isAnswered ? 1 : 0, answers);
    }

    /// <summary>What only stands about answers a tap itself, until it becomes part of the work as the bowl with the eggs does.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATapOnAToyIsNotInVain(bool isToy)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var bowl = SceneObject.Create("bowl");
        Wobble.On(bowl);
        if (!isToy)
            bowl.Get<Wobble>()!.Destroy();
        play.Step(2);
        var refusal = Refusal.On(bowl);
        int answers = 0;
        refusal.Quiver = () => answers++;

        var finger = play.Press(Window.Size / 2);
        refusal.BeginAnywhere();
        finger.Release();
        play.Wait(0.2f);
        Assert.Equal(isToy ? 0 : 1, answers);
    }
}
