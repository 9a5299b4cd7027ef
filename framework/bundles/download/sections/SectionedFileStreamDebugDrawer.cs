/*
 * Draws the sections of a SectionedFileStream and its latest reads and writes over the screen. The
 * stream's Debugger property sets the target, and its threads call OnAction, which only queues.
 * AfterUpdate does the drawing between the sheet's Begin and End: the panel, the map, then the
 * controls. As the controls come last, what they change shows on the map from the next frame on.
 * Pix turns sizes meant for a screen 720 high into pixels.
 */
namespace Kelvo.Zanbo.Downloading;

/// <summary>
/// For developers: a map of a file that comes in sections, in five rows. Green is there, red runs into the next section;
/// what was just read flashes yellow, what was written blue. A tap on a section names it.
/// </summary>
public sealed class SectionedFileStreamDebugDrawer : Component, ISectionedFileStreamDebugger
{
    private const float REF_HEIGHT = 720; // of the screen that all sizes are meant for
    private const float BOX_SIZE = 300;

    private const int MapRows = 5;
    private const float PanelHeight = 158;
    private const float PanelWidth = 375;
    private const float Edge = 8;
    private const float Inset = 5;
    private const float FaintestNewest = 0.1f;
    private const float ScalingSpeed = 1.5f; // for a drag across the whole screen

    private static readonly Colour black = new(0, 0, 0),
        green = new(0, 1, 0),
        red = new(1, 0, 0),
        yellow = new(1, 1, 0),
        blue = new(0, 0, 1);

    private readonly List<DebugActionInfo> _actionList = []; // other threads add to it
    private List<DebugSectionInfo> _infoList = [];
    private SectionedFileStream? _target;
    private OverlaySheet sheet = null!;
    private float _pixScale;
    private Vector2 _mousePos,
        _guiMousePos,
        _guiMovOffset,
        _guiLastMovOffset;
    private float _guiLastScale;
    private GuiMode _guiMode;

    public enum TextMode
    {
        Index = 0,
        Start = 1,
        StartPercent = 2,
        Size = 3,
        SizePercent = 4,
    }

    private enum GuiMode
    {
        Idle = 0,
        Scaling = 1,
        Moving = 2,
    }

    public Vector2 viewPortAnchor { get; set; } = new(0.1f);
    public float scale { get; set; } = 1;
    public float widthSize { get; set; } = 1;
    public TextMode textMode { get; set; }
    public bool textModeShuffle { get; set; } = true;
    public float shuffleInterval { get; set; } = 3; // seconds
    public float readWriteFadeTime { get; set; } = 3; // seconds
    public string extraInfo { get; set; } = "";

    public void SetTarget(SectionedFileStream? stream) => _target = stream;

    public void OnAction(DebugActionInfo info)
    {
        // The stream calls this while its own list is locked. So DrawMap must not ask the stream
        // for anything while it holds this lock, or two threads could wait for each other; it gets
        // the sections before.
        lock (_actionList)
            _actionList.Add(info);
    }

    public void ChangeTextMode(int value)
    {
        int count = Enum.GetValues<TextMode>().Length;
        // Wraps both ways, as % keeps the sign: -1 gives (-1 + 5) % 5 = 4, and 5 gives 0.
        textMode = (TextMode)(((value % count) + count) % count);
    }

    protected override void Created()
    {
        if (!Game.IsForDevelopers)
        {
            Destroy();
            return;
        }
        sheet = Object.Add(new OverlaySheet());
        TimerSystem.Interval(
            shuffleInterval,
            _ =>
            {
                if (textModeShuffle)
                    ChangeTextMode((int)textMode + 1);
            },
            this
        );
    }

    protected override void AfterUpdate()
    {
        sheet.Begin();
        _pixScale = sheet.Size.Y / REF_HEIGHT;
        // Both axes count in screen heights: at 1440 pixels _pixScale is 2, and an anchor of 0.1
        // gives 0.1 * 720 * 2 = 144 to the right and down.
        var corner = _guiMovOffset + viewPortAnchor * REF_HEIGHT * _pixScale;
        // A line of the extra text is written half a row high, hence the division by 2.
        float extraHeight = extraInfo == "" ? 0 : extraInfo.Split('\n').Length * RowHeight / 2 * Label.LineHeight;
        var panel = new Area(corner, new(Pix(Edge + widthSize * PanelWidth), Pix(PanelHeight) + extraHeight));
        sheet.DrawRect(panel, Colour.White.WithAlpha(0.5f));
        var inner = new Area(corner + new Vector2(Inset), new(panel.Size.X - Pix(Edge), Pix(PanelHeight - Edge)));

        if (_target == null)
            sheet.Write(inner, "请设置target", RowHeight * 2 / 3, black);
        else
            DrawMap(inner, _target.Length);
        if (extraInfo != "")
            sheet.Write(
                new(inner.Corner + new Vector2(0, inner.Size.Y), new(inner.Size.X, extraHeight)),
                extraInfo,
                RowHeight / 2,
                black
            );
        Control(new(inner.Corner + new Vector2(0, MapRows * RowHeight), new(inner.Size.X, RowHeight)));
        sheet.End();
    }

    protected override void SwitchedOff()
    {
        // A round with nothing drawn hides all the pieces, which would otherwise stay as the last
        // frame left them.
        sheet.Alive()?.Begin();
        sheet.Alive()?.End();
    }

    /// <summary>
    /// Five map rows and one for the buttons share the height: (158 - 8) / 6 = 25 at 720 pixels and
    /// a scale of 1.
    /// </summary>
    private float RowHeight => Pix(PanelHeight - Edge) / (MapRows + 1);

    private float Pix(float size) => _pixScale * size * scale;

    // ---- map

    private void DrawMap(Area map, long length)
    {
        _infoList = _target!.GetDebugInfo();
        // Red goes second so that green can't cover it where sections overlap.
        foreach (bool isOverflowed in (ReadOnlySpan<bool>)[false, true])
            for (int i = 0; i < _infoList.Count; i++)
                if (_infoList[i].overflowed == isOverflowed)
                    DrawSection(map, i, length);

        lock (_actionList)
        {
            // Actions come in order of time, so the old ones are in front. The last is kept
            // however old it is, and it doesn't get fainter than 0.1.
            while (_actionList.Count > 1 && Age(_actionList[0]) > readWriteFadeTime)
                _actionList.RemoveAt(0);
            for (int i = _actionList.Count - 1; i >= 0; i--)
            {
                var action = _actionList[i];
                float strength = 1 - Age(action) / readWriteFadeTime;
                if (i == _actionList.Count - 1)
                    strength = Math.Max(strength, FaintestNewest);
                DrawPieces(
                    map,
                    action,
                    length,
                    (action.action == SectionDebugFlag.Read ? yellow : blue).WithAlpha(strength)
                );
            }
        }
    }

    private void DrawSection(Area map, int index, long length)
    {
        var section = _infoList[index];
        bool isChosen = DrawPieces(map, section, length, section.overflowed ? red : green);
        // The position lies one behind the last byte touched, by a read as well as by a write. The
        // limit of 0 is for an empty section at the start of the file.
        long last = Math.Max(section.startPos + section.curPos - 1, 0); // written
        sheet.DrawRect(
            new(map.Corner + GetDrawPos(last, length, map.Size.X, RowHeight), new(2, RowHeight)),
            black.WithAlpha(0.2f)
        );
        if (isChosen)
            sheet.Write(
                new(_mousePos, new(Pix(BOX_SIZE), RowHeight)),
                Describe(section, index, length),
                RowHeight * 2 / 3,
                black
            );
    }

    /// <summary>
    /// 100f comes before the division, which would otherwise be one of whole numbers: 250 of 1000
    /// gives 25.0 and not 0.
    /// </summary>
    private string Describe(DebugSectionInfo section, int index, long length) =>
        textMode switch
        {
            TextMode.Index => $"#{index}",
            TextMode.Start => $"<{section.startPos}",
            TextMode.StartPercent => $"<{section.startPos * 100f / length:F1}%",
            TextMode.Size => $"[{section.length}]",
            _ => $"[{section.length * 100f / length:F1}%]",
        };

    /// <summary>One for each row that it reaches. Was the last tap on one of them?</summary>
    private bool DrawPieces(Area map, DebugBaseInfo part, long length, Colour colour)
    {
        bool isChosen = false;
        long end = Math.Min(part.startPos + part.length, length);
        // With 1000 bytes a row holds 200, so a part from 150 to 450 becomes three pieces: 150 to
        // 200, 200 to 400 and 400 to 450.
        for (long from = part.startPos; from < end; )
        {
            int row = (int)(from * MapRows / length);
            // Rounded up to the first byte of the next row. With 1001 bytes that is 201; rounded
            // down, 200 would still count as row 0 and the loop would never move on.
            long to = Math.Min(end, ((row + 1) * length + MapRows - 1) / MapRows);
            var piece = new Area(
                map.Corner + GetDrawPos(from, length, map.Size.X, RowHeight),
                new((to - from) * MapRows / (float)length * map.Size.X, RowHeight)
            );
            sheet.DrawRect(piece, colour);
            isChosen |= piece.Contains(_mousePos);
            from = to;
        }
        return isChosen;
    }

    private static Vector2 GetDrawPos(long x, long xMax, float width, float height)
    {
        // The end of the file gives 5 rows, and the limit puts it at the right edge of the fifth
        // instead of in a sixth. Byte 450 of 1000 gives 2.25: row 2, a quarter of the width in.
        double rows = (double)x / xMax * MapRows,
            row = Math.Min(Math.Floor(rows), MapRows - 1);
        return new((float)(rows - row) * width, (float)row * height);
    }

    private static float Age(DebugActionInfo action) => (float)(DateTime.Now - action.time).TotalSeconds;

    // ---- controls

    private void Control(Area row)
    {
        float width = row.Size.X / 6;
        // Tapped also writes the button's text, so it has to run in frames without a tap too. A
        // tap on one of these two buttons leaves the chosen point where it was.
        if (Tapped(0, "<"))
            ChangeTextMode((int)textMode - 1);
        else if (Tapped(1, $"SH:{(textModeShuffle ? "Y" : "N")}"))
            textModeShuffle = !textModeShuffle;
        else if (Pointer.WentUp)
            _mousePos = sheet.Finger;
        if (Tapped(2, ">"))
            ChangeTextMode((int)textMode + 1);
        Drag(3, "SCL", GuiMode.Scaling);
        Drag(4, "MOV", GuiMode.Moving);
        if (Tapped(5, "X"))
            IsOn = false;

        // Comes after the buttons were asked: in the frame of the release the mode is still set,
        // so a drag that ends over a button isn't taken for a tap.
        if (!Pointer.IsDown)
            _guiMode = GuiMode.Idle;
        if (_guiMode == GuiMode.Idle)
            return;
        // Measured from where the drag began and added to the values saved then, so no error adds
        // up from frame to frame.
        var way = sheet.Finger - _guiMousePos;
        _mousePos = sheet.Finger;
        // For the scale, left or right decides between smaller and larger, and the whole way
        // decides how much: half a screen diagonal to the right adds 0.75.
        if (_guiMode == GuiMode.Moving)
            _guiMovOffset = _guiLastMovOffset + way;
        else
            scale = Math.Max(
                _guiLastScale + Math.Sign(way.X) * ScalingSpeed * way.Length() / sheet.Size.Length(),
                0.1f
            );

        Area Box(int place) => new(row.Corner + new Vector2(place * width, 0), new(width - 2, row.Size.Y));

        bool Tapped(int place, string text)
        {
            sheet.Write(Box(place), text, RowHeight / 2, black);
            return Pointer.WentUp && _guiMode == GuiMode.Idle && Box(place).Contains(sheet.Finger);
        }

        void Drag(int place, string text, GuiMode mode)
        {
            sheet.DrawRect(Box(place), Colour.White);
            sheet.Write(Box(place), text, RowHeight / 2, black);
            if (Pointer.WentDown && Box(place).Contains(sheet.Finger))
                (_guiMode, _guiMousePos, _guiLastScale, _guiLastMovOffset) = (mode, sheet.Finger, scale, _guiMovOffset);
        }
    }
}
