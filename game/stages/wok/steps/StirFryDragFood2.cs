using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;

namespace Kitchen.Stages.Wok;

/// <summary>Cut food on its dish. Its pieces tumble into the pan, where they hop about.</summary>
public sealed class StirFryDragFood2 : FoodFromDish
{
    private const float DropHeight = 0.2f;
    public const float Shrinks = 0.8f; // in the pan

    // pieces within each other would burst apart
    private const float Heap = 0.06f;
    private const float Layer = 0.015f;

    protected override void FallInto(SceneObject pan)
    {
        int count = Object.Children.Count;
        for (int i = 0; i < count; i++)
        {
            var piece = Object.Children[0];
            var from = piece.WorldAt;
            piece.DropInto(pan);
            var spot = piece.Get<SideBySide>()?.Seat ?? Heap * Sunflower.Seed(i, count);
            piece.WorldAt = pan.WorldAt + new Vector3(spot.X, DropHeight + Layer * i, spot.Y);
            piece.Scale *= Shrinks;
            piece.FlyFrom(from);
        }
    }
}
