/*
 * Builds the interface over the restaurant as three canvases: money and buttons at order 0, the
 * open book's buttons at 10, the first lesson's light and hand at 20, so that a higher one covers
 * a lower. Each public method makes its scene objects, hangs components on them and gives those
 * their references; from then on the components do the work, and nothing is kept here between
 * calls. The lesson finds the book's button through the shared numbers bookPlace and BookSize, not
 * through a reference to it.
 */
namespace Kitchen;

/// <summary>What lies over the picture of the restaurant.</summary>
public static class Hud
{
    /// <summary>
    /// Edge goes into Put with the sign that leads inwards from a corner: at the top right both
    /// parts are negative, because X grows to the right and Y upwards.
    /// </summary>
    private const float Edge = 62, ButtonSize = 86, BookSize = 152, CloseSize = 84, ArrowSize = 96, RecipeSize = 360, WishSize = 132;
    private static readonly Vector2 bookPlace = new(106, 112); // away from the edge where wrists rest

    /// <summary>Coins, the way home, the recipe book's button.</summary>
    public static CanvasManager Create(Scene scene, SceneLoader ways, Curtain curtain)
    {
        var canvas = NewCanvas(scene, "hud", 0);

        var coins = canvas.Add(Pieces.Coins(0));
        Put(coins, Align.TopLeft, new(128, -Edge));
        var change = canvas.Add(new SceneObject("change")).Add(new Label { TextSize = 60, Colour = Colour.Clear });
        Put(change.Object, Align.TopLeft, new(122, -128));
        var counter = coins.Add(new ShowMoney
        {
            money_Txt = coins["text"].Get<Label>()!,
            tet_num = change,
            moneyGainFx = coins["coin"].Add(Glitter.Create("icons/fx/sparkle", Palette.Sun, fall: 0)),
            moneyDropFx = coins["coin"].Add(Glitter.Create("icons/ui/coin", Colour.White, fall: 260)),
        });

        var buttons = canvas.Add(new SceneObject("buttons"));
        buttons.Add(new Element()).Cover();
        var arrival = coins["coin"].Add(Glitter.Create("icons/fx/star", Colour.White, fall: 0));
        // Pairs the effect's name with its glitter. The click below sends the same name as text,
        // taken by nameof from the same enum member, so renaming the member keeps both in step.
        canvas.Add(new EffectChart { effect = [new(EffectName.金币闪光, arrival)] });
        coins.Add(new Button()).Clicked += () =>
        {
            AudioManager.Play("audio/sfx/CJ01_06", AudioPlayMode.Multiple);
            GNotify.GAME.Send(GNotify.GameInfo.Gam_Effect, nameof(EffectName.金币闪光));
        };

        var home = buttons.Add(Pieces.Disc("home", ButtonSize, ways.GotoTitle));
        Put(home, Align.TopRight, new(-Edge, -Edge));

        return canvas.Add(new CanvasManager { btn_Return = home, btn_CookBook = BookButton(buttons), txt_Money = counter, mask = curtain, Buttons = buttons.Add<Group>() });
    }

    private static CookBookBtn BookButton(SceneObject buttons)
    {
        var place = buttons.Add(new SceneObject("book button"));
        Put(place, Align.BottomLeft, bookPlace);
        var button = place.Add(Pieces.Disc("book_button", BookSize));
        var book = place.Add(new CookBookBtn { Animator = place.Add(new Animator { States = Waving }) });
        // Joined last: the handler belongs to the CookBookBtn, which itself needs its animator
        // first. The animator sits on the place around the disc, so the disc moves along with it.
        button.Get<Button>()!.Clicked += book.ClickBooKBut;
        return book;
    }

    /// <summary>"init" grows it in, "Pressed" lets it shake: somebody wants what is in it.</summary>
    private static AnimatorStates Waving => new AnimatorStates()
        .Add(new("rest", new("rest", 1, (button, _) => button.Pose = button.Pose with { Turn = Quaternion.Identity, Scale = Vector3.One })))
        .Add(new("init", new("init", 0.5f, (button, time) => button.Scale = new(Ease.OutBack.At(time / 0.5f)))))
        .Add(new("Pressed", new("shake", 1.2f, (button, time) =>
        {
            // One arch from 0 to 1 and back, so the shake begins and ends upright at normal size.
            // Halfway, at 0.6 s, it is 1: the scale is 1.12 and the tilt may reach 14 to either
            // side.
            float swing = MathF.Sin(time / 1.2f * MathF.PI);
            button.Turn = World.Turn(new(0, 0, 14 * swing * MathF.Sin(time * 18)));
            button.Scale = new(1 + 0.12f * swing);
        })));

    /// <summary>The open book's buttons.</summary>
    public static (BookManage Buttons, Group Layer) CreateForBook(Scene scene, Func<RecipeBook> book)
    {
        var canvas = NewCanvas(scene, "book buttons", 10);
        var layer = canvas.Add(new SceneObject("layer") { IsOn = false });
        layer.Add(new Element()).Cover();

        // The book is asked for at the click and not now, so it may be made after its buttons.
        var left = layer.Add(Pieces.Disc("arrow_left", ArrowSize, () => book().Turn(-1)));
        Put(left, Align.Left, new(68, 0));
        var right = layer.Add(Pieces.Disc("arrow_right", ArrowSize, () => book().Turn(1)));
        Put(right, Align.Right, new(-68, 0));
        var close = layer.Add(Pieces.Disc("close", CloseSize, () => book().Close()));
        Put(close, Align.TopRight, new(-Edge, -Edge));

        var buttons = layer.Add(new BookManage
        {
            _leftButton = left.Get<Picture>()!,
            _rightButton = right.Get<Picture>()!,
            _closeBtn = close.Add(new Animator { States = Waving }),
        });
        return (buttons, layer.Add<Group>());
    }

    /// <summary>A light on one thing, and the hand that points at it.</summary>
    public static void CreateLessons(Scene scene, CanvasManager hud, Camera bookCamera)
    {
        var canvas = NewCanvas(scene, "lessons", 20);
        // Shows nothing itself: it has the place and size of the book's button, for the light to
        // fall on and the wish to fly to.
        var aim = canvas.Add(new SceneObject("aim")).Add(new Element { Size = new(BookSize) });
        aim.PutAt(Align.BottomLeft, bookPlace);
        var finger = canvas.Add(new SceneObject("finger")).Add(new Element());
        // Works out at (140, 90). Tips copies this place and its anchors to the hand, so both must
        // count from the same corner as the button.
        finger.PutAt(Align.BottomLeft, bookPlace + new Vector2(34, -22));

        Light("room light", BookSize * 1.15f).Add(new ControlMaskDiving());
        Light("book light", RecipeSize).Add(new UMaskControl { cameras = bookCamera });

        // Begins switched off, because FlyingWish starts its endless flight whenever it is
        // switched on; TipsControl does that.
        var flight = canvas.Add(new SceneObject("flying wish") { IsOn = false });
        flight.Add(new Element()).Cover();
        var wish = flight.Add(new SceneObject("wish")).Add(new Picture { Image = MenuSprite.Of(nameof(DishesType.chaodan)), Size = new(WishSize), Colour = Colour.Clear });
        flight.Add(new FlyingWish { Wish = wish, Book = aim });

        var hand = canvas.Add(Pieces.Icon("glove", Glove.Size));
        hand.Get<Picture>()!.Pivot = Glove.Fingertip;
        (hand.Turn, hand.IsOn) = (World.Turn(new(0, 0, OverThing.Lean)), false);
        canvas.Add(new TipsControl { BookMask = aim, DishesBookTip = finger, FlyingWish = flight });
        canvas.Add(new Tips { UhandGuild = hand.Get<Picture>()! });

        SceneObject Light(string name, float size)
        {
            var light = canvas.Add(new SceneObject(name));
            light.Add(new Element());
            // The size asked for is the hole's, and SizeFor turns it into the whole picture's: a
            // hole of 360 needs about 10842 units. The dark stands in a child that begins off,
            // apart from the light that holds it.
            light.Add(new SceneObject("Mask") { IsOn = false }).Add(new Picture { Image = Hole.Image, Size = new(Hole.SizeFor(size)), Colour = Palette.Dusk.WithAlpha(Spotlight.Darkness) });
            return light;
        }
    }

    private static SceneObject NewCanvas(Scene scene, string name, int order)
    {
        var canvas = scene.Add(new SceneObject(name));
        canvas.Add(new Canvas { Order = order });
        return canvas;
    }

    /// <summary>
    /// Takes the Element that is there and adds one only if there is none, as for the bare "book
    /// button".
    /// </summary>
    private static void Put(SceneObject thing, Align spot, Vector2 place) => (thing.Get<Element>() ?? thing.Add(new Element())).PutAt(spot, place);
}
