using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Stages.BowlFilling;
using Tests.Cooking;

namespace Tests.Stages;

public class BowlTests
{
    /// <summary>Both halves show all layers that the child has laid, one above the other in their order.</summary>
    [Fact]
    public void ACutSandwichShowsItsLayersInTheirOrder()
    {
        using var play = Cook.Enter("SanMingZhi", stage: 4);
        play.CookUntil(() => Scenes.Active.First<ServedSandwich>() != null);

        string[] order = ["toast", "tomato", "tomato", "cheese", "sausage", "sausage", "toast"]; // two lie side by side
        foreach (var half in Scenes.Active.First<ServedSandwich>()!.Places)
            Assert.Equal(
                order.Select(layer => Art.Place($"sandwich_{layer}/sandwich_{layer}").Get<Renderer>()!.Inside),
                half.AllBelow<Renderer>()
                    .Where(piece => piece.Inside != null)
                    .OrderBy(piece => piece.Bounds.Middle.Y)
                    .Select(piece => piece.Inside)
            );
    }

    /// <summary>One hand shows what to carry, and one answer comes to whoever taps the bowl instead.</summary>
    [Theory]
    [InlineData("yancongtan", 3)] // a pan
    [InlineData("YuMiPian", 3)] // a plate
    public void OneHandShowsTheNextPiece(string dish, int stage)
    {
        using var play = Cook.Enter(dish, stage);
        play.Until(() => Scenes.Active.First<PlaneDragging>() is { CanDrag: true });
        play.Wait(1);
        Assert.Single(Scenes.Active.All<IndicationUISetController>());
    }

    /// <summary>For each line there is a new bottle, but a child goes on with the same finger.</summary>
    [Fact]
    public void AFingerThatNeverLiftsSqueezesOutAllTheDressing()
    {
        using var play = Cook.Enter("SanMingZhi", stage: 4);
        play.CookUntil(() => Scenes.Active.First<PutShaLaController>() is { IsOperating: true });
        var dressing = play.Find<PutShaLaController>();
        var finger = play.Press(Window.Size / 2);
        for (int i = 0; i < 9 && !dressing.OperationCompleted; i++)
            finger
                .MoveTo(Window.Size * new Vector2(0.5f, 0.8f), 0.6f)
                .MoveTo(Window.Size * new Vector2(0.5f, 0.3f), 0.6f);
        Assert.True(dressing.OperationCompleted);
    }

    /// <summary>It brings the upper slice, and goes on to the right as soon as the knife is there.</summary>
    [Fact]
    public void TheFingerThatBroughtTheBreadCutsTheSandwich()
    {
        using var play = Cook.Enter("SanMingZhi", stage: 4);
        play.CookUntil(() => Scenes.Active.First<TuSiPianDragging>() is { CanDrag: true });
        play.Wait(1);
        var middle = Window.Size / 2;
        var finger = play.Press(play.Find<TuSiPianDragging>().Object).MoveTo(middle);
        play.Until(() => Scenes.Active.First<CutSanMingZhi>() != null, atMost: 5);
        play.Step(3);
        finger.MoveTo(middle + new Vector2(300, 0));
        Assert.True(play.Find<CutSanMingZhi>().isCut);
    }

    /// <summary>With the other hand on the table, too.</summary>
    [Fact]
    public void TheFingerThatTookTheSandwichCarriesIt()
    {
        using var play = Cook.Enter("SanMingZhi", stage: 4);
        play.CookUntil(() => Scenes.Active.First<DragSanMingZhi>() != null);
        play.Wait(1);
        var sandwich = play.Find<DragSanMingZhi>();
        play.Press(Window.Size * new Vector2(0.5f, 0.05f));
        play.Press(sandwich.Object).MoveTo(Window.Size * new Vector2(0.2f, 0.8f));
        var seen = play.Find<Camera>().ToScreen(sandwich.Cutter.sanmingzhi.WorldAt);
        Assert.InRange(seen.Y / Window.Size.Y, 0.7f, 0.9f);
    }

    /// <summary>Taken while its plate still slides in.</summary>
    [Fact]
    public void AQuickHandBringsTheFirstPiece()
    {
        using var play = Cook.Enter("YuMiPian", stage: 3);
        play.Until(() => Scenes.Active.First<YuMiPianDragging>() != null);
        var (heap, bowl) = (play.Find<YuMiPianDragging>(), play.Find<Kitchen.Stages.BowlFilling.Bowl>().Object);
        play.Wait(0.4f);
        Assert.False(heap.CanDrag);
        play.Press(heap.Object).Rest(0.5f).MoveTo(bowl).Release();
        Assert.False(heap.Object.IsOn);
    }

    /// <summary>Held by its body, its handle or that one's end: it pours as soon as its lip is seen over what it shall fill. Yoghurt doesn't hiss.</summary>
    [Theory]
    [InlineData("yancongtan", 3)]
    [InlineData("MangGuoMuSi", 5, false)]
    [InlineData("HeiJiaoNiuPai", 5)]
    public void ASaucepanPoursWhereverItIsHeld(string dish, int stage, bool isHot = true)
    {
        foreach (float grip in new[] { 0, 0.2f, 0.26f })
        {
            using var play = Cook.Enter(dish, stage);
            play.CookUntil(() => Scenes.Active.First<FryingPan>() is { CanDrag: true });
            play.Wait(1);
            var pan = play.Find<FryingPan>();
            var bowl = Scenes.Active.First<Kitchen.Stages.BowlFilling.Bowl>()!;
            var vessel = pan.Object["saucepan"];
            var from = OnScreen(vessel.ToWorld(new(-grip, 0.08f, 0)));
            var way = OnScreen(bowl.Object.ToWorld(new(0, 0.05f, 0))) - OnScreen(vessel["saucepan_lip"].WorldAt);
            play.Press(from).MoveTo(from + way).Release();
            Assert.False(pan.Draggable, $"held at {grip}");
            Assert.Equal(isHot, Cook.Sounds.Any(sound => sound.Clip!.Name.StartsWith(Sounds.BareKey(Sfx.Hiss))));

            Vector2 OnScreen(Vector3 point) => play.Find<Camera>().ToScreen(point).AsVector2();
        }
    }

    /// <summary>On the way to its plate it is half as large, also in the child's eyes.</summary>
    [Fact]
    public void ACutSandwichIsSmallOnTheFinger()
    {
        using var play = Cook.Enter("SanMingZhi", stage: 4);
        List<float> sizes = [];
        play.CookUntil(() =>
        {
            if (Scenes.Active.First<DragSanMingZhi>()?.Cutter.sanmingzhi is { } sandwich)
                sizes.Add(sandwich.Scale.X / Scenes.Active.First<Camera>()!.ToScreen(sandwich.WorldAt).Z);
            return Scenes.Active.First<ServedSandwich>() != null;
        });
        Assert.InRange(sizes.Max() / sizes.Min(), 1.7f, 2.1f);
    }

    /// <summary>The white layer isn't covered before the pan with the yellow one tips.</summary>
    [Fact]
    public void CreamShowsOnlyOnceItIsPoured()
    {
        using var play = Cook.Enter("MangGuoMuSi", stage: 5);
        play.CookUntil(() => Scenes.Active.First<FryingPan>() is { startLevel: > 0, Draggable: true });
        var cream = Scenes.Active.First<BowlMultiFluids>()!.Object["mousse/mousse_mango"];
        play.Wait(0.1f);
        Assert.Equal(0, cream.Scale.X, 0.001f);
        play.CookUntil(() => Scenes.Active.First<FryingPan>() == null);
        Assert.Equal(1, cream.Scale.X);
    }

    /// <summary>A tap isn't enough, but it may be held down anywhere.</summary>
    [Fact]
    public void AHeldFingerPoursTheSauce()
    {
        using var play = Cook.Enter("HeiJiaoNiuPai", stage: 5);
        play.CookUntil(() => Scenes.Active.First<JiangLiaoDragging>() is { Draggable: true });
        var bottle = Scenes.Active.First<JiangLiaoDragging>()!;
        var corner = Window.Size * 0.1f;

        play.Press(corner).Release();
        play.Wait(1);
        Assert.True(bottle.Draggable);
        play.Press(corner).Rest(0.1f).Release();
        Assert.False(bottle.Draggable);
        play.Wait(1);
        Assert.Contains(Cook.Sounds, sound => sound.Clip!.Name.StartsWith(Sounds.BareKey(Sfx.SaucePours)));
        play.Until(() => bottle == null || !bottle.Object.IsOn, atMost: 4);
    }

    [Theory]
    [InlineData(DishesType.YuMiPian, true)]
    [InlineData(DishesType.YuMiPian, false)]
    [InlineData(DishesType.chaodan, true)]
    public void WhatIsMissingIsNamedAndTheChildGoesOn(DishesType dish, bool hasBowl)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true });
        Templates.Add("tests/bowl", Board);
        List<string> log = [];
        Log.Written += entry => log.Add(entry.Text);
        var stage = SceneObject.Create("stage");
        stage.Add(
            new BowlFillingStageController
            {
                centerTransform = stage.Add(new SceneObject("center")),
                draggingPlane = stage,
                dataModel = new()
                {
                    dishes =
                    [
                        new()
                        {
                            dishName = DishesType.YuMiPian,
                            bowlTemplate = hasBowl ? "tests/bowl" : "tests/nowhere",
                            steps = ["tests/nothing"],
                        },
                    ],
                },
            }
        );
        int completed = 0;
        stage.Get<CookingStageInterface>()!.StartStage(dish, 0, () => completed++);
        play.Wait(5);
        Assert.Equal(1, completed);
        string missing =
            dish != DishesType.YuMiPian ? $"{dish}"
            : hasBowl ? "tests/nothing"
            : "tests/nowhere";
        Assert.Contains(log, line => line.Contains(missing));

        static SceneObject Board()
        {
            var board = new SceneObject("board");
            board.Add(
                new Kitchen.Stages.BowlFilling.Bowl { completeFx = board.Add(new Particles { StartsAlone = false }) }
            );
            return board;
        }
    }
}
