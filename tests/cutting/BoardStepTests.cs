/*
 * Plays single steps of the cutting board through a simulated child, with fingers, windows and
 * frame times that real players might bring. With puts a short procedure in place of a dish's own,
 * while Child.With plays an ingredient from the game's data. A test then waits for a line or a
 * hint, cuts, presses or drags, lets some time pass and looks at the pieces, the bowl or the
 * complaints. The waits matter, because slices, plates and carried food move over several frames
 * and are checked where they come to rest.
 */
using System.Xml.Linq;
using Kitchen.Blocks.Fx;

namespace Tests.Cutting;

/// <summary>Steps that other dishes will need, played with plain shapes.</summary>
public class BoardStepTests
{
    private const string Folder = CuttingBoardSubController.resourcesParentDirPath;
    /// <summary>
    /// Put in front of other steps, so those that follow must count on from Step1.
    /// </summary>
    private const string Sausage = """
        <Step0 type="LoadIngredient" prefab="XiangChang" localScale="1,1,1" localRotation="0,0,0">
          <Components><CapRegion start="0,0" size="1,1"/><MeshCutter/></Components>
        </Step0>
        """;

    /// <summary>
    /// Registers makers rather than finished objects, so each load gets shapes that no earlier test
    /// has moved.
    /// </summary>
    static BoardStepTests()
    {
        Templates.Add($"{Folder}/TestSlices", () => Parts("Part0", "Part1", "Part2", "Part3"));
        Templates.Add($"{Folder}/TestPlate", Plate);
    }

    private static SceneObject Parts(params string[] names)
    {
        var whole = new SceneObject("parts");
        // Parts stand 0.03 apart along x, at 0, 0.03, 0.06 and 0.09, and are held until a cut
        // frees them.
        for (int i = 0; i < names.Length; i++)
            Part(whole, names[i], i * 0.03f).Add(new Body { IsHeld = true });
        return whole;
    }

    private static SceneObject Part(SceneObject whole, string name, float x)
    {
        var part = whole.Add(new SceneObject(name) { At = new(x, 0, 0) });
        part.Add(new Renderer { Mesh = Engine.Tests.Shapes.Box(new(0.025f, 0.08f, 0.08f)) });
        part.Add(new MeshCollider());
        return part;
    }

    private static SceneObject Plate()
    {
        var plate = new SceneObject("plate");
        plate.Add(new BoxCollider { Size = new(0.3f, 0.01f, 0.2f), Middle = new(0, -0.06f, 0) });
        // Slides in from 0.8 to 0.1 in a tenth of a second. A test later expects the plate back at
        // 0.8.
        plate.Add(
            new QPVMTweenPosition
            {
                duration = 0.1f,
                fromValue = new(0.8f, 0, 0),
                toValue = new(0.1f, 0, 0),
            }
        );
        for (int i = 0; i < 2; i++)
        {
            var piece = plate.Add(new SceneObject($"shrimp{i}") { At = new(i * 0.1f - 0.05f, 0, 0) });
            // The tag sits on the inner model, while the piece that is taken is its parent.
            Part(piece, "model", 0).Tag = "Ingredient";
        }
        return plate;
    }

    private static Child With(string steps) =>
        new(
            DishesType.ChaoFan,
            procedures =>
            {
                // Parse needs a single root, so the steps are wrapped in an ingredient of their
                // own.
                procedures.Element("Ingredients")!.Add(XElement.Parse($"<Test>{steps}</Test>"));
                // The test ingredient becomes the only one of the dish, so nothing else comes to
                // the board before or after it.
                procedures
                    .Element("DishProcedure")!
                    .Element("ChaoFan")!
                    .ReplaceAll(new XElement("Ingredient0", new XAttribute("name", "Test")));
            }
        );

    [Fact]
    public void ReadyMadeSlicesComeOffOneAfterTheOther()
    {
        using var child = With(
            """
            <Step0 type="LoadIngredient" prefab="TestSlices" localScale="1,1,1" localRotation="0,0,0"/>
            <Step1 type="FalseCut">
              <Cutline0 tipPosition="0.015,0,0.1" endPosition="0.015,0,-0.1"/>
              <Cutline1 tipPosition="0.045,0,0.1" endPosition="0.045,0,-0.1"/>
            </Step1>
            <Step2 type="Wait" time="9"/>
            """
        );
        // The lines at 0.015 and 0.045 lie midway between the first three parts. Two cuts
        // therefore have to deal with four parts.
        child.WaitForLine();
        child.Cut();
        child.Play.Wait(0.6f);
        Assert.Equal(-0.1f, Slice(0).At.X, 0.01f);
        // The first cut may free only the part before its line.
        Assert.True(Slice(1).Get<Body>()!.IsHeld);
        child.Cut();
        child.Play.Wait(0.6f);
        // It starts at 0.03 and is pushed about 0.075 to the left, hence the wide tolerance around
        // -0.045.
        Assert.Equal(0.03f - 0.075f, Slice(1).At.X, 0.03f); // it may tumble already
        Assert.All(child.Pieces, piece => Assert.False(piece.Get<Body>()!.IsHeld)); // the rest as well

        SceneObject Slice(int number) => child.Play.Named($"Part{number}");
    }

    [Fact]
    public void APepperFallsIntoItsHalves()
    {
        using var child = With(
            """
            <Step0 type="LoadIngredient" prefab="HongJiao" localScale="1,1,1" localRotation="0,0,0"/>
            <Step1 type="Cutline" from="0.015,0,0.1" to="0.015,0,-0.1"/>
            <Step2 type="Wait" time="9"/>
            """
        );
        child.WaitForLine();
        child.Cut();
        child.Play.Wait(0.2f);
        // This model brings its halves along, so the cut must give these two by name and not
        // slices of the whole.
        Assert.Equal(["red_pepper_half_0", "red_pepper_half_1"], child.Pieces.Select(piece => piece.Name));
        Assert.All(child.Pieces, piece => Assert.False(piece.Get<Body>()!.IsHeld));
    }

    /// <summary>Tip and end come off first, whatever is left to slice.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 3)]
    public void TipAndEndAreNoSlices(int slices, int cuts)
    {
        using var child = With(
            $"""
            {Sausage}
            <Step1 type="ChopCut" targetChopCount="{slices}" chopTip="true" chopEnd="true" tipPosition="-0.1,0,0" endPosition="0.1,0,0"/>
            <Step2 type="Wait" time="9"/>
            """
        );
        // One slice and two slices both take three cuts here, tip and end included. WaitForLine
        // fails the test if a line doesn't come.
        for (int i = 0; i < cuts; i++)
        {
            child.WaitForLine();
            child.Cut();
            child.Play.Wait(0.3f);
        }
        // No line may be left over once the last cut is done.
        Assert.Null(Scenes.Active.First<CutStrip>());
        Assert.Empty(child.Complaints);
    }

    /// <summary>To the left the knife waits; to the right it goes through, and the step is over.</summary>
    [Fact]
    public void ASandwichIsHalvedInOneSwipe()
    {
        using var child = With(
            $"""
            {Sausage}
            <Step1 type="CutSanMingZhi" from="0,0.1,0.1" to="0,0.1,-0.1">
              <Tool prefab="XiaoDao" localPosition="0,0.05,0.1" localScale="1,1,1" localRotation="0,0,0"/>
            </Step1>
            """
        );
        child.Play.Wait(3);
        // Ends where the next swipe begins, so the two differ only in direction.
        child.Play.Swipe(new Vector2(900, 400), new Vector2(500, 400), 0.2f);
        child.Play.Wait(2);
        Assert.Equal(0, child.Completed);
        // Still whole: the wrong way must neither cut nor finish the step.
        Assert.Single(child.Pieces);
        child.Play.Swipe(new Vector2(500, 400), new Vector2(900, 400), 0.2f);
        child.Play.Until(() => child.Completed == 1, atMost: 8);
        Assert.Equal(2, child.Pieces.Count);
    }

    [Fact]
    public void APartWaitsAsideWhileTheRestIsCut()
    {
        using var child = With(
            $"""
            {Sausage}
            <Step1 type="Cutline" from="0,0,0.1" to="0,0,-0.1" noMovement="1"/>
            <Step2 type="CacheLast">
              <First setAsCurrentIngredient="1"/>
              <Last><QPVMTweenPosition to="0.9,0,0" time="0.3" delay="0.4"/></Last>
            </Step2>
            <Step3 type="ChopCut" targetChopCount="3" chopTip="false" chopEnd="false" tipPosition="-0.18,0,0" endPosition="0,0,0"/>
            <Step4 type="RetrieveCacher" cachedIndex="0"><QPVMTweenPosition to="0.1,0,0" time="0.3" delay="0"/></Step4>
            <Step5 type="Wait" time="9"/>
            """
        );
        child.WaitForLine();
        child.Cut();
        child.Play.Wait(0.3f);
        // Kept as an object, because it leaves the cacher when it is fetched back and is checked
        // again then.
        var aside = Assert.Single(child.Play.Named("IngredientCacher").Children);
        child.WaitForLine();
        // The move of 0.3 seconds begins after 0.4, and the next line may come only when the part
        // is out of the way.
        Assert.Equal(0.9f, aside.At.X, 0.001f);
        child.Cut();
        child.Play.Wait(0.3f);
        // Three slices need two cuts. With the part that returns, four pieces lie on the board.
        child.Cut();
        child.Play.Wait(0.6f);
        Assert.Equal(4, child.Pieces.Count);
        // Back at the place the last tween names, although the cutting in between worked on the
        // other half.
        Assert.Equal(0.1f, aside.At.X, 0.001f);
    }

    [Fact]
    public void TheChildTakesOneFromThePlate()
    {
        using var child = With("""<Step0 type="LoadPlate" prefab="TestPlate"/><Step1 type="Wait" time="9"/>""");
        child.Play.Until(() => Scenes.Active.Named("shrimp0") != null, 5);
        // Longer than the plate's tenth of a second, so the shrimp's resting pose is read when
        // nothing moves any more.
        child.Play.Wait(0.3f);
        var (taken, left) = (child.Play.Named("shrimp0"), child.Play.Named("shrimp1"));
        var home = taken.Pose;
        // Let go over its neighbour, it counts as not taken and must be home a frame later.
        child.Play.Press(taken).MoveTo(left, 0.1f).Release(); // still over the plate
        child.Play.Step();
        Assert.Equal(home, taken.Pose);

        child.Play.Press(taken).MoveTo(new Vector2(200, 300), 0.2f).Release();
        child.Play.Wait(0.3f);
        Assert.Equal([taken], child.Pieces);
        // One shrimp is enough, so the plate leaves for the place it came from with the other
        // still on it.
        Assert.Equal(0.8f, child.Play.Named("TestPlate(Clone)").At.X, 0.001f);
    }

    /// <summary>Out of the widest picture, also when a quick child takes the last shrimp while the plate still comes.</summary>
    [Fact]
    public void TheEmptyPlateLeaves()
    {
        using var child = Child.With("XiaPlate", DishesType.YaoGuoXiaRen);
        var copycat = Scenes.Active.Add(new SceneObject("copycat"));
        // Plays in the child's stead until four shrimps are in the bowl, then is removed so that
        // the test itself can take the last.
        copycat.Add(new Kitchen.Testing.Copycat { IsQuick = true });
        child.Play.Wait(3);
        child.Play.Until(() => child.Bowl.Children.Count == 4, atMost: 60);
        copycat.DestroyNow();
        var plate = child.Play.Named("XiaPlate(Clone)");
        // Catches the plate on its way, before it has reached its place at the left.
        child.Play.Until(() => plate.At.X > -0.4f, atMost: 5);
        // Only the remaining shrimp has an Animator; Single would throw if the copycat had left
        // more than one.
        var last = plate.Children.Single(one => one.Get<Animator>() != null);
        child.Play.Press(last).MoveTo(Window.Size * new Vector2(0.6f, 0.4f), 0.1f).Release();
        child.Play.Wait(2);
        Assert.Single(child.Pieces);
        // Widened only after the plate has gone, because a place outside a narrow picture may lie
        // inside a wide one.
        Window.Size = new(2100, 900);
        child.Play.Step(2);
        // Checks each corner of the plate's mesh, since its middle could be outside while the rim
        // still shows. Left of the picture means a screen X below zero.
        Assert.All(
            plate.Children[0].Get<Renderer>()!.Mesh.Vertices,
            point => Assert.True(Scenes.Active.Camera.ToScreen(plate.Children[0].ToWorld(point.At)).X < 0)
        );
    }

    [Fact]
    public void WhatMissesTheBowlFliesBack()
    {
        using var child = With(
            $"""
            {Sausage}
            <Step1 type="ChopCut" targetChopCount="4" chopTip="false" chopEnd="false" tipPosition="-0.18,0,0" endPosition="0.18,0,0"/>
            <Step2 type="ResultPlate" useChoppedModel=""/>
            """
        );
        // DoNext plays one cut or move at a time, and the drag hint appears after the last.
        while (Scenes.Active.Named("DragUI") == null)
            child.DoNext();
        child.Play.Wait(1.5f);
        // ToArray reads the places now. A lazy query would read them after the flight, and the
        // comparison would prove nothing.
        var lay = child.Pieces.Select(piece => piece.WorldAt).ToArray();
        var finger = child.Play.Press(Window.Size / 2).MoveTo(new Vector2(300, 100), 0.2f);
        // On the finger the food shrinks to half its size, which other tests use to tell whether
        // it was taken.
        Assert.All(child.Pieces, piece => Assert.Equal(0.5f, piece.WorldScale.X, 0.001f));
        finger.Release();
        child.Play.Wait(0.5f);
        Assert.All(
            child.Pieces.Zip(lay),
            pair => Assert.InRange(Vector3.Distance(pair.First.WorldAt, pair.Second), 0, 0.01f)
        );

        // The failed try must leave the food ready to be taken again, with all four slices.
        child.CarryToTheBowl();
        child.Play.Wait(0.3f);
        Assert.Equal(4, child.Bowl.Children.Count);
    }

    /// <summary>
    /// A press on the board or right beside it takes the food, one at the picture's edge doesn't: there a hand may lie. The food
    /// only quivers then, when it lifts. On the finger it never sinks below the board.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 0.5f, 0.4f, true)]
    [InlineData(1280, 720, 0.3f, 0.7f, true)] // just behind the board
    [InlineData(1280, 720, 0.5f, 0.95f, false)]
    [InlineData(1280, 720, 0.02f, 0.5f, false)]
    [InlineData(1280, 720, 0.98f, 0.6f, false)]
    [InlineData(768, 1024, 0.5f, 0.1f, true)]
    public void OnlyThatTakesTheFoodWhichIsMeantForIt(int width, int height, float x, float y, bool takes)
    {
        using var child = Child.With("MianBao", DishesType.yancongtan);
        Window.Size = new(width, height);
        // The condition itself plays on: each check that finds nothing to carry makes the child do
        // its next step. It also ends when there is nothing left to do.
        child.Play.Until(() => child.HasToCarry || !child.DoNext(), 30);
        child.Play.Wait(1.5f);
        var finger = child.Play.Press(Window.Size * new Vector2(x, y)).Rest(0.3f);
        // Half size shows that the press took the food, full size that it was ignored.
        Assert.Equal(takes ? 0.5f : 1, child.Play.Named("IngredientComponentsParent").Scale.X, 0.001f);
        // Almost to the lower edge of the picture, where food that simply followed the finger
        // would sink into the board.
        finger.MoveTo(Window.Size * new Vector2(0.6f, 0.02f), 0.2f).Rest(0.2f);
        float lowest = child.Pieces.Min(piece => piece.Around!.Value.Low.Y);
        // The height matters only for food that was taken.
        Assert.True(!takes || lowest > child.Play.Named("Board").Get<BoxCollider>()!.Bounds.High.Y);
        finger.Release();
        child.Play.Step(3);
        // Aside is set while a piece quivers. Taken food must not quiver on release, and refused
        // food must.
        Assert.Equal(takes, child.Pieces.All(piece => piece.Get<Renderer>()!.Aside == default));
    }

    /// <summary>Who saws on after the last cut carries the food without lifting the finger.</summary>
    [Fact]
    public void ABusyFingerTakesTheFood()
    {
        using var child = Child.With("MianBao", DishesType.yancongtan);
        child.WaitForLine();
        // This press lasts through all the strokes and the carrying; the release comes only over
        // the bowl.
        var finger = child.Play.Press(child.At(0, 0));
        // Three strokes forward, each returning a little, so the finger is still busy when the
        // last cut ends.
        for (int cut = 0; cut < 3; cut++)
            finger.MoveTo(child.At(0, 0), 0.1f).MoveTo(child.At(0, 1), 0.2f).MoveTo(child.At(0, 0.9f), 0.1f);
        child.Play.Until(() => child.HasToCarry, 3);
        child.Play.Wait(0.5f);
        // A finger that just stays down has not taken the food yet. It does so with its next
        // movement.
        Assert.Equal(1, child.Play.Named("IngredientComponentsParent").Scale.X, 0.001f);
        finger.MoveTo("IngredientContainer", 0.3f).Release();
        child.Play.Wait(0.5f);
        Assert.Equal(2, child.Bowl.Children.Count);
    }

    /// <summary>The window changes while the food hangs on the finger.</summary>
    [Fact]
    public void TheHandStillBeginsAtTheFood()
    {
        using var child = Child.With("DouFu", DishesType.doufu);
        child.Play.Until(() => Scenes.Active.Named("DragUI") != null || !child.DoNext(), 30);
        child.Play.Wait(1);
        var finger = child.Play.Press(Window.Size / 2).MoveTo(new Vector2(30, 300), 0.2f);
        // A new size shifts everything on the screen, so places remembered from before the change
        // no longer fit.
        Window.Size = new(1024, 768);
        finger.Rest(0.1f).Release();
        child.Play.Wait(1);
        // Follows the hint as it is drawn, and so gets stuck if the hand begins beside the food.
        child.FollowTheHand();
    }

    /// <summary>Hands that never rest cut as many slices as there are.</summary>
    [Theory]
    [InlineData(0.045f)]
    [InlineData(0.08f)]
    public void NobodyCutsOnAfterTheLastSlice(float stroke)
    {
        using var child = Child.With("BaiRou", DishesType.SuanNiBaiRou, earlierVisits: 1);
        // Strokes go on for twelve seconds of real time, long after the last slice. The test
        // asserts nothing itself and fails only through an exception from the play.
        for (float end = Time.Real + 12; Time.Real < end; )
            child.Play.Swipe(new Vector2(400, 300), new Vector2(900, 300), stroke);
    }

    /// <summary>
    /// What isn't asked for is answered: the food quivers. A tremor as the finger lifts changes nothing: the last real movement
    /// decides.
    /// </summary>
    [Theory]
    [InlineData("YouYu", -300, 0, 0, true)]
    [InlineData("YouYu", 300, 0, -2, false)]
    [InlineData("YouYu", 300, 0, -200, true)]
    [InlineData("BaiCai", 0, 200, 0, true)]
    [InlineData("BaiCai", 0, -200, 0, false)]
    [InlineData("BaiRou", -300, 0, 0, true)]
    [InlineData("BaiRou", 300, 0, 0, false)]
    [InlineData("HuLuoBoSi", -300, 0, 0, true)]
    [InlineData("HuLuoBoSi", 0, -200, 0, false)]
    [InlineData("NaiLao", -300, 0, 0, true)]
    [InlineData("NaiLao", 0, -200, 0, false)]
    public void TheFoodRefusesTheWrongWay(string food, int x, int y, int back, bool refuses)
    {
        // The pork belongs to another dish and is played as on a second visit.
        bool isPork = food == "BaiRou";
        using var child = isPork ? Child.With(food, DishesType.SuanNiBaiRou, 1) : Child.With(food, DishesType.ChaoFan);
        child.Play.Wait(1);
        child.Play.Until(() => child.Pieces.Count > 0, 5);
        child.Play.Wait(food == "HuLuoBoSi" ? 2.5f : 1); // its grater comes
        // Taken before the stroke, because a stroke the right way may cut it or finish the step.
        var whole = child.Play.Find<CuttingBoardSubController>().currentIngredient!;
        var from = Window.Size / 2;
        var finger = child.Play.Press(from).MoveTo(from + new Vector2(x, y), 0.2f);
        // With -2 the finger only trembles and the stroke to the right still counts. With -200 it
        // ends 100 to the right of its start, yet is refused, because its last real movement went
        // left.
        finger.MoveTo(from + new Vector2(x + back, y), 0.1f).Rest(0.1f);
        // While the finger is down the child may still change direction, so the answer must wait
        // for the release.
        Assert.False(Quivers());
        finger.Release();
        child.Play.Step(4);
        Assert.Equal(refuses, Quivers());

        // Food that was cut up or removed no longer exists, and that counts as not quivering.
        bool Quivers() => whole.Alive()?.AllBelow<Renderer>().Any(one => one.Aside != default) == true;
    }

    public enum Rubbing
    {
        UpAndDown,
        OnlyDown, // it lifts, and begins again where it began
        OnlyUpAndBack, // from below
        Askew,
        Slowly, // the computer: five pictures a second
    }

    /// <summary>100 pixels are enough, wherever on the food and however a child rubs: each stroke down takes something off.</summary>
    [Theory]
    [InlineData("HuLuoBoSi", Rubbing.UpAndDown)]
    [InlineData("HuLuoBoSi", Rubbing.OnlyDown)]
    [InlineData("HuLuoBoSi", Rubbing.OnlyUpAndBack)]
    [InlineData("HuLuoBoSi", Rubbing.Askew)]
    [InlineData("HuLuoBoSi", Rubbing.Slowly)]
    [InlineData("NaiLao", Rubbing.UpAndDown)]
    [InlineData("NaiLao", Rubbing.OnlyDown)]
    [InlineData("NaiLao", Rubbing.OnlyUpAndBack)]
    [InlineData("NaiLao", Rubbing.Slowly)]
    public void AnyRubbingGrates(string food, Rubbing rubbing)
    {
        using var child = Child.With(food, DishesType.ChaoFan);
        bool isCarrot = food == "HuLuoBoSi";
        // At 0.2 seconds a frame, a movement of 0.4 seconds is seen in only two steps.
        if (rubbing == Rubbing.Slowly)
            child.Play.FrameTime = 0.2f;
        child.Play.Until(() => Scenes.Active.First<Grater>() != null, atMost: 8);
        child.Play.Wait(2);
        // The screen's Y grows upward, so -100 is a stroke down. Coming from below, the first
        // movement goes up and the return is the stroke that grates.
        var way = new Vector2(rubbing == Rubbing.Askew ? 90 : 0, rubbing == Rubbing.OnlyUpAndBack ? 100 : -100);
        // Starts wherever the food is drawn, so the test doesn't depend on the camera or the
        // window.
        var at = Scenes.Active.Camera.ToScreen(Scenes.Active.First<MeshCutter>()!.Object.WorldAt).AsVector2();
        var finger = child.Play.Press(at);
        for (int stroke = 0; stroke < 3; stroke++)
        {
            finger.MoveTo(at + way, 0.4f);
            // Lifting below and pressing again at the start leaves out the way up, which must not
            // be needed for the next stroke.
            if (rubbing == Rubbing.OnlyDown)
            {
                finger.Release();
                child.Play.Wait(0.3f);
                child.Play.Press(at);
            }
            finger.MoveTo(at, 0.4f);
        }
        finger.Release();
        child.Play.Step();
        // Three strokes give the carrot three shreds, four pieces with itself. Cheese gives four a
        // stroke, so twelve.
        Assert.Equal(isCarrot ? 3 + 1 : 3 * 4, child.Pieces.Count); // and the carrot itself
    }

    /// <summary>However fast a hand rubs, it grates as much as the dish needs.</summary>
    [Fact]
    public void NobodyGratesTheLastBit()
    {
        using var child = Child.With("NaiLao", DishesType.ChaoFan);
        child.Play.Until(() => Scenes.Active.First<CuttingBoardShredIngredientController>() != null, atMost: 5);
        child.Play.Wait(1);
        var cheese = child.Play.Find<CuttingBoardShredIngredientController>().currentIngredient;
        var finger = child.Play.Press(cheese);
        // Jumps between the lower and the upper edge without any time passing in between, sixty
        // times, which is far more than the dish needs.
        for (int i = 0; i < 60; i++)
            finger.MoveTo(Window.Size * new Vector2(0.5f, i % 2), 0);
        finger.Release();
        // A controller that went on grating after its last bit would complain in the log.
        Assert.Empty(child.Complaints);
    }

    /// <summary>A slice that has rolled off the table comes along, too.</summary>
    [Fact]
    public void NothingGetsLost()
    {
        using var child = Child.With("XiangChang", DishesType.ChaoFan);
        child.Play.Until(() => Scenes.Active.Named("DragUI") != null || !child.DoNext(), 30);
        // Far below and behind the table, where no finger could reach it.
        child.Pieces[2].WorldAt = new(3, -40, 9);
        child.Play.Wait(1);
        child.FollowTheHand();
        // All six must arrive, so carrying has to gather the pieces by belonging to the food and
        // not by where they lie.
        Assert.Equal(6, Assert.Single(child.FullBowls)["IngredientParent"].Children.Count);
    }

    /// <summary>It never leaves the board: its slices must still lie in it at the end.</summary>
    [Fact]
    public void TheBowlOfToastStaysFull()
    {
        using var child = Child.With("TuSi", DishesType.SanMingZhi, earlierVisits: 1);
        // Plays by the hints alone, to the end of the ingredient.
        child.FollowTheHand();
        // Looks into the bowl on the board and not among the full ones, because this one isn't
        // carried away.
        Assert.Equal(2, child.Bowl.Children.Count);
    }

    /// <summary>A twinkle shows where the food shall go. Nobody cheers before it is there.</summary>
    [Fact]
    public void AnEffectMarksItsPlace()
    {
        using var child = With(
            $"""
            {Sausage}
            <Step1 type="ResultPlate" useChoppedModel="1"><EndEffect localPosition="0.3,0.1,0.05" localRotation="0,0,0"/></Step1>
            """
        );
        // The hint shows that the food can be carried now, and nobody has touched it yet.
        child.Play.Until(() => Scenes.Active.Named("DragUI") != null, 5);
        child.Play.Wait(0.3f);
        // The step's own position must reach the effect unchanged.
        Assert.Equal(new(0.3f, 0.1f, 0.05f), child.Play.Named("EndEffect").At);
        Assert.Null(Scenes.Active.First<Celebration>());
    }

    /// <summary>A dish that comes back to the board in the same visit to the kitchen has a procedure of its own.</summary>
    [Fact]
    public void EachVisitHasItsOwnProcedure()
    {
        using var child = new Child(DishesType.chaodan);
        child.Play.Step();
        var stage = child.Play.Find<CuttingBoardMainController>();
        // Another dish with a number at its end, which must not be mistaken for an earlier visit
        // of this one.
        CuttingBoardSubController.dish.Add("ChaoFan9");
        // With the start in the constructor this makes three visits: the first keeps the bare
        // name, the next two get 1 and 2.
        foreach (var dish in (DishesType[])[DishesType.chaodan, DishesType.chaodan])
        {
            stage.CleanUp();
            child.Play.Step();
            stage.StartStage(dish, 0, () => { });
        }
        Assert.Equal(
            ["XiHongShiChaoDan", "ChaoFan9", "XiHongShiChaoDan1", "XiHongShiChaoDan2"],
            CuttingBoardSubController.dish
        );
        // The list is static and would outlive the play, so the stage has to empty it when it
        // goes, or the next test would start with these names.
        stage.Object.DestroyNow();
        Assert.Empty(CuttingBoardSubController.dish);
    }

    /// <summary>A full bowl is kept as a copy: its cheese must not double.</summary>
    [Fact]
    public void ACopiedShredIsStillOne()
    {
        using var play = new Playthrough();
        var shred = SceneObject.Create("shred");
        shred.Add(new Scatter { Model = "cheese_shreds/cheese_shred_", Kinds = 3 });
        // The scattered model is a child that the copy takes along. If the copied Scatter added
        // one again, there would be two.
        Assert.Single(shred.Copy(SceneObject.Create("bowl")).Children);
    }
}
