using Kitchen.Blocks.Dragging;

namespace Tests.Blocks;

public class PlaneDraggingTests
{
    private static readonly Vector3 start = new(-0.3f, 0, 0);

    /// <summary>Looks down at a worktop with a bowl to the right of the thing that is dragged.</summary>
    private static (Playthrough Play, SceneObject Bowl) Table()
    {
        var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.Pose = new(
            new(0, 2, 0),
            World.Turn(new(90, 0, 0)),
            Vector3.One
        );
        var bowl = SceneObject.Create("bowl");
        bowl.At = new(0.3f, 0, 0);
        bowl.Add(new BallCollider { Radius = 0.1f });
        bowl.Add(new Dish { Place = bowl.Add(new SceneObject("place") { At = new(0, 0.05f, 0), Scale = new(0.5f) }) });
        return (play, bowl);
    }

    private static T Put<T>(T dragging)
        where T : PlaneDragging
    {
        var thing = SceneObject.Create("bread");
        thing.At = start;
        thing.Add(new BallCollider { Radius = 0.08f });
        return thing.Add(dragging);
    }

    [Fact]
    public void WhatIsLetGoFliesBackAndCanBeTakenAgain()
    {
        using var play = Table().Play;
        var bread = Put(new PlaneDragging { Draggable = true });
        bread.BeforeDrag += (_, drag) => drag.Draggaable = play.Game.Time.Now > 1;
        play.Drag("bread", "bowl", 0.3f);
        Assert.True(bread.Object.WorldAt.IsNear(start)); // it was forbidden

        play.Wait(1);
        play.Drag("bread", "bowl", 0.3f);
        Assert.False(bread.Object.WorldAt.IsNear(start));
        Assert.False(bread.CanDrag);
        play.Wait(0.6f);
        Assert.True(bread.CanDrag);
        Assert.True(bread.Object.WorldAt.IsNear(start));
    }

    /// <summary>Also while it is still below the bowl's area.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.2f)]
    public void WhatIsTakenAgainOnItsWayHomeComesAlong(float later)
    {
        using var play = Table().Play;
        var bread = Put(new PlaneDragging { Draggable = true });
        play.Drag("bread", "bowl", 0.3f);
        play.Wait(later);
        play.Press(Scenes.Active.Camera.ToScreen(bread.Object.WorldAt).AsVector2()).MoveTo("bowl", 0.1f).Rest(0.5f);
        Assert.Equal(0.3f, bread.Object.WorldAt.X, 0.05f);
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0, false)]
    [InlineData(0.3f, true)] // the finger is over the bowl only in the frame in which it lifts
    public void FoodDropsIntoTheBowlOnceAndWithoutBeingLetGo(float tweenDuration, bool isFlicked)
    {
        var (play, bowl) = Table();
        using var _ = play;
        var bread = Put(new SingleFoodDragging { Draggable = true, tweenDuration = tweenDuration });
        bread.SetBowl(bowl.Get<IBowl>()!);
        int completed = 0;
        bread.OnComplete += (_, _) => completed++;

        if (isFlicked)
        {
            play.Press("bread");
            play.Game.Hand.Release(0, Scenes.Active.Camera.ToScreen(bowl.WorldAt).AsVector2());
        }
        else
            play.Drag("bread", "bowl", 0.3f);
        play.Wait(1);
        Assert.Equal(1, completed);
        Assert.Equal(bowl, bread.Object.Parent);
        Assert.True(bread.Object.At.IsNear(new(0, 0.05f, 0)));
        Assert.Equal(0.5f, bread.Object.Scale.X, 0.001f);
    }

    /// <summary>What one carries by its end hangs beside the finger. Where the thing itself is seen over its place, it stays.</summary>
    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(0.22f, true)]
    [InlineData(0.05f, false)]
    public void AThingStaysWhereItIsSeenOverItsPlace(float letGoAt, bool stays)
    {
        const float Beside = 0.05f;
        var (play, bowl) = Table();
        using var _ = play;
        var ladle = Put(new IngredientDragDropArea { Draggable = true, targetRegion = bowl.Get<Collider>() });
        int dropped = 0;
        ladle.OnDrop += (_, _) => dropped++;
        var camera = Scenes.Active.Camera;
        play.Swipe(Flat(start.X - Beside), Flat(letGoAt - Beside));
        Assert.Equal(stays ? 1 : 0, dropped);

        Vector2 Flat(float x) => camera.ToScreen(new(x, 0, 0)).AsVector2();
    }

    [Fact]
    public void ALooseCakeFollowsTheFinger()
    {
        using var play = Table().Play;
        SceneObject.Create("table").Add(new FoodDragManager());
        var cake = play.Named("table").Add(new SceneObject("蛋糕") { At = start });
        cake.Add(new BallCollider { Radius = 0.08f });
        play.Drag("蛋糕", "bowl", 0.3f);
        Assert.Equal(0.3f, cake.WorldAt.X, 0.02f);
        Assert.Equal(0, cake.WorldAt.Y, 0.001f);
    }

    private sealed class Dish : Component, IBowl
    {
        public required SceneObject Place { get; init; }

        public void Fill(float level, float duration) { }

        public void Fill(float level) { }

        public void CompletePresentation() { }

        public SceneObject? GetFillPosition(int index) => Place;
    }
}
