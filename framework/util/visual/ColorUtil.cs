using System.Globalization;

namespace Kelvo.Zanbo;

/// <summary>Colours as numbers and as texts such as "FF8000".</summary>
public static class ColorUtil
{
    /// <summary>The order of the bytes, highest first.</summary>
    public enum Format
    {
        RGBA = 0,
        ARGB = 1,
        RGB = 2, // the highest byte doesn't count
    }

    private const int Range = 256;

    public static uint Color2Uint(Colour color, Format format = Format.RGB)
    {
        uint rgb = Byte(color.R) << 16 | Byte(color.G) << 8 | Byte(color.B),
            alpha = Byte(color.A);
        return format switch
        {
            Format.RGBA => rgb << 8 | alpha,
            Format.ARGB => alpha << 24 | rgb,
            _ => rgb,
        };

        static uint Byte(float part) => (uint)MathF.Round(Math.Clamp(part, 0, 1) * 255);
    }

    public static Colour Uint2Color(uint colorUint, Format format = Format.RGB)
    {
        var (r, g, b, a) = Split(colorUint, format);
        return new(r / 255f, g / 255f, b / 255f, a / 255f);
    }

    /// <summary>Also with "0x" before it.</summary>
    public static Colour String2Color(string colorString, Format format = Format.RGB)
    {
        string digits = colorString.StartsWith("0x", StringComparison.OrdinalIgnoreCase)
            ? colorString[2..]
            : colorString;
        return uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint colour)
            ? Uint2Color(colour, format)
            : throw new ArgumentException("colorString is not uint parsable!", nameof(colorString));
    }

    /// <summary>The higher the `tolerance`, the closer they have to be.</summary>
    public static bool UintColorSimilar(uint a, uint b, Format format = Format.RGB, byte tolerance = 8)
    {
        var (one, other) = (Split(a, format), Split(b, format));
        int difference =
            Math.Abs(one.R - other.R)
            + Math.Abs(one.G - other.G)
            + Math.Abs(one.B - other.B)
            + Math.Abs(one.A - other.A);
        return difference < Range / Math.Max(tolerance, (byte)1);
    }

    private static (byte R, byte G, byte B, byte A) Split(uint colour, Format format)
    {
        uint rgb = format == Format.RGBA ? colour >> 8 : colour;
        byte alpha = format switch
        {
            Format.RGBA => (byte)colour,
            Format.ARGB => (byte)(colour >> 24),
            _ => byte.MaxValue,
        };
        return ((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, alpha);
    }
}

public static class ImageResizeHD
{
    /// <summary>A new picture of this size with all of the old one on it.</summary>
    public static Image Process(Image tex, int width, int height) => tex.Resize(width, height);
}

/// <summary>For an editor: the marked value is only of interest while another one is set, or isn't.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ConditionalHideAttribute(string sourceFieldName, bool reversed = false) : Attribute
{
    public string SourceFieldName => sourceFieldName;
    public bool Reversed => reversed;
}
