using Kitchen.Blocks.Progress;
using Kitchen.Foundation;

namespace Kitchen.DishRun.Card;

/// <summary>The card of a dish: its picture, below it the stages in a row.</summary>
public static class DishCard
{
    private const float Height = 330;
    private const float DishSize = 270;

    // of the stages: six fit into a square window
    private const float Row = 690;
    private const float Margin = 28;
    private const float Largest = 176;

    public static SceneObject Create(GProcessInfo dish)
    {
        var canvas = new SceneObject("card");
        canvas.Add(new Canvas { Order = 100 });
        var card = canvas.Add("whole");

        int count = dish.stepIdList.Length;
        float apart = Row / Math.Max(count, 3),
            size = Math.Min(Largest, 0.92f * apart);
        var paper = card.Add(new Panel { Size = new(count * apart + 2 * Margin, Height), Radius = 120 });
        paper.PutAt(Align.Middle, new(0, -40));
        var picture = card.Add(Pieces.Icon($"icons/dishes/{dish.dishType}", new Vector2(DishSize)));
        picture.Get<Element>()!.PutAt(Align.Top, new(0, 26));

        var container = card.Add("stages");
        container.Add(new Element { Size = Vector2.Zero }).PutAt(Align.Middle, new(0, -16));
        var icons = new IconAttribute[count];
        for (int i = 0; i < count; i++)
        {
            float x = (i - (count - 1) / 2f) * apart;
            icons[i] = Stage(container, StageStrip.Icon(dish.stepIdList[i]), x, size);
        }
        var strip = canvas.Add(StageStrip.Create(dish.stepIdList)).Get<StageStrip>()!;
        card.Add(
            new ProcessManager
            {
                iconList = icons,
                container = container,
                Dish = picture,
                Strip = strip,
            }
        );
        return canvas;
    }

    /// <summary>On a plate whose rim fills when its turn has come.</summary>
    private static IconAttribute Stage(SceneObject container, string picture, float x, float size)
    {
        var ring = container.Add(Pieces.Ring(size, Palette.Sun));
        ring.Get<Element>()!.PutAt(Align.Middle, new(x, 0));
        var icon = ring.Add(Pieces.Icon(picture, new Vector2(size * 0.82f)));
        var check = icon.Add(Pieces.Icon("check", size * 0.5f));
        check.Get<Element>()!.PutAt(Align.BottomRight, new(-4, 4));
        var checkIcon = check.Get<Picture>()!;
        (checkIcon.Fill, checkIcon.IsOn) = (Fill.Round, false);
        return icon.Add(new IconAttribute { checkIcon = checkIcon, circle = ring["fill"].Get<Picture>()! });
    }
}
