using Kitchen.Foundation;

namespace Kitchen.Restaurant.Orders;

/// <summary>The order bubbles over the seats.</summary>
public static class Bubbles
{
    private const float Unit = 0.0012f; // of the canvas, in the room
    private const float PictureSize = 186;
    private const float Small = 0.02f;

    // where a finger meets it: what is beside its tip belongs to the guest's head
    private const float Lift = 30; // from the picture's middle
    private static readonly Vector2 body = new(232, 160);

    private static readonly Vector3 crown = new(0, 0.019f, 0); // hats want to be seen
    private static readonly Colour track = Colour.Hex(0xEADCC4);

    public static ShowMenu Create(SceneObject parent)
    {
        var set = parent.Add("bubbles");
        return set.Add(
            new ShowMenu { spriteVeg = [.. Enumerable.Range(0, Room.Seats).Select(seat => Bubble(set, seat))] }
        );
    }

    private static SpriteAttribute Bubble(SceneObject set, int seat)
    {
        var bubble = set.Add(
            new SceneObject($"order{seat}") { At = Room.At($"bubble_{seat}") + crown - ShowMenu.Stand, IsOn = false }
        );
        var paper = bubble.Add("paper");
        var canvas = paper.Add(
            new SceneObject("canvas") { Pose = new(Vector3.Zero, World.Turn(new(0, 180, 0)), new(Unit)) }
        );
        canvas.Add(new Canvas { Kind = CanvasKind.World });

        var balloon = canvas.Add(new SceneObject($"{UiClick.Bubble}{seat + 1}") { Scale = new(UiClick.Rest) });
        balloon.Add(
            new Element
            {
                Size = body,
                Pivot = new(0.5f, 0.5f - Lift / body.Y),
                TakesFinger = true,
            }
        );
        var back = balloon.Add(Pieces.Icon("bubble", 256));
        back.Get<Picture>()!.Place = new(0, -Lift);
        Bar(new(168, 22), track);
        var bar = Bar(new(162, 16), Palette.Leaf);
        bar.Fill = Fill.Right;

        return bubble.Add(
            new SpriteAttribute
            {
                origInPos = bubble.Add(
                    new SceneObject("head") { Pose = new(new(0, -0.12f, 0), Quaternion.Identity, new(Small)) }
                ),
                endPos = bubble.Add("air"),
                _canvas = paper,
                _progress = bar,
                _images = [Picture(), Picture()],
                Target = bubble.Add(new BoxCollider { Size = new(0.2f, 0.2f, 0.01f) }),
            }
        );

        Picture Bar(Vector2 size, Colour colour) =>
            back.Add("bar")
                .Add(
                    new Picture
                    {
                        Image = Assets.Image("icons/fx/confetti_1"),
                        Edge = 64,
                        Size = size,
                        Place = new(0, -24),
                        Colour = colour,
                    }
                );

        Picture Picture() => back.Add("dish").Add(new Picture { Size = new(PictureSize), Place = new(0, 46) });
    }
}
