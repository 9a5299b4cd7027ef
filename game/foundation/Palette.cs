namespace Kitchen.Foundation;

/// <summary>The colours that the whole game is painted with.</summary>
public static class Palette
{
    public static readonly Colour Coral = Colour.Hex(0xFF5E45),
        Sun = Colour.Hex(0xFFC93D),
        Leaf = Colour.Hex(0x6DBE45),
        Ink = Colour.Hex(0x5A3425),
        Teal = Colour.Hex(0x22AFA8),
        LightTeal = Colour.Hex(0x5CCFC4),
        Cream = Colour.Hex(0xFFF6E6),
        Dusk = Colour.Hex(0x5A2A1A);
}
