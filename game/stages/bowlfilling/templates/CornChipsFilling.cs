using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>Corn chips under cheese, pepper and olives.</summary>
internal static class CornChipsFilling
{
    private const float Size = 1.1f;
    private const float OnThePlate = 0.72f; // heaps of chips

    public static BowlDish Dish =>
        new(
            DishesType.YuMiPian,
            ("wan", Bowl),
            ("yumipian", () => Serving.Plate(Lines.FillTheBowlWithChips, Size, FirstHeap(), SecondHeap())),
            ("nailao", () => Serving.Plate(Lines.NowTheCheese, Size, Cheese(0), Cheese(1))),
            ("hongjiao", () => Serving.Plate(Lines.NowTheRedPepper, Size, Pepper(0), Pepper(1), Pepper(2))),
            ("heiganlan", () => Serving.Plate(Lines.OlivesOnTop, Size, Olives()))
        );

    // ---- what comes to it

    private static SceneObject FirstHeap()
    {
        var heap = Serving.Piece(Art.Place("chips_parts/chips_heap_0"), new YuMiPianDragging(), touch: 0.12f);
        heap.Scale = new(OnThePlate);
        return heap;
    }

    /// <summary>Over the bowl it vanishes, and a heap that lies there already appears: that one is found by this name.</summary>
    private static SceneObject SecondHeap()
    {
        var heap = Serving.Piece(Art.Place("chips_parts/chips_heap_1"), new VirtualFoodDragging(), touch: 0.12f);
        (heap.Name, heap.Scale) = ("yumipian", new(OnThePlate));
        return heap;
    }

    private static SceneObject Olives()
    {
        var olives = Serving.Piece(
            Art.Place("chips_parts/chips_loose_olives"),
            new VirtualFoodDragging(),
            touch: 0.12f
        );
        olives.Name = "heiganlan";
        return olives;
    }

    private static SceneObject Cheese(int i) => Serving.Piece($"chips_bowl/chips_cheese_{i}", place: i);

    private static SceneObject Pepper(int i) =>
        Serving.Piece($"chips_parts/chips_pepper_{i}", place: 2 + i, touch: 0.06f, larger: 1.6f);

    // ---- the bowl

    private static SceneObject Bowl()
    {
        var bowl = Art.Place("chips_bowl");
        foreach (string later in new[] { "chips", "chips_melted", "chips_pepper" })
            bowl[later].MoveUnder(null);
        var parts = Art.Place("chips_parts");
        Hide(bowl, parts["chips_heap_0"], "yumipian");
        Hide(bowl, parts["chips_heap_1"], "yumi");
        Hide(bowl, bowl["chips_olives"], "heiganlans");
        string[] pepper = ["chips_pepper_0", "chips_pepper_1", "chips_pepper_2"];
        foreach (string bit in pepper)
            bowl.Add(parts[bit]);
        Serving.Bowl(bowl, Size, new(0.4f, 0.12f, 0.4f), ["chips_cheese_0", "chips_cheese_1", .. pepper]);
        return bowl;
    }

    /// <summary>It is there as soon as its likeness has been brought.</summary>
    private static void Hide(SceneObject bowl, SceneObject food, string name)
    {
        bowl.Add(food);
        (food.Name, food.IsOn) = (name, false);
    }
}
