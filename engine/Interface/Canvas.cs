namespace Engine;

public enum CanvasKind { Screen, BeforeCamera, World }

/// <summary>
/// Holds a piece of interface. Screen canvases measure 1366 x 768 units, scaled to the window's height: in a wider window
/// there is more at the sides. Its elements are the objects below it.
/// </summary>
public sealed class Canvas : Component
{
    public const float Width = 1366, Height = 768;

    public CanvasKind Kind { get; set; }
    public Camera? View { get; set; }   // before which it stands, or whose finger it takes
    public float Distance { get; set; } = 1;
    public int Order { get; set; }      // higher ones lie on top
    public Vector2 Units { get; set; } = new(Width, Height);

    /// <summary>Its size in units, now.</summary>
    public Vector2 Size => throw new NotImplementedException();

    /// <summary>Pixels for one unit.</summary>
    public float Scale => throw new NotImplementedException();
}
