/*
 * Puts together the first lesson and the later help, once the book's button exists. Create
 * measures that button, then makes the lights, the flying wish and the hand, and gives them to
 * TipsControl and Tips, which show and hide them. HelpingHand stands beside these in the scene and
 * looks for itself, at each update, for what the child could do next.
 */
using Kitchen.Blocks.Hints;
using Kitchen.Foundation;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Lesson;

/// <summary>What shows the child its way: a light on one thing and a hand that points at it, and later, whenever it rests, a helping hand.</summary>
public static class Lessons
{
    private const float ButtonLight = 1.15f; // so many times the button's size
    private const float RecipeLight = 360; // units of the interface
    private const float WishSize = 132; // units
    private static readonly Vector2 tip = new(34, -22); // beside the button's middle

    public static void Create(Scene scene, CookBookBtn bookButton, Camera bookView)
    {
        var canvas = HudCanvas.NewCanvas(scene, "lessons", 20);
        // The button must have its Element already: hole, finger and flight all take their measure
        // from it, so they follow if it is moved or resized.
        var button = bookButton.Object.Get<Element>()!;
        float hole = ButtonLight * button.Size.X;
        var light = Light("room light", hole);
        light.Add(new ControlMaskDiving());
        // Gets the same hole width as the picture was sized for. GuestLight redraws the picture
        // with a second hole and scales it by this width; another number would put that hole in
        // the wrong place and size.
        light["Mask"].Add(new GuestLight { Shade = light["Mask"].Get<Picture>()!, ButtonLight = hole });
        Light("book light", RecipeLight).Add(new UMaskControl { cameras = bookView });

        var flight = canvas.Add(Flight(button));
        var finger = canvas.Add("finger").Add(new Element());
        finger.PutAt(Align.BottomLeft, button.Place + tip);
        var hand = canvas.Add(Pieces.Icon("glove", Glove.Size)).Get<Picture>()!;
        (hand.Pivot, hand.Object.Turn, hand.Object.IsOn) = (
            Glove.Fingertip,
            World.Turn(new(0, 0, OverThing.Lean)),
            false
        );
        // Asks the finger for its place on the screen each time and ignores what it is given, so
        // the tap stays with the finger, not with the gliding hand.
        hand.Object.Add(new Gesture { Kind = GestureKind.Tap, Way = _ => finger.ToScreen(Vector2.Zero) });
        canvas.Add(
            new TipsControl
            {
                BookMask = button,
                DishesBookTip = finger,
                FlyingWish = flight,
            }
        );
        canvas.Add(new Tips { UhandGuild = hand });

        scene.Add("helping hand").Add(new HelpingHand { RecipeButton = bookButton.Object, BookView = bookView });

        SceneObject Light(string name, float size)
        {
            var light = canvas.Add(name);
            light.Add(new Element());
            light
                .Add(new SceneObject("Mask") { IsOn = false })
                .Add(
                    new Picture
                    {
                        Image = Hole.Image,
                        Size = new(Hole.SizeFor(size)),
                        Colour = Palette.Dusk.WithAlpha(Spotlight.Darkness),
                    }
                );
            return light;
        }
    }

    /// <summary>The first dish that a guest wants flies from its bubble to the book's button.</summary>
    private static SceneObject Flight(Element button)
    {
        // Off until ShowUiBookGuild switches it on; each switching on starts the flight from its
        // beginning, with the wish clear.
        var flight = new SceneObject("flying wish") { IsOn = false };
        flight.Add(new Element()).Cover();
        var wish = flight
            .Add("wish")
            .Add(
                new Picture
                {
                    Image = MenuSprite.Of(nameof(DishesType.chaodan)),
                    Size = new(WishSize),
                    Colour = Colour.Clear,
                }
            );
        flight.Add(new FlyingWish { Wish = wish, Book = button });
        return flight;
    }
}
