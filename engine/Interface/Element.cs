namespace Engine;

/// <summary>
/// A rectangle of the interface, in units of its canvas, y up. Anchors are shares of the parent's rectangle: where both
/// are the same the element keeps its <see cref="Size"/>, else it stretches with the parent. Turn and scale are the object's.
/// </summary>
public class Element : Component
{
    public Vector2 AnchorLow { get; set; } = new(0.5f);
    public Vector2 AnchorHigh { get; set; } = new(0.5f);
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 Place { get; set; }

    /// <summary>Its own size; of a stretched side, how much it is larger than its anchors span.</summary>
    public Vector2 Size { get; set; } = new(100);

    /// <summary>From the anchors to its corners.</summary>
    public Vector2 OffsetLow { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 OffsetHigh { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Around its pivot.</summary>
    public Area Area => throw new NotImplementedException();
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>Does a finger meet it?</summary>
    public bool TakesFinger { get; set; }

    /// <summary>A place on the screen, in pixels, as a place in this element.</summary>
    public Vector2 FromScreen(Vector2 pixel) => throw new NotImplementedException();
    public Vector2 ToScreen(Vector2 place) => throw new NotImplementedException();
    public Vector3 ToWorld(Vector2 place) => throw new NotImplementedException();

    public Tween PlaceTo(Vector2 place, float seconds, Ease ease = default)
    {
        Vector2 from = default;
        return Tweens.Move(this, seconds, ease, () => from = Place, t => Place = from + (place - from) * t);
    }

    public Tween SizeTo(Vector2 size, float seconds, Ease ease = default)
    {
        Vector2 from = default;
        return Tweens.Move(this, seconds, ease, () => from = Size, t => Size = from + (size - from) * t);
    }
}

public enum Fill { None, Right, Left, Up, Down, Round }

/// <summary>An image or a plain colour.</summary>
public sealed class Picture : Element
{
    public Image? Image { get; set; }
    public Colour Colour { get; set; } = Colour.White;
    public string Look { get; set; } = ""; // "lockMat": grey
    public Fill Fill { get; set; }
    public float Filled { get; set; } = 1;
    public float Edge { get; set; }        // pixels of the image at each end that aren't stretched

    /// <summary>As large as the image, in units.</summary>
    public void TakeOwnSize() => throw new NotImplementedException();

    public Tween ColourTo(Colour colour, float seconds, Ease ease = default)
    {
        Colour from = default;
        return Tweens.Move(this, seconds, ease, () => from = Colour, t => Colour = Colour.Blend(from, colour, t));
    }

    public Tween FadeTo(float alpha, float seconds, Ease ease = default)
    {
        float from = 0;
        return Tweens.Move(this, seconds, ease, () => from = Colour.A, t => Colour = Colour.WithAlpha(from + (alpha - from) * t));
    }

    public Tween FillTo(float filled, float seconds, Ease ease = default)
    {
        float from = 0;
        return Tweens.Move(this, seconds, ease, () => from = Filled, t => Filled = from + (filled - from) * t);
    }
}

public enum Align { TopLeft, Top, TopRight, Left, Middle, Right, BottomLeft, Bottom, BottomRight }

public sealed class Label : Element
{
    public string Text { get; set; } = "";
    public float TextSize { get; set; } = 40;
    public Colour Colour { get; set; } = Colour.Hex(0x5A3425);
    public Align Align { get; set; } = Align.Middle;
    public bool Overflows { get; set; } = true;
    public Vector2 WishedSize => throw new NotImplementedException();
}

/// <summary>Fades and blocks all that belongs to its object.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;
    public bool TakesFingers { get; set; } = true;

    public Tween FadeTo(float alpha, float seconds, Ease ease = default)
    {
        float from = 0;
        return Tweens.Move(this, seconds, ease, () => from = Alpha, t => Alpha = from + (alpha - from) * t);
    }
}

/// <summary>Answers on the press, at once: it dips, and springs back when let go. It hides its press from <see cref="Pointer"/>.</summary>
public sealed class Button : Component, IPressed, IReleased, IClicked, ITakesPress
{
    public event Action? Clicked;
    public bool IsEnabled { get; set; } = true;
    public bool Dips { get; set; } = true;
    public void Click() => Clicked?.Invoke();

    void IPressed.Pressed(Touch touch) { }
    void IReleased.Released(Touch touch) { }
    void IClicked.Clicked(Touch touch) => Click();
}

public sealed class Toggle : Component, IClicked
{
    public event Action<bool>? Changed;
    public bool IsChosen { get; private set; }
    public SceneObject? Mark { get; set; }

    public void Set(bool chosen, bool silently = false)
    {
        if (chosen == IsChosen) return;
        IsChosen = chosen;
        if (Mark is not null) Mark.IsOn = chosen;
        if (!silently) Changed?.Invoke(chosen);
    }

    void IClicked.Clicked(Touch touch) => Set(!IsChosen);
}

public sealed class DropDown : Component
{
    public List<string> Choices { get; set; } = [];
    public int Chosen { get; set; }
    public event Action<int>? Changed;
    public void Choose(int choice) => Changed?.Invoke(Chosen = choice);
}
