/*
 * Keeps pictures and labels in two growing lists and uses them again in each frame instead of
 * making new ones. Begin sets both counters to zero, DrawRect and Write take the next piece or add
 * one, and End hides the pieces that this round didn't reach. Without End, pieces of a longer
 * round before would stay on the screen.
 */
namespace Kelvo.Zanbo.Downloading;

/// <summary>
/// Rectangles and texts over the picture, drawn anew in each frame between <see cref="Begin"/> and <see cref="End"/>.
/// Places count from the top left, y down.
/// </summary>
internal sealed class OverlaySheet : Component
{
    private readonly List<Picture> boxes = [];
    private readonly List<Label> texts = [];
    private Canvas canvas = null!;
    private Element under = null!,
        above = null!; // texts
    /// <summary>
    /// How many pieces this round has used, and so the index of the next one.
    /// </summary>
    private int box,
        text;

    public Vector2 Size => canvas.Size;
    public Vector2 Finger => under.FromScreen(Pointer.At) * new Vector2(1, -1);

    public void Begin() => box = text = 0;

    public void DrawRect(Area area, Colour colour)
    {
        // The counter is at most the count, so one new piece is enough.
        if (box == boxes.Count)
            boxes.Add(Put(under, new Picture { TakesFinger = false }));
        boxes[box].Colour = colour;
        Place(boxes[box++], area);
    }

    public void Write(Area area, string words, float size, Colour colour)
    {
        if (text == texts.Count)
            texts.Add(Put(above, new Label { Align = Align.Left, TakesFinger = false }));
        var label = texts[text++];
        (label.Text, label.TextSize, label.Colour) = (words, size, colour);
        Place(label, area);
    }

    public void End()
    {
        for (int i = box; i < boxes.Count; i++)
            boxes[i].Object.IsOn = false;
        for (int i = text; i < texts.Count; i++)
            texts[i].Object.IsOn = false;
    }

    protected override void Created()
    {
        var sheet = SceneObject.Create("sheet", Object);
        canvas = sheet.Add(new Canvas { Order = int.MaxValue });
        under = Cover("boxes");
        above = Cover("texts");

        Element Cover(string name)
        {
            var whole = SceneObject.Create(name, sheet).Add(new Element { Pivot = new(0, 1) });
            whole.Cover();
            return whole;
        }
    }

    private static T Put<T>(Element parent, T piece)
        where T : Element
    {
        SceneObject.Create("piece", parent.Object).Add(piece);
        piece.Pivot = new(0, 1);
        return piece;
    }

    private static void Place(Element piece, Area area)
    {
        piece.Size = area.Size;
        // The scene counts y upwards, so a corner at (10, 20) is put at (10, -20).
        piece.PutAt(Align.TopLeft, area.Corner * new Vector2(1, -1));
        // End may have hidden the piece in an earlier round.
        piece.Object.IsOn = true;
    }
}
