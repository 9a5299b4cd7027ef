using SkiaSharp;

namespace Engine;

/// <summary>
/// Ready-made pieces in the game's look, asleep like every template: `hud.Add(Pieces.Disc("home", 86, GoHome))`. The object
/// carries the element to place: `Get&lt;Element&gt;()!.PutAt(Align.TopRight, new(-62, -64))`.
/// </summary>
public static class Pieces
{
    private const float DiscShare = 210 / 256f; // of the picture, the rest is shadow: small fingers may miss by as much
    private const int RingSize = 320;

    private static readonly Colour cream = Colour.Hex(0xFFF8E8),
        ink = Colour.Hex(0x5A3425);
    private static readonly Lazy<Image> track = new(() => DrawRing(isTrack: true)),
        fill = new(() => DrawRing(isTrack: false));

    /// <summary>A round button. `icon` is a picture of `resources/icons/ui`, `size` the disc's width in units.</summary>
    public static SceneObject Disc(string icon, float size, Action? clicked = null)
    {
        var disc = Icon(icon, size / DiscShare);
        disc.Add(new Button()).Clicked += clicked;
        return disc;
    }

    /// <summary>A picture of `resources/icons/ui`. Rim and shadow are in it.</summary>
    public static SceneObject Icon(string icon, float size) => Icon("icons/ui/" + icon, new Vector2(size));

    /// <summary>A pill with a text, `["text"]`. With a colour of its own the text is white.</summary>
    public static SceneObject Pill(string text, float width, float height = 66, Colour? colour = null)
    {
        var pill = new SceneObject("pill");
        pill.Add(new Panel { Size = new(width, height), Colour = colour ?? cream });
        pill.Add(new SceneObject("text"))
            .Add(
                new Label
                {
                    Text = text,
                    TextSize = height * 0.5f,
                    Colour = colour == null ? ink : Colour.White,
                }
            );
        return pill;
    }

    /// <summary>A coin on a pill, and how many there are: `["text"]`.</summary>
    public static SceneObject Coins(int amount, float width = 168)
    {
        var pill = Pill(amount.ToString(), width);
        pill.Name = "coins";
        var text = pill["text"].Get<Label>()!;
        (text.Place, text.TextSize) = (new(18, 0), 38);
        pill.Add(Icon("coin", 75)).Get<Element>()!.PutAt(Align.Left, new(8, 0));
        return pill;
    }

    /// <summary>A ring that fills clockwise: `["fill"]` is the picture with `Filled`.</summary>
    public static SceneObject Ring(float size, Colour colour, float filled = 0)
    {
        var whole = new SceneObject("ring");
        whole.Add(new Picture { Image = track.Value, Size = new(size / DiscShare) });
        whole
            .Add(new SceneObject("fill"))
            .Add(
                new Picture
                {
                    Image = fill.Value,
                    Size = new(size / DiscShare),
                    Colour = colour,
                    Fill = Fill.Round,
                    Filled = filled,
                }
            );
        return whole;
    }

    /// <summary>Any picture, by its path.</summary>
    public static SceneObject Icon(string path, Vector2 size)
    {
        var icon = new SceneObject(path[(path.LastIndexOf('/') + 1)..]);
        icon.Add(new Picture { Image = Assets.Image(path), Size = size });
        return icon;
    }

    private static Image DrawRing(bool isTrack)
    {
        const float Width = 52;
        const float Edge = 8;
        const float Lip = 11;
        using var bitmap = new SKBitmap(new SKImageInfo(RingSize, RingSize, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        if (isTrack)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
            Draw(Puffy.Shadow, Width, down: 2 * Lip, blur);
            Draw(Puffy.Under, Width, down: Lip);
            Draw(Puffy.White, Width);
            Draw(new(0xFFEBD9BC), Width - 2 * Edge);
        }
        else
            Draw(SKColors.White, Width - 2 * Edge); // it gets its colour when it is shown
        return new("ring", RingSize, RingSize, bitmap.GetPixelSpan().ToArray());

        void Draw(SKColor colour, float width, float down = 0, SKMaskFilter? blur = null)
        {
            using var paint = new SKPaint
            {
                IsAntialias = true,
                IsStroke = true,
                StrokeWidth = width,
                Color = colour,
                MaskFilter = blur,
            };
            canvas.DrawCircle(RingSize / 2f, RingSize / 2f + down, (RingSize * DiscShare - Width) / 2, paint);
        }
    }
}
