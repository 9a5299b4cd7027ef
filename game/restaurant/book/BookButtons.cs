using Kitchen.Restaurant.Hud;

namespace Kitchen.Restaurant.Book;

/// <summary>Over the open book: arrows that turn its leaves, and the way out.</summary>
public static class BookButtons
{
    private const float Edge = 62;
    private const float CloseSize = 84;
    private const float ArrowSize = 96;

    public static (BookManage Buttons, Group Layer) Create(Scene scene, Func<RecipeBook> book)
    {
        var layer = HudCanvas.NewCanvas(scene, "book buttons", 10).Add(new SceneObject("layer") { IsOn = false });
        layer.Add(new Element()).Cover();
        var left = Button("arrow_left", ArrowSize, Align.Left, new(68, 0), () => book().Turn(-1));
        var right = Button("arrow_right", ArrowSize, Align.Right, new(-68, 0), () => book().Turn(1));
        var close = Button("close", CloseSize, Align.TopRight, new(-Edge, -Edge), () => book().Close()).Object;
        close.Add(new Animator { States = HudCanvas.Waving });
        var buttons = layer.Add(
            new BookManage
            {
                _leftButton = left,
                _rightButton = right,
                _closeButton = close,
            }
        );
        return (buttons, layer.Add<Group>());

        Picture Button(string icon, float size, Align spot, Vector2 place, Action clicked)
        {
            var button = layer.Add(Pieces.Disc(icon, size, clicked)).Get<Picture>()!;
            button.PutAt(spot, place);
            button.Object.Get<Button>()!.CountsStrokes = true; // as one turns a leaf
            return button;
        }
    }
}
