/*
 * Draws short-lived text and buttons over the picture for developers. The static methods of `Game`
 * pass each request to the one page of the running game, which is made at the first request. The
 * page collects the requests of a frame in `wishes`, and `AfterUpdate` lays them out on labels and
 * buttons that it keeps and reuses. Whatever is not asked for again in the next frame is switched
 * off, not destroyed.
 */
namespace Engine;

/// <summary>How a line for developers looks.</summary>
public readonly record struct DebugStyle(Colour Colour, float Size)
{
    public static DebugStyle Usual => new(new(1, 0, 0), 28);
}

public sealed partial class Game
{
    /// <summary>In developers' builds: a line over the picture, for one frame. Whoever wants it to stay asks in each `Update`.</summary>
    public static void DebugLine(string text, DebugStyle? style = null)
    {
        // In other builds not even the page is made, as only `Ours` makes it.
        if (IsForDevelopers)
            DebugPage.Ours.Add(text, null, style ?? DebugStyle.Usual);
    }

    /// <summary>The same for a button at the left edge.</summary>
    public static void DebugButton(string text, Action pressed)
    {
        if (IsForDevelopers)
            DebugPage.Ours.Add(text, pressed, default);
    }
}

/// <summary>What developers want to see over the picture. It shows what was asked for in this frame.</summary>
[Order(int.MaxValue)]
internal sealed class DebugPage : Component
{
    private static readonly PerGame<DebugPage?> ours = new();

    private const float Edge = 20; // below the last line

    private readonly List<(string Text, Action? Pressed, DebugStyle Style)> wishes = [];
    private readonly List<Label> lines = [];
    private readonly List<(Label Label, Action Pressed)> buttons = [];
    private int frame;

    public static DebugPage Ours
    {
        get
        {
            // A page that was destroyed counts as none, so the next request builds another.
            if (ours.Value.Alive() is { } page)
                return page;
            var thing = SceneObject.Create("developers");
            thing.KeepAcrossScenes();
            thing.Add(new Canvas { Order = int.MaxValue });
            return ours.Value = thing.Add(new DebugPage());
        }
    }

    public void Add(string text, Action? pressed, DebugStyle style)
    {
        // The first request of a frame throws out those of an earlier one; later ones join it.
        if (frame != Time.Frame)
            wishes.Clear();
        frame = Time.Frame;
        wishes.Add((text, pressed, style));
    }

    protected override void AfterUpdate()
    {
        // Needed when nobody asked in this frame: `Add` did not run, and the old wishes would stay
        // on the screen.
        if (frame != Time.Frame)
            wishes.Clear();
        int line = 0,
            button = 0;
        for (int i = 0; i < wishes.Count; i++)
            if (wishes[i].Pressed == null)
            {
                if (line == lines.Count)
                    lines.Add(NewLine());
                var (text, _, style) = wishes[i];
                (lines[line].Text, lines[line].Colour, lines[line].TextSize) = (text, style.Colour, style.Size);
                line++;
            }
            else
            {
                if (button == buttons.Count)
                    buttons.Add((NewButton(button), wishes[i].Pressed!));
                // Button n serves the n-th button wish of each frame, so its action is replaced
                // along with its text.
                buttons[button] = (buttons[button].Label, wishes[i].Pressed!);
                buttons[button++].Label.Text = wishes[i].Text;
            }

        // Stacked from the last line upwards, so that they read downwards in the order of asking.
        // With two lines of size 28 the second is at 20, the first at 20 + 28 * `LineHeight`.
        float height = Edge;
        for (int i = lines.Count - 1; i >= 0; i--)
        {
            lines[i].Object.IsOn = i < line;
            if (i >= line)
                continue;
            lines[i].Place = new(0, height);
            height += lines[i].TextSize * Paragraph.LineHeight;
        }
        // The label lies below its pill, so the parent is switched to hide the whole button.
        for (int i = 0; i < buttons.Count; i++)
            buttons[i].Label.Object.Parent!.IsOn = i < button;
    }

    private Label NewLine()
    {
        var label = SceneObject.Create("line", Object).Add(new Label());
        label.PutAt(Align.Bottom);
        return label;
    }

    private Label NewButton(int number)
    {
        var pill = Object.Add(Pieces.Pill("", 240, 44));
        // Counted from the middle of the left edge: 150, 90, 30 and so on downwards.
        pill.Get<Element>()!.PutAt(Align.Left, new(140, 150 - 60 * number));
        // Looks the action up by number when clicked; capturing the action itself would keep the
        // one of the frame in which the button was made.
        pill.Add(new Button()).Clicked += () => buttons[number].Pressed();
        return pill["text"].Get<Label>()!;
    }
}
