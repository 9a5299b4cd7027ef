using Kitchen.Blocks.Ropes;
using Kitchen.Blocks.Scatter;
using Kitchen.Stages.Stirring;
using Tests.Cooking;
using Tests.Drawing;

namespace Tests.Stages;

/// <summary>What developers once tried out still works.</summary>
public class TrialTests
{
    /// <summary>Behind the round window one stage makes room for the next; in the end the kitchen is as it was.</summary>
    [Fact]
    public void TheSimulatorCooksADish()
    {
        using var play = new Playthrough(new GameOptions { Seed = 1, IsForDevelopers = true });
        Kelvo.Zanbo.AppInitializer.Initialize(Kelvo.Product.StartUp.Steps());
        Scenes.Load(Trials.Simulator);
        play.Step(2);
        var simulator = play.Find<CookingProcessSimulation>();
        play.CookUntil(() => simulator.currentStageIndex == 3, atMost: 240);
        Assert.Equal(3, simulator.stageList.Count);

        play.Wait(2);
        Assert.False(ControlUV.Ins!.plane.Object.IsOn);
        Assert.Empty(Scenes.Active.All<CookingStageBaseController>(withInactive: true));
        Assert.DoesNotContain(Cook.Sounds, sound => sound.Loop);
    }

    [Fact]
    public void TheKnifeCutsOffASlice()
    {
        using var play = new Playthrough(Trials.KnifeRig());
        var rig = play.Find<IngredientCutController>();
        var whole = rig.currentIngredient;
        play.Until(() => rig.ingredientComponentCount == 1, atMost: 3);
        var slice = play.Named("Component0");
        Assert.True(whole.IsLeaving || whole == null);
        Assert.Equal(rig.Object, rig.currentIngredient.Parent);
        Assert.InRange(
            rig.currentIngredient.Get<Renderer>()!.Bounds.Low.X - slice.Get<Renderer>()!.Bounds.High.X,
            -0.01f,
            0.01f
        );
        play.Wait(1);
        Assert.Equal(-0.08f, slice.WorldAt.X, 0.01f);
        Assert.Null(slice.Get<MeshCutter>());
    }

    /// <summary>From whatever side it falls: in the end it hangs down, no longer than before.</summary>
    [Theory]
    [InlineData(false, 12, 0.1f)]
    [InlineData(true, 40, 1)]
    public void ARopeHangs(bool makesItsOwn, int segments, float distance)
    {
        var room = Trials.Rope();
        if (makesItsOwn)
        {
            room["rope"].Name = "other";
            var rope = room.Add(new SceneObject("rope") { Angles = new(0, 0, 10) });
            rope.Add(new Body { IsHeld = true });
            rope.Add(new RopeTest { ropeSeg = () => Trials.Segment(distance) });
        }
        using var play = new Playthrough(room);
        play.Wait(5);
        var above = room["rope"];
        for (int i = 0; i < segments; i++)
        {
            var segment = room["rope"][$"seg{i}"];
            if (i > 0)
                Assert.Equal(distance, Vector3.Distance(above.WorldAt, segment.WorldAt), 0.3f * distance);
            above = segment;
        }
        Assert.True(above.WorldAt.Y < -0.8f * distance * (segments - 1));
    }

    [Fact]
    public void SprinklesLieOnTheFoodAndNowhereElse()
    {
        var room = Trials.Sprinkled();
        using var play = new Playthrough(room);
        var rain = play.Find<RandomObjectOnMeshGenerator>();
        play.Step(3);
        rain.StartGeneratingObjects(); // anew
        rain.PauseGeneratingObjects();
        play.Step(5);
        Assert.InRange(rain.randomObjectParent.Children.Count, 20, 30); // some rays pass below it
        rain.ResumeGeneratingObjects();
        play.Step(20);

        var food = rain.Object.Get<Renderer>()!.Bounds;
        Assert.InRange(rain.randomObjectParent.Children.Count, 200, 300);
        Assert.All(
            rain.randomObjectParent.Children,
            one => Assert.True((food with { Size = food.Size * 1.01f }).Contains(one.WorldAt))
        );
    }

    [Fact]
    public void TheFlipBookOpensAndTurns()
    {
        using var play = new Playthrough(Trials.FlipBook(), new GameOptions { IsForDevelopers = true });
        var book = play.Find<TestBook>();
        play.Press(Key.Right);
        Assert.Equal("open", book.Object.Get<Animator>()!.State().Name);
        play.Tap("cover");
        play.Until(() => book.IsOpen, atMost: 3);
        play.Press(Key.Right);
        play.Wait(0.3f);
        Assert.InRange(book.Object["leaf"].Angles.Z, 181, 359);
    }

    [Fact]
    public void AFingerStirsOnlyWhereTheContainerIs()
    {
        var stage = new SceneObject("stage");
        stage.Add(new SceneObject("Container")).Add(new SceneObject("MainContainer")).Add(new BallCollider());
        foreach (string name in (string[])["StirToolParent", "StirTargetParent", "StirResultParent"])
            stage.Add(new SceneObject(name));
        stage.Add(new SceneObject("MovingSphere") { IsOn = false });
        stage.Add(new SceneObject("camera_stage") { At = new(0, 0, -3) }).Add(new Camera { IsMain = true });
        var stirring = stage.Add(new IngredientStirController { stirDistanceMultiplier = new(2, 3) });
        using var play = new Playthrough(stage);

        var finger = play.Press(Window.Size * 0.02f);
        stirring.RestartStir(default);
        stirring.OnStir(1, 1);
        Assert.Equal((false, Vector3.Zero), (stirring.isCurrentlyStiring, stirring.movingSpherePosition));
        finger.Release();

        finger = play.Press(Window.Size / 2);
        stirring.RestartStir(default);
        stirring.OnStir(verticalDistance: 1, horizontalDistance: 10);
        Assert.True(stirring.movingSpherePosition.IsNear(new(20, 0, 2.5f)), $"{stirring.movingSpherePosition}");
        Assert.True(stirring.movingSphere.IsOn);
        finger.Release();
        stirring.EndStir(default);
        Assert.False(stirring.movingSphere.IsOn);
    }

    /// <summary>Each time anew.</summary>
    [Fact]
    public void ParticlesComeLateAndGoByThemselves()
    {
        using var play = new Playthrough(new SceneObject("stage"));
        var smoke = SceneObject.Create("smoke");
        var seen = smoke.Add(new Particles { StartsAlone = false });
        smoke.Add(new DelayPlay { delayTime = 1, duringTime = 3 });
        for (int i = 0; i < 2; i++)
        {
            smoke.IsOn = true;
            play.Wait(0.9f);
            Assert.False(seen.IsPlaying);
            play.Wait(0.2f);
            Assert.True(seen.IsPlaying);
            play.Wait(1.7f);
            Assert.True(smoke.IsOn);
            play.Wait(0.3f);
            Assert.False(smoke.IsOn);
        }
    }

    [Theory]
    [InlineData(0.6f, 90, 0.2f, true)] // 1.2 pictures on, and half round
    [InlineData(0, 90, 0, false)] // it turns only while it glides
    public void APictureGlidesRoundItsThing(float speed, float turn, float offset, bool isTurned)
    {
        var room = Trials.Sprinkled();
        var seen = room["tomato"].Get<Renderer>()!;
        room["tomato"].Add(new UV_Animation_N { USpeed = speed, WSpeed = turn });
        var first = seen.Mesh.Vertices[0].Uv;
        using var play = new Playthrough(room);
        play.Wait(2);
        Assert.Equal(offset, seen.Material.ImageOffset.X, 0.02f);
        var expected = isTurned ? Vector2.One - first : first;
        Assert.InRange(Vector2.Distance(expected, seen.Mesh.Vertices[0].Uv), 0, 0.05f);
    }
}
