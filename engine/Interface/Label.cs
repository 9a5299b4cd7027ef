namespace Engine;

/// <summary>A text, in the typefaces of the game.</summary>
public sealed class Label : Element
{
    public const float LineHeight = Paragraph.LineHeight; // for a text size of 1

    private Paragraph? paragraph;
    private (string, float, Vector2?) written;

    public string Text { get; set; } = "";
    public float TextSize { get; set; } = 40;
    public Colour Colour { get; set; } = Colour.Hex(0x5A3425);
    public Align Align { get; set; } = Align.Middle;

    /// <summary>Lines end only where the text says so, and run over the edges. Else they are broken, and what doesn't fit below is left out.</summary>
    public bool Overflows { get; set; } = true;

    /// <summary>What the text would fill: its longest line unbroken, the height as it is broken.</summary>
    public Vector2 WishedSize => Paragraph.Wished;

    internal Paragraph Paragraph
    {
        get
        {
            (string, float, Vector2?) now = (Text, TextSize, Overflows ? null : Area.Size);
            if (paragraph != null && now == written)
                return paragraph;
            written = now;
            return paragraph = new(Text, TextSize, now.Item3);
        }
    }
}
