namespace Engine;

public sealed class Label : Element
{
    public string Text { get; set; } = "";
    public float TextSize { get; set; } = 40;
    public Colour Colour { get; set; } = Colour.Hex(0x5A3425);
    public Align Align { get; set; } = Align.Middle;

    /// <summary>Lines end only where the text says so, and run over the edges. Else they are broken, and what doesn't fit below is left out.</summary>
    public bool Overflows { get; set; } = true;
    public Vector2 WishedSize => throw new NotImplementedException();
}
