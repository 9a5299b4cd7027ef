/*
 * Builds the objects of the log screen and switches it on and off. Create puts the collector and
 * LogViewer on an object that stays on, and all that is seen under a child that starts switched
 * off. So entries can be collected and the key noticed while the screen is closed. Switching it on
 * makes AutoScrollController fill its rows from the entries collected so far. InitAuto only feeds
 * in samples, by the log or directly to the collector.
 */
namespace Kelvo.Zanbo.LogCat;

/// <summary>The log as a screen of the game, for developers: the Tab key opens and closes it. It listens from the start.</summary>
public sealed class LogViewer : Component
{
    private const Key Opener = Key.Tab;

    /// <summary>
    /// RecoveryAutoScroll takes as many entries as there are rows: of 30 entries it fills in those
    /// with index 21 to 29.
    /// </summary>
    private const int Rows = 9;
    private const float TextSize = 24; // nine of the shortest entries are higher than the view
    /// <summary>
    /// The big window leaves this strip free at the bottom. The buttons in it are 64 - 12 = 52
    /// high.
    /// </summary>
    private const float BarHeight = 64;
    private const float SmallHeight = 352;

    private static readonly Colour night = Colour.Hex(0x1E1512, 0.88f);

    public required SceneObject Screen { get; init; }

    protected override void Created() => Object.KeepAcrossScenes();

    protected override void Update()
    {
        // This component sits on the viewer, not on Screen, so it still runs when Screen is off
        // and can open it again.
        if (Game.IsForDevelopers && Keys.WentDown(Opener))
            Screen.IsOn = !Screen.IsOn;
    }

    public static SceneObject Create()
    {
        var viewer = new SceneObject(nameof(LogViewer));
        viewer.Add(new AutoAddLogMessage());
        var screen = viewer.Add(new SceneObject("screen") { IsOn = false });
        screen.Add(new Canvas { Order = int.MaxValue - 1 });
        viewer.Add(new LogViewer { Screen = screen });

        var view = screen.Add(new SceneObject("view"));
        view.Add(new Picture { Colour = night });
        view.Add(new Button { Dips = false }); // the game below it doesn't feel the finger
        // Both are only patterns of size and place. The view copies one of them here, and
        // FullScreenButton copies from them later.
        Element small = Window("small", SmallHeight),
            big = Window("big", Canvas.Height - BarHeight);
        view.Get<Element>()!.CopyFrom(small);

        var list = view.Add(new SceneObject("list"));
        // With the pivot in the upper left corner, rows lie between 0 and -height, as
        // AutoScrollController reckons. The size comes from the view, so the view must have copied
        // its window before.
        list.Add(new Element { Pivot = new(0, 1), Size = view.Get<Element>()!.Area.Size }).PutAt(Align.TopLeft);
        // The rows come before the controller, whose Created gathers the children it finds and
        // expects an Element on each.
        for (int i = 0; i < Rows; i++)
            AddRow(list);
        var scroll = list.Add(new AutoScrollController());
        list.Add(new ManualScrollController());

        AddBar(
            screen,
            new()
            {
                ViewRectTransform = view.Get<Element>()!,
                SmallWindow = small,
                BigWindow = big,
                AutoScroll = scroll,
            }
        );
        return viewer;

        Element Window(string name, float height)
        {
            // The anchors span the whole upper edge, so a width of 0 means as wide as the screen;
            // the window hangs down from there by its height.
            var window = screen.Add(new SceneObject(name)).Add(new Element { Pivot = new(0.5f, 1) });
            (window.AnchorLow, window.AnchorHigh) = (new(0, 1), new(1, 1));
            (window.Size, window.Place) = (new(0, height), default);
            return window;
        }
    }

    private static void AddRow(SceneObject list)
    {
        var row = list.Add(new SceneObject("row"));
        row.Add(new Element()).PutAt(Align.TopLeft);
        row.Add(new Button { Dips = false });
        var touched = row.Add(new AutoItemController());
        row.Add(new TouchArea { Pressed = touched.OnItemPointDown, Dragged = touched.OnItemDrag });
        // Both AutoScrollController and AutoItemController look this child up by its name. It is
        // an object of its own so that the text can vanish while the row still follows a finger.
        row.Add(new SceneObject("Text"))
            .Add(new Label { TextSize = TextSize, Align = Align.TopLeft })
            .PutAt(Align.TopLeft);
    }

    private static void AddBar(SceneObject screen, LogProcessController process)
    {
        const float Width = 150;
        const float Gap = 12;
        screen.Add(process);
        float place = Gap;
        // Not part of ButtonGroup: ShowLogConsole switches the group off, and this button must
        // remain to bring the list back.
        AddButton("隐藏", process.ShowLogConsole);
        process.ButtonGroup =
        [
            AddButton("全屏", process.FullScreenButton),
            AddButton("友盟", process.ShowUmengLogsOrAllLogs),
            AddButton("清空", _ => process.ClearAllLogs()),
            AddButton("暂停", process.PauseOrRecoveryGame),
        ];

        // Moves `place` on by 162 each time, so the order of the calls is the order on the screen:
        // the first button has its middle at 87, the second at 249.
        SceneObject AddButton(string text, Action<Label> pressed)
        {
            var button = screen.Add(Pieces.Pill(text, Width, BarHeight - Gap));
            button.Name = text;
            button.Get<Element>()!.PutAt(Align.BottomLeft, new(place + Width / 2, BarHeight / 2));
            var label = button["text"].Get<Label>()!;
            button.Add(new Button()).Clicked += () => pressed(label);
            place += Width + Gap;
            return button;
        }
    }
}

/// <summary>Fills the viewer with samples, to see how it looks.</summary>
public sealed class InitAuto : Component
{
    private const int Samples = 20;
    private static readonly (string Text, int Kind)[] kinds =
    [
        ("log", (int)LogKind.Information),
        ("warning", (int)LogKind.Warning),
        ("error", (int)LogKind.Error),
        ("友盟", AutoLog.Umeng),
    ];

    /// <summary>
    /// Counts samples from the start and from the buttons alike; even numbers give the Chinese
    /// text, odd ones the English.
    /// </summary>
    private int count;

    protected override void FirstFrame()
    {
        // The test for 5 comes first, so 15 counts as Umeng. Of 20 samples 4 are Umeng, 5 errors
        // (3, 6, 9, 12, 18) and 11 information.
        for (int i = 1; i <= Samples; i++)
            Emit(
                i % 5 == 0 ? AutoLog.Umeng
                : i % 3 == 0 ? (int)LogKind.Error
                : (int)LogKind.Information
            );

        var canvas = SceneObject.Create("samples", Object);
        canvas.Add(new Canvas { Order = int.MaxValue });
        float place = 120;
        foreach (var (text, kind) in kinds)
        {
            var button = canvas.Add(Pieces.Pill(text, 180, 52));
            button.Get<Element>()!.PutAt(Align.Right, new(-110, place));
            button.Add(new Button()).Clicked += () => Emit(kind);
            place -= 64;
        }
    }

    private void Emit(int kind)
    {
        string text = ++count % 2 == 0 ? $"番茄炒蛋做好了，第{count}条" : $"Tomatoes and eggs are done, entry {count}";
        // Umeng is no kind that goes through Log.Write here; it is handed straight to the
        // collector, and dropped if there is none.
        if (kind == AutoLog.Umeng)
            AutoAddLogMessage.Instance?.AddLog(text, "", kind);
        else
            Log.Write(text, (LogKind)kind);
    }
}
