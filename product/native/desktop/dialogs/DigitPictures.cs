using Kitchen.Foundation;

namespace Kelvo.Product;

/// <summary>The digits as pictures, drawn larger than they are shown: sharp in every window.</summary>
internal static class DigitPictures
{
    public const float Sharpness = 3;
    private const float Size = 62; // units

    private static readonly Lazy<Image[]> all = new(() =>
        [.. Enumerable.Range(0, 10).Select(digit => Lettering.Draw($"{digit}", Size * Sharpness, Palette.Ink))]
    );

    public static Image[] All => all.Value;
}
