/*
 * Builds the canvas with the coins, the way home and the recipe book's button, and ties them
 * together in the CanvasManager it returns. Create makes the parts first, since the manager takes
 * them as references; BookButton makes the button with its animation and click. Lessons builds on
 * the result: it takes its own canvas from NewCanvas and reads place and size from the book
 * button's Element.
 */
using Kitchen.Blocks.Fx;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Money;

namespace Kitchen.Restaurant.Hud;

/// <summary>What lies over the picture of the restaurant.</summary>
public static class HudCanvas
{
    private const float Edge = 62;
    private const float ButtonSize = 86;
    private const float BookSize = 152;

    // the book's button; seconds
    private const float GrowTime = 0.5f;
    /// <summary>
    /// Divides the time in the clip below as well as setting its length, so a longer shake still
    /// ends at rest.
    /// </summary>
    private const float ShakeTime = 1.2f;

    private static readonly Vector2 bookPlace = new(106, 112); // away from the edge where wrists rest

    /// <summary>Coins, the way home, the recipe book's button.</summary>
    public static CanvasManager Create(Scene scene, SceneLoader ways, Curtain curtain)
    {
        var canvas = NewCanvas(scene, "hud", 0);

        var coins = canvas.Add(Pieces.Coins(0));
        coins.Get<Element>()!.PutAt(Align.TopLeft, new(128, -Edge));
        // Holds the number as its child, so the Group on it, which begins at alpha 0, hides paper
        // and number together.
        var paper = canvas.Add("change").Add(new Panel { Size = new(158, 72) });
        paper.PutAt(Align.TopLeft, new(128, -140));
        var change = paper.Object.Add("number").Add(new Label { TextSize = 54 });
        change.PutAt(Align.Middle);
        var counter = coins.Add(
            new ShowMoney
            {
                money_Txt = coins["text"].Get<Label>()!,
                tet_num = change,
                Paper = paper.Object.Add(new Group { Alpha = 0 }),
                moneyGainFx = coins["coin"].Add(Glitter.Create("icons/fx/sparkle", Palette.Sun, fall: 0)),
                moneyDropFx = coins["coin"].Add(Glitter.Create("icons/fx/sparkle", Palette.Sun, fall: 110)),
            }
        );

        // Home and book button hang on a layer of their own that covers the canvas, so their
        // corners are the screen's and one Group reaches both without touching the coins.
        var buttons = canvas.Add("buttons");
        buttons.Add(new Element()).Cover();
        var arrival = coins["coin"].Add(Glitter.Create("icons/fx/star", Colour.White, fall: 0));
        canvas.Add(new EffectChart { effect = [new(EffectName.金币闪光, arrival)] });
        coins.Add(new Button { CountsStrokes = true }).Clicked += () =>
        {
            AudioManager.Play(Sfx.CoinArrives, AudioPlayMode.Multiple);
            EffectChart.Show(EffectName.金币闪光);
        };

        var home = buttons.Add(Pieces.Disc("home", ButtonSize, ways.GotoTitle));
        home.Get<Element>()!.PutAt(Align.TopRight, new(-Edge, -Edge));

        return canvas.Add(
            new CanvasManager
            {
                btn_Return = home,
                btn_CookBook = BookButton(buttons),
                txt_Money = counter,
                mask = curtain,
                Buttons = buttons.Add<Group>(),
            }
        );
    }

    private static CookBookBtn BookButton(SceneObject buttons)
    {
        var place = buttons.Add("book button");
        // Lessons relies on this Element: it must sit on the same object as the CookBookBtn and
        // carry the real size. From 152 units comes a hole of 174.8.
        place.Add(new Element { Size = new(BookSize) }).PutAt(Align.BottomLeft, bookPlace);
        var button = place.Add(Pieces.Disc("book_button", BookSize));
        var book = place.Add(new CookBookBtn { Animator = place.Add(new Animator { States = Waving }) });
        var press = button.Get<Button>()!;
        press.CountsStrokes = true; // as one opens a cover
        press.Clicked += book.ClickBooKBut;
        return book;
    }

    /// <summary>"init" grows it in, "Pressed" lets it shake: somebody wants what is in it.</summary>
    public static AnimatorStates Waving =>
        new AnimatorStates()
            .Add(
                new Clip(
                    "rest",
                    1,
                    (button, _) => button.Pose = button.Pose with { Turn = Quaternion.Identity, Scale = Vector3.One }
                )
            )
            .Add(new Clip("init", GrowTime, (button, time) => button.Scale = new(Ease.OutBack.At(time / GrowTime))))
            .Add(
                new Clip(
                    "Pressed",
                    ShakeTime,
                    (button, time) =>
                    {
                        // Rises from 0 to 1 and falls back to 0, and scales both tilt and growth.
                        // At 0.3 s it is about 0.71, so the button is about 1.085 times its size.
                        float swing = MathF.Sin(time / ShakeTime * MathF.PI);
                        button.Turn = World.Turn(new(0, 0, 14 * swing * MathF.Sin(time * 18)));
                        button.Scale = new(1 + 0.12f * swing);
                    }
                )
            );

    /// <summary>
    /// A higher order lies above a lower one: the coins and buttons have 0, the lessons 20, the
    /// helping hand's hint 30.
    /// </summary>
    public static SceneObject NewCanvas(Scene scene, string name, int order)
    {
        var canvas = scene.Add(name);
        canvas.Add(new Canvas { Order = order });
        return canvas;
    }
}
