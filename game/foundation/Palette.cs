namespace Kitchen;

/// <summary>The colours of the game.</summary>
public static class Palette
{
    public static readonly Colour
        Coral = Colour.Hex(0xFF5E45), DarkCoral = Colour.Hex(0xDD4630),
        Sun = Colour.Hex(0xFFC93D),
        Teal = Colour.Hex(0x22AFA8), LightTeal = Colour.Hex(0x5CCFC4),
        Leaf = Colour.Hex(0x6DBE45),
        Cream = Colour.Hex(0xFFF6E6), DeepCream = Colour.Hex(0xFFE9C6),
        Ink = Colour.Hex(0x5A3425);
}
