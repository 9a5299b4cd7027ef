namespace Kitchen.Restaurant.Lesson;

/// <summary>The dark over the room spares the first guest and its wish, too: it is for them that the child opens the book.</summary>
public sealed class GuestLight : Component
{
    private const float Wide = 0.62f; // of its height
    private static readonly Vector3 top = new(0, 0.2f, 0);

    public required Picture Shade { get; init; }
    public required float ButtonLight { get; init; } // the width of the hole that is there already

    private Vector2 window;

    protected override void SwitchedOn() => window = default;

    protected override void AfterUpdate()
    {
        if (window == Window.Size)
            return;
        window = Window.Size;
        Vector2 wish = Camera.ToScreen(Room.At("bubble_1") + top).AsVector2(),
            paws = Camera.ToScreen(Room.At("table_1")).AsVector2();
        float high = Vector2.Distance(wish, paws),
            unit = (Shade.ToScreen(Vector2.UnitX) - Shade.ToScreen(default)).Length(); // in pixels
        Shade.Image = Hole.With(
            ((wish + paws) / 2 - Shade.ToScreen(default)) / unit,
            new Vector2(Wide * high, high) / unit,
            ButtonLight
        );
    }
}
