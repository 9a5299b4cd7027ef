namespace Kitchen.Blocks.Dragging;

/// <summary>Lets a finger push a cake about. The game has no loose cake.</summary>
public sealed class FoodDragManager : Component, IDragBegun, IDragged
{
    private const string Cake = "蛋糕";

    public float nearZ { get; private set; } // the cake's depth on the screen
    public Vector3 _distance { get; private set; } // from the finger to the cake

    private readonly List<Hit> hits = [];
    private SceneObject? cake;

    void IDragBegun.DragBegun(Touch touch)
    {
        cake = null;
        Rays.All(Camera.Ray(touch.PressedAt), hits);
        foreach (var hit in hits)
        {
            if (hit.Object.Name != Cake)
                continue;
            cake = hit.Object;
            nearZ = Camera.ToScreen(cake.WorldAt).Z;
            _distance = cake.WorldAt - Camera.FromScreen(new(touch.PressedAt, nearZ));
        }
    }

    void IDragged.Dragged(Touch touch) => cake.Alive()?.WorldAt = Camera.FromScreen(new(touch.At, nearZ)) + _distance;
}
