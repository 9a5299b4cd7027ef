using Engine.Tests;

namespace Tests.Wok;

public class PanTests
{
    /// <summary>The fire burns, the pan may be moved, and there is food in it.</summary>
    private static (Playthrough, SceneObject Food, Func<int> Tosses) Ready(int pieces = 8)
    {
        var play = AtTheWok.Enter();
        play.Tap("knob");
        play.Find<StirFryController>().moveDisabled = false;
        var food = play.Find<StirFryDragFoodIndex>().foodParent;
        for (int i = 0; i < pieces; i++)
        {
            var piece = Art.Place("tomato_pieces/tomato_piece_0");
            piece.Add(new BallCollider { Radius = 0.034f });
            piece.Pose = Pose.None with
            {
                At = new(0.12f * MathF.Sin(i), 0.1f + 0.01f * i, 0.12f * MathF.Cos(i)),
                Scale = new(0.8f),
            };
            food.Add(piece).Add(new StirFryFoodShake()).stirfryRandomForceSwitch = true;
        }
        int tosses = 0;
        GNotify.GAME.Watch(GNotify.Messages.STF_PAN_ROLL, () => tosses++);
        return (play, food, () => tosses);
    }

    private static float Highest(SceneObject food) => food.Children.Max(piece => piece.At.Y);

    [Theory]
    [InlineData("space", 1)]
    [InlineData("button", 1)]
    [InlineData("button, pushed up", 1)]
    [InlineData("shake", 1)]
    [InlineData("stirring in circles", 0)]
    [InlineData("a forbidden toss", 0)]
    public void ThereAreThreeWaysToToss(string way, int expected)
    {
        var (play, food, tosses) = Ready();
        using var _ = play;
        play.Wait(0.5f);
        switch (way)
        {
            case "space":
                play.Press(Key.Space);
                break;
            case "button":
                play.Tap("toss");
                break;
            case "button, pushed up":
                var button = Scenes.Active.First<TossButton>()!.Disc.WorldAt.AsVector2();
                play.Swipe(button, button + new Vector2(0, 150), 0.2f);
                break;
            case "shake":
                play.Press(AtTheWok.Pan)
                    .MoveTo(AtTheWok.Pan + new Vector2(0, 90), 0.15f)
                    .MoveTo(AtTheWok.Pan, 0.15f)
                    .Release();
                break;
            case "stirring in circles":
                play.Press(AtTheWok.Pan).Rub(3).Release();
                break;
            default:
                play.Find<StirFryController>().moveDisabled = true;
                play.Press(Key.Space);
                break;
        }
        play.Wait(0.25f);
        Assert.Equal(expected, tosses());
        Assert.Equal(expected == 1, Highest(food) > 0.2f);
    }

    /// <summary>A child that hammers on the button tosses once in 0.8 s; only the first toss of a dish is counted.</summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(0.85f, 2)]
    public void OneTossAtATime(float pause, int expected)
    {
        var (play, _, tosses) = Ready();
        using var _ = play;
        play.Press(Key.Space);
        play.Wait(pause);
        play.Press(Key.Space);
        Assert.Equal(expected, tosses());
        Assert.Equal(1, Saved.Whole("xnvo_analytics_pan_rolling"));
    }

    [Fact]
    public void APushedPanComesBackToItsPlace()
    {
        var (play, food, _) = Ready();
        using var _ = play;
        var stove = play.Find<StirFryController>();
        var rest = stove.Object.WorldAt;
        int pushes = 0;
        GNotify.GAME.Watch(GNotify.Messages.STF_PAN_MOVE, () => pushes++);
        play.Wait(1);
        float Slid() => food.Children.Average(piece => piece.At.Z);
        float before = Slid(),
            farthest = 0;
        play.Swipe(AtTheWok.Pan, AtTheWok.Pan + new Vector2(0, 150), 0.1f);
        stove.MovePan(); // it is on its way
        Assert.NotEqual(rest, stove.Object.WorldAt);
        for (int i = 0; i < 36; i++, farthest = Math.Max(farthest, before - Slid()))
            play.Step();
        Assert.True(farthest > 0.03f, $"the food slid only {farthest}");
        Assert.True(rest.IsNear(stove.Object.WorldAt));
        Assert.Equal(1, pushes);
    }

    /// <summary>Squeezed up between the wall and other food, a piece would hang in front of the tiles.</summary>
    [Fact]
    public void APieceAboveTheRimSlidesBack()
    {
        var (play, food, _) = Ready(1);
        using var _ = play;
        var others = food.Parent!.Add("others", new(0, 0.1f, -0.19f));
        others.Add(new BoxCollider { Size = new(0.2f, 0.2f, 0.1f) });
        food.Children[0].At = new(0, 0.24f, -0.19f);
        play.Wait(2);
        Assert.InRange(Highest(food), 0, 0.15f);
    }

    /// <summary>It isn't flung across the kitchen first.</summary>
    [Fact]
    public void APieceBelowTheMiddleIsBackInThePanAtOnce()
    {
        var (play, food, _) = Ready(1);
        using var _ = play;
        food.Children[0].At = new(0, -0.1f, 0);
        for (int i = 0; i < 30; i++)
        {
            play.Step();
            Assert.InRange(food.Children[0].At.Length(), 0, 0.25f);
        }
    }

    /// <summary>Other food holds it upright: a child should see its face.</summary>
    [Fact]
    public void ASliceClimbsOutBetweenOtherFood()
    {
        var (play, food, _) = Ready(0);
        using var _ = play;
        foreach (float side in (float[])[-0.07f, 0.07f])
            food.Parent!.Add("others", new(side, 0.04f, 0)).Add(new BallCollider { Radius = 0.05f });
        var slice = PanFoods.Tomato.Make(SceneObject.Create("dish"))[0];
        slice.DropInto(food);
        (slice.At, slice.Turn) = (new(0, 0.09f, 0), World.Turn(new(0, 0, 90)));
        play.Wait(2);
        Assert.InRange(MathF.Abs(Vector3.Transform(Vector3.UnitY, slice.WorldTurn).Y), 0.5f, 1);
    }

    /// <summary>A pile of slices gets all over the pan, alone or on other food, but only by stirring. The spatula lifts none.</summary>
    [Theory]
    [InlineData(0, false, 0, 0.07f)]
    [InlineData(3, false, 0.08f, 0.2f)]
    [InlineData(3, true, 0.08f, 0.2f)]
    public void StirredFoodFansOut(int rounds, bool isAlone, float least, float most)
    {
        using var play = AtTheWok.Enter();
        play.Tap("knob");
        play.Step(2); // now the clock runs
        play.Find<StirFryTimeControl>().StopTimer();
        var pan = play.Find<StirFryDragFoodIndex>().foodParent;
        foreach (var food in (PanFood[])(isAlone ? [PanFoods.Tomato] : [PanFoods.Pork, PanFoods.Tomato]))
        {
            var pieces = food.Make(SceneObject.Create("dish"));
            for (int i = 0; i < pieces.Count; i++)
            {
                pieces[i].DropInto(pan);
                pieces[i].At = new(0, 0.05f + 0.03f * i, 0.02f * (i % 2));
            }
            play.Wait(1);
        }
        float before = Highest(pan),
            top = 0;
        if (rounds > 0)
            play.Stir(rounds, isEnough: () => (top = Math.Max(top, Highest(pan))) > 1);
        Assert.True(top < before + 0.08f, $"lifted from {before} to {top}");
        play.Wait(1);
        var tomatoes = pan.Children.TakeLast(PanFoods.Tomato.Count).Select(piece => piece.At with { Y = 0 }).ToArray();
        var middle = tomatoes.Aggregate(Vector3.Add) / tomatoes.Length;
        Assert.InRange(tomatoes.Average(at => Vector3.Distance(at, middle)), least, most);
    }

    /// <summary>Who stirs on and on would bury all that is red in it.</summary>
    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.05f)]
    public void StirredSlicesComeOutFromBelow(float frameTime)
    {
        using var play = AtTheWok.Lit();
        play.FrameTime = frameTime;
        var pan = play.Find<StirFryDragFoodIndex>().foodParent;
        foreach (var food in (PanFood[])[PanFoods.Tofu, PanFoods.Tomato])
        foreach (var piece in food.Make(SceneObject.Create("dish")))
            piece.DropInto(pan);
        var slices = pan.Children.TakeLast(PanFoods.Tomato.Count).ToArray();
        for (int i = 0; i < pan.Children.Count; i++)
        {
            var spot = 0.09f * Sunflower.Seed(i % 10, 10);
            pan.Children[i].At = new(spot.X, slices.Contains(pan.Children[i]) ? 0.03f : 0.1f, spot.Y);
        }
        play.Wait(1);
        float Height(IEnumerable<SceneObject> food) => food.Average(piece => piece.At.Y);
        Assert.True(Height(slices) < Height(pan.Children.Except(slices)));
        play.Stir(12);
        play.Wait(0.5f);
        Assert.True(Height(slices) > Height(pan.Children.Except(slices)) + 0.01f);
        Assert.All(pan.Children, piece => Assert.InRange(piece.At.Y, 0, 0.2f));
    }

    /// <summary>Wedged between other food one would only see a red line of it.</summary>
    [Fact]
    public void ASliceOnItsEdgeLiesDownWhenTheSpatulaRests()
    {
        using var play = AtTheWok.Lit();
        var pan = play.Find<StirFryDragFoodIndex>().foodParent;
        var dish = SceneObject.Create("dish");
        SceneObject[] pieces = [.. PanFoods.Tofu.Make(dish).Take(2), PanFoods.Tomato.Make(dish)[3]];
        foreach (var piece in pieces)
            piece.DropInto(pan);
        play.Step();
        var slice = pieces[2];
        Vector3 Size(SceneObject piece) => piece.Get<Renderer>()!.Mesh.Bounds.Size * piece.Scale;
        float aside = (Size(pieces[0]).X + Size(slice).Y) / 2;
        for (int i = 0; i < 2; i++)
        {
            pieces[i].Get<Body>()!.IsHeld = true;
            pieces[i].Pose = pieces[i].Pose with
            {
                At = new(i == 0 ? -aside : aside, 0.05f, 0),
                Turn = Quaternion.Identity,
            };
        }
        slice.Pose = slice.Pose with { At = new(0, 0.06f, 0), Turn = World.Turn(new(0, 0, 90)) };
        float Flatness() => MathF.Abs(Vector3.Transform(Vector3.UnitY, slice.WorldTurn).Y);
        play.Wait(1);
        Assert.InRange(Flatness(), 0, 0.7f);
        play.Stir(0.05f);
        play.Wait(3);
        Assert.InRange(Flatness(), 0.85f, 1.01f);
    }

    [Collection(nameof(Alone))]
    public class QuietTests
    {
        /// <summary>Hopping, tossed and stirred: no piece ever leaves the pan. A quiet frame allocates nothing.</summary>
        [Fact]
        public void SixtyPiecesStayInThePan()
        {
            var (play, food, _) = Ready(60);
            using var _ = play;
            for (int i = 0; i < 4; i++)
            {
                play.Press(Key.Space);
                play.Wait(0.9f);
                play.Press(AtTheWok.Pan).Rub(1).Release();
            }
            play.Wait(1.5f);
            Assert.All(
                food.Children,
                piece =>
                    Assert.True(piece.At.Y > 0 && new Vector2(piece.At.X, piece.At.Z).Length() < 0.25f, $"{piece.At}")
            );

            Assert.Equal(0, Memory.Usual(60, () => play.Step()));
        }
    }
}
