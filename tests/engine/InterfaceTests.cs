namespace Engine.Tests;

public class InterfaceTests
{
    private static SceneObject Screen(out Canvas canvas)
    {
        var screen = new SceneObject("screen");
        canvas = screen.Add(new Canvas());
        return screen;
    }

    /// <summary>Where it lies in the window, in pixels: left, bottom, width, height.</summary>
    private static Vector4 Seen(Element element)
    {
        Vector2 low = element.ToScreen(element.Area.Corner),
            high = element.ToScreen(element.Area.High);
        return new(Round(low.X), Round(low.Y), Round(high.X - low.X), Round(high.Y - low.Y));

        static float Round(float x) => MathF.Round(x, 1);
    }

    [Theory]
    [InlineData(1366, 768, 1286, 688, 60, 60, 40, 60, 1286, 40)]
    [InlineData(1024, 768, 944, 688, 60, 60, 40, 60, 944, 40)]
    [InlineData(2732, 1536, 2572, 1376, 120, 120, 80, 120, 2572, 80)]
    [InlineData(384, 768, 344, 728, 30, 30, 20, 30, 344, 20)] // taller than wide: all as small as in a square
    public void ElementsKeepToTheirAnchorsInEveryWindow(
        float width,
        float height,
        float homeX,
        float homeY,
        float homeWidth,
        float homeHeight,
        float barX,
        float barY,
        float barWidth,
        float barHeight
    )
    {
        var screen = Screen(out _);
        var home = screen.Add(new SceneObject("home")).Add(new Picture { Size = new(60) });
        home.PutAt(Align.TopRight, new(-50, -50));
        var bar = screen
            .Add(new SceneObject("bar"))
            .Add(
                new Picture
                {
                    AnchorLow = Vector2.Zero,
                    AnchorHigh = new(1, 0),
                    OffsetLow = new(40, 60),
                    OffsetHigh = new(-40, 100),
                }
            );
        var fill = bar.Object.Add(new SceneObject("fill")).Add(new Element { Pivot = new(0, 0.5f) });
        fill.Cover(edge: 10);

        using var play = new Playthrough(screen);
        Window.Size = new(width, height);

        float unit = Math.Min(width, height) / 768;
        Assert.Equal(new(homeX, homeY, homeWidth, homeHeight), Seen(home));
        Assert.Equal(new(barX, barY, barWidth, barHeight), Seen(bar));
        Assert.Equal(new(barX + 10 * unit, barY + 10 * unit, barWidth - 20 * unit, barHeight - 20 * unit), Seen(fill));
    }

    [Fact]
    public void MovingTheObjectMovesTheElementAndTheOtherWayRound()
    {
        var screen = Screen(out _);
        var label = screen.Add(new SceneObject("label")).Add(new Element { Size = new(100, 20) });
        label.PutAt(Align.BottomLeft, new(100, 50));
        using var play = new Playthrough(screen);
        Window.Size = new(1366, 768);

        label.Object.WorldAt += new Vector3(30, 0, 0);
        Assert.Equal(new(130, 50), label.Place);
        label.Place += new Vector2(0, 20);
        Assert.Equal(new(130, 70, 0), label.Object.WorldAt);

        Window.Size = new(2732, 1536); // what the game has moved keeps to its anchors, too
        Assert.Equal(new(260, 140, 0), label.Object.WorldAt);

        var copy = label.Object.Copy().Get<Element>()!;
        Assert.Equal((label.Place, label.Area, label.Object.WorldAt), (copy.Place, copy.Area, copy.Object.WorldAt));

        // into another parent: it stays where it is seen, or keeps its place to the anchors
        var corner = SceneObject.Create("corner", screen).Add(new Element { Size = new(400, 200) });
        corner.PutAt(Align.TopRight, new(-200, -100));
        label.Object.MoveUnder(corner.Object);
        Assert.Equal(new(260, 140, 0), label.Object.WorldAt);
        copy.Object.MoveUnder(corner.Object, keepPlace: false);
        Assert.Equal(new(130, 70), copy.Place);
        Assert.Equal(new(2732 - 800 + 260, 1536 - 400 + 140, 0), copy.Object.WorldAt);
    }

    /// <summary>The same page lies at the same pixels on each kind of canvas.</summary>
    [Theory]
    [InlineData(CanvasKind.Screen)]
    [InlineData(CanvasKind.BeforeCamera)]
    [InlineData(CanvasKind.World)]
    public void FingersMeetTurnedAndGrownElements(CanvasKind kind)
    {
        var eye = new SceneObject("eye") { At = new(3, 2, 1), Angles = new(20, 140, 0) };
        var camera = eye.Add(new Camera { IsMain = true, ViewAngle = 40 });
        var screen = Screen(out var canvas);
        (canvas.Kind, canvas.Units, canvas.Distance) = (kind, new(400, 200), 2);
        var page = screen
            .Add(new SceneObject("page") { Angles = new(0, 0, 90), Scale = new(0.5f, 0.5f, 1) })
            .Add(new Picture { Size = new(100, 40), TakesFinger = true });
        page.PutAt(Align.TopRight, new(-100, -50));
        var button = page.Object.Add(new SceneObject("button")).Add(new Picture { Size = new(20) });
        button.Object.Add(new Button());
        button.Object.Add(new SceneObject("icon")).Add(new Picture { Size = new(500) }); // takes no finger
        button.PutAt(Align.Right, new(-10, 0));

        using var play = new Playthrough(eye);
        Window.Size = new(800, 400);
        Scenes.Active.Add(screen);
        if (kind == CanvasKind.World)
            screen.Place = new(
                eye.WorldAt + 2 * eye.Forward,
                eye.WorldTurn,
                new(2 * 2 * MathF.Tan(20 * MathF.PI / 180) / 200)
            );
        play.Step();

        // the page is turned a quarter to the left: 40 pixels wide and 100 high around (600, 300), the button at its top
        Assert.Equal("button page", Below(600, 340));
        Assert.Equal("button page", Below(609, 349));
        Assert.Equal("page", Below(581, 251));
        Assert.Equal("", Below(579, 300));
        Assert.Equal("", Below(600, 351));
        Assert.InRange(Vector2.Distance(button.FromScreen(new(600, 345)), new(5, 0)), 0, 0.01f);
        Assert.InRange(Vector2.Distance(button.ToScreen(new(5, 0)), new(600, 345)), 0, 0.01f);

        page.Object.Add(new Group { TakesFingers = false });
        Assert.Equal("", Below(600, 340));

        string Below(float x, float y)
        {
            var hits = new List<(Element Element, float Depth, Vector3 Point)>();
            InterfaceHits.Find(new(x, y), hits);
            return string.Join(' ', hits.Select(hit => hit.Element.Object.Name));
        }
    }

    [Fact]
    public void HigherAndNearerCanvasesAreMetFirst()
    {
        using var play = new Playthrough();
        var eye = SceneObject.Create("eye");
        eye.Add(new Camera());
        Make("far", CanvasKind.World, order: 5).WorldAt = new(0, 0, 9);
        Make("near", CanvasKind.World, order: 0).WorldAt = new(0, 0, 5);
        Make("over", CanvasKind.Screen, order: 1);
        Make("under", CanvasKind.Screen, order: 0);
        Make("hidden", CanvasKind.Screen, order: 9).IsOn = false;

        var hits = new List<(Element Element, float Depth, Vector3 Point)>();
        InterfaceHits.Find(Window.Size / 2, hits);
        Assert.Equal(["over", "under", "near", "far"], hits.Select(hit => hit.Element.Object.Name));

        static SceneObject Make(string name, CanvasKind kind, int order)
        {
            var thing = SceneObject.Create(name);
            thing.Add(new Canvas { Kind = kind, Order = order });
            thing.Add(new Picture { TakesFinger = true });
            return thing;
        }
    }

    /// <summary>The recipe book has a camera of its own: a guest's bubble behind it must not take the taps on its recipes.</summary>
    [Fact]
    public void WhatALaterCameraDrawsIsMetBeforeASignInTheRoom()
    {
        using var play = new Playthrough();
        Eye("room", Vector3.Zero, order: 0);
        Eye("hall", new(0, -50, 0), order: 2);
        var sign = SceneObject.Create("sign");
        sign.Add(new Canvas { Kind = CanvasKind.World });
        sign.Add(new Picture { TakesFinger = true });
        sign.WorldAt = new(0, 0, 5);
        play.Step();

        var below = new List<Aimed>();
        new Aim().Find(Window.Size / 2, below);
        Assert.Equal(["wall of hall", "sign", "wall of room"], below.Select(one => one.Object.Name));

        static void Eye(string name, Vector3 at, int order)
        {
            var eye = SceneObject.Create(name);
            eye.WorldAt = at;
            eye.Add(
                new Camera
                {
                    IsMain = order == 0,
                    Casts = true,
                    Order = order,
                }
            );
            var wall = SceneObject.Create("wall of " + name);
            wall.WorldAt = at + new Vector3(0, 0, 9);
            wall.Add(new BoxCollider());
        }
    }

    /// <summary>Small hands tap fast, hold long and slip off.</summary>
    [Fact]
    public void AButtonAnswersEachTapAndSpringsBack()
    {
        var screen = Screen(out _);
        var button = screen.Add(new SceneObject("button"));
        button.Add(new Picture());
        int clicks = 0;
        var one = button.Add(new Button());
        one.Clicked += () => throw new InvalidOperationException("a listener that fails");
        one.Clicked += () => clicks++;

        var play = new Playthrough(screen);
        var middle = Window.Size / 2;
        for (int i = 0; i < 10; i++)
        {
            play.Game.Hand.Press(0, middle);
            play.Game.Hand.Release(0, middle);
            play.Step(3);
            Assert.False(Pointer.IsDown);
        }
        Assert.Equal(10, clicks);

        play.Game.Hand.Press(0, middle);
        play.Wait(0.2f);
        Assert.InRange(one.Depth, 0.8f, 0.95f);
        Assert.Equal(Vector3.One, button.Scale);
        play.Game.Hand.Move(0, Vector2.Zero);
        play.Game.Hand.Release(0, Vector2.Zero);
        play.Wait(0.5f);
        Assert.Equal((1, 10), (one.Depth, clicks));
        Assert.Throws<InvalidOperationException>(play.Dispose);
    }

    [Theory]
    [InlineData("鸡蛋，盐。Whisk the eggs", 100, 500, "鸡蛋，|盐。|Whisk|the eggs")] // no line begins with a comma
    [InlineData("Unbreakable", 60, 500, "Unbreakable")]
    [InlineData("one\ntwo three", 500, 55, "one")] // what doesn't fit below is left out
    [InlineData("one\ntwo three", 10, 0, "one|two three")]
    public void TextBreaksWhereAReaderExpectsIt(string text, float width, float height, string lines)
    {
        using var play = new Playthrough();
        var label = SceneObject
            .Create("label")
            .Add(
                new Label
                {
                    Text = text,
                    TextSize = 24,
                    Overflows = height == 0,
                    Size = new(width, height),
                }
            );
        Assert.Equal(lines, string.Join('|', label.Paragraph.Lines.Select(line => line.Text)));
        Assert.Equal(text.Split('\n').Max(line => Lettering.Ours.Measure(line, 24)), label.WishedSize.X);
    }

    [Fact]
    public void ChoicesAreMadeByTapsOrSilentlyByCode()
    {
        var screen = Screen(out _);
        var tick = screen.Add(new SceneObject("tick"));
        tick.Add(new Picture()).PutAt(Align.TopLeft, new(100, -100));
        var mark = tick.Add(new SceneObject("mark"));
        var toggle = tick.Add(new Toggle { Mark = mark });
        var pill = screen.Add(Pieces.Pill("tea", 200));
        var drinks = pill.Add(new DropDown { Choices = ["tea", "milk", "juice"], Shown = pill["text"].Get<Label>() });
        var told = new List<object>();
        toggle.Changed += on => told.Add(on);
        drinks.Changed += choice => told.Add(choice);

        using var play = new Playthrough(screen);
        toggle.Set(true, silently: true);
        Assert.True(mark.IsOn);
        Tap(tick);
        Tap(pill);
        Tap(pill["choices/juice"]);
        Assert.Equal([false, 2], told);
        Assert.False(mark.IsOn);
        Assert.Equal("juice", drinks.Shown!.Text);
        Assert.Null(pill.Find("choices"));

        void Tap(SceneObject thing)
        {
            var at = thing.Get<Element>()!.ToScreen(Vector2.Zero);
            play.Game.Hand.Press(0, at);
            play.Game.Hand.Release(0, at);
            play.Step(3);
        }
    }

    /// <summary>They last as long as someone asks for them, also the button's action.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyDevelopersSeeTheirLinesAndButtons(bool isForDevelopers)
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = isForDevelopers });
        SceneObject.Create("eye").Add(new Camera());
        var asker = SceneObject.Create("asker").Add(new Asker());
        play.Step(3);

        if (!isForDevelopers)
        {
            Assert.Null(Seen("tap me"));
            return;
        }
        var place = Seen("tap me")!.ToScreen(Vector2.Zero);
        play.Game.Hand.Press(0, place);
        play.Game.Hand.Release(0, place);
        play.Step(3);
        Assert.NotNull(Seen("taps: 1"));
        asker.IsOn = false;
        play.Step();
        Assert.True(Seen("taps: 1") == null && Seen("tap me") == null);

        static Label? Seen(string text) =>
            Canvas
                .Shown.SelectMany(canvas => canvas.Object.AllBelow<Label>())
                .FirstOrDefault(label => label.Text == text);
    }

    private sealed class Asker : Component
    {
        private int taps;

        protected override void Update()
        {
            Game.DebugLine($"taps: {taps}");
            Game.DebugButton("tap me", () => taps++);
        }
    }
}
