namespace Engine.Tests;

/// <summary>All pieces of the interface in the restaurant: ./shot tests/interface --size 1024x768</summary>
public static class InterfacePage
{
    private static readonly Colour coral = Colour.Hex(0xFF5E45),
        teal = Colour.Hex(0x22AFA8),
        leaf = Colour.Hex(0x6DBE45);

    public static SceneObject Make()
    {
        var page = new SceneObject("page");
        var room = page.Add(Art.Place("restaurant"));
        var screen = page.Add(new SceneObject("screen"));
        screen.Add(new Canvas());

        Put(Pieces.Coins(128), Align.TopLeft, 136, -60);
        Put(Pieces.Disc("home", 90), Align.TopRight, -62, -62);
        Put(Pieces.Disc("book_button", 162), Align.BottomLeft, 107, 107);

        var bubble = new SceneObject("bubble");
        bubble.Add(new Picture { Image = Assets.Image("icons/ui/bubble_wide"), Size = new(270, 152) });
        foreach (var (dish, x) in new[] { ("chaodan", -58), ("quqi", 58) })
            bubble
                .Add(new SceneObject(dish))
                .Add(
                    new Picture
                    {
                        Image = Assets.Image("icons/dishes/" + dish),
                        Size = new(106),
                        Place = new(x, 16),
                    }
                );
        Put(bubble, Align.Top, 0, -120);

        Put(Pieces.Pill("波比的小厨房 Kitchen", 480, 84, coral), Align.Middle, -250, 90);
        Put(Pieces.Pill("Play 开始", 230, 60, teal), Align.Middle, -250, -10);
        Put(Pieces.Pill("小朋友，你好！", 300), Align.Middle, -250, -100);

        var card = new SceneObject("card");
        card.Add(new Panel { Size = new(320, 230), Radius = 44 });
        card.Add(new SceneObject("text"))
            .Add(
                new Label
                {
                    Text = "鸡蛋要打散，再放一点点盐。Whisk the eggs, then add a little salt!",
                    TextSize = 26,
                    Overflows = false,
                    Align = Align.TopLeft,
                }
            )
            .Cover(edge: 24);
        Put(card, Align.Middle, 150, 20);

        Put(Pieces.Ring(110, leaf, filled: 0.7f), Align.Middle, 400, -20);
        var bar = new SceneObject("bar");
        bar.Add(
            new Picture
            {
                Image = Assets.Image("icons/ui/bar"),
                Edge = 40,
                Size = new(300, 84),
            }
        );
        bar.Add(new SceneObject("fill"))
            .Add(
                new Picture
                {
                    Image = Assets.Image("icons/ui/bar_fill"),
                    Edge = 40,
                    Size = new(296, 84),
                    Fill = Fill.Right,
                    Filled = 0.6f,
                }
            );
        Put(bar, Align.Bottom, 0, 90);

        var locked = Pieces.Icon("lock", 90);
        locked.Get<Picture>()!.Look = "lockMat";
        Put(locked, Align.Middle, 400, -150);
        var star = Pieces.Icon("star", 100);
        star.Angles = new(0, 0, 20);
        Put(star, Align.BottomRight, -110, 100);

        // the same in the room, where the right guest orders
        var sign = page.Add(
            new SceneObject("sign") { Pose = new(room["bubble_2"].WorldAt, World.Turn(new(0, 180, 0)), new(0.0012f)) }
        );
        sign.Add(new Canvas { Kind = CanvasKind.World, Units = new(300, 100) });
        sign.Add(Pieces.Pill("今天有蛋 Eggs!", 280, 70, leaf));
        return page;

        void Put(SceneObject piece, Align spot, float x, float y) =>
            screen.Add(piece).Get<Element>()!.PutAt(spot, new(x, y));
    }
}
