namespace Engine;

/// <summary>What of it is seen: from one side on, or clockwise from the top.</summary>
public enum Fill
{
    None,
    Right,
    Left,
    Up,
    Down,
    Round,
}

/// <summary>An image or a plain colour.</summary>
public sealed class Picture : Element
{
    public Image? Image { get; set; }
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>"lockMat": grey.</summary>
    public string Look { get; set; } = "";
    public Fill Fill { get; set; }
    public float Filled { get; set; } = 1;

    /// <summary>Pixels of the image at each end that aren't stretched. With a straight fill the whole shape grows, ends included.</summary>
    public float Edge { get; set; }

    /// <summary>As large as the image, in units.</summary>
    public void TakeOwnSize()
    {
        if (Image != null)
            Size = new(Image.Width, Image.Height);
    }

    public Tween ColourTo(Colour colour, float seconds, Ease ease = default) =>
        Tweens.Move(this, seconds, ease, () => Colour, (from, t) => Colour = Colour.Blend(from, colour, t));

    public Tween FadeTo(float alpha, float seconds, Ease ease = default) =>
        Tweens.Move(
            this,
            seconds,
            ease,
            () => Colour.A,
            (from, t) => Colour = Colour.WithAlpha(from + (alpha - from) * t)
        );

    public Tween FillTo(float filled, float seconds, Ease ease = default) =>
        Tweens.Move(this, seconds, ease, () => Filled, (from, t) => Filled = from + (filled - from) * t);
}
