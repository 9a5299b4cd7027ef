using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A small pan of garlic sauce. It pours itself out in a round over all rolls, from the middle and back there.</summary>
internal static class GarlicSaucePan
{
    private const float Size = 0.8f;
    private const int Pinches = 9; // of garlic that swim in it
    private const float Tilt = -52; // degrees
    private const float StreamLength = 0.43f;
    private const float Height = 0.19f;
    private const float Seconds = 1.9f;

    // the round
    private const float Begins = 0.21f; // shares of that time
    private const float Ends = 0.76f;
    private const float Radius = 0.1f;
    private const float Start = 30; // degrees, from the right away from the child: there no roll stands
    private const float OnTheWay = 0.12f; // of the round, from the middle to the rolls
    private const float Ahead = 0.06f; // of the sauce on the rolls

    private static readonly Colour sauce = Colour.Hex(0xD23A1E);

    public static DoughIngredientContainer Create(SceneObject course)
    {
        var pan = course.Add("garlic sauce", new(-0.31f, 0, 0.05f));
        var model = pan.Add(Art.Model("saucepan/saucepan", size: Size));
        Fill(model["saucepan_liquid"]);
        var lip = Vector3.Transform(model["saucepan_lip"].At * Size, World.Turn(new(0, 0, Tilt)));
        var stream = pan.Add(Art.Model("saucepan/saucepan_stream", lip));
        stream.Get<Renderer>()!.Material.Colour = sauce;
        stream.IsOn = false;
        stream.Add(new SoundSource { Key = Sfx.SaucePours, StartsAlone = true });
        pan.Add(BoxCollider.Zone(new(0.28f, 0.12f, 0.24f), at: new(0, 0.05f, 0)));
        pan.Add(BoxCollider.Zone(new(0.12f, 0.08f, 0.1f), at: new(-0.18f, 0.06f, 0))); // the handle's end
        pan.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("stands")
                    .Add("Play", Seconds, part => Pour(model, stream, lip, part))
                    .Go(null, "Play", trigger: "Play"),
            }
        );
        pan.Add<IngredientDragDropArea>();
        pan.Add(new Overhead { Height = 0.1f });
        pan.Add(
            new SuanNiCondiment
            {
                pourFx = stream,
                pourPositionOffset = new(-lip.X, Height, -lip.Z),
                pourFinalOffset = new(-lip.X, Height, -lip.Z),
            }
        );
        return pan.Add(new DoughIngredientContainer { startOffset = Mat.FromRight });
    }

    private static void Fill(SceneObject liquid)
    {
        liquid.Get<Renderer>()!.Material.Colour = sauce;
        for (int i = 0; i < Pinches; i++)
        {
            var spot = Sunflower.Seed(i, Pinches) * 0.09f;
            liquid.Add(Art.Place("garlic_crumb/garlic_crumb")).Pose = new(
                new(spot.X, 0.002f, spot.Y),
                World.Turn(new(0, i * 50, 0)),
                new(0.9f)
            );
        }
    }

    private static void Pour(SceneObject pan, SceneObject stream, Vector3 lip, float part)
    {
        float lean = Ease.InOutSine.At(part / 0.15f) * (1 - Ease.InOutSine.At((part - 0.85f) / 0.15f)),
            begun = Math.Clamp((part - 0.12f) / 0.08f, 0, 1),
            thick = begun * Math.Clamp((0.83f - part) / 0.06f, 0, 1);
        var place = Round(Math.Clamp((part - Begins) / (Ends - Begins), 0, 1));
        pan.Pose = pan.Pose with { At = place, Turn = World.Turn(new(0, 0, Tilt * lean)) };
        stream.At = lip + place;
        stream.Scale = new(thick, StreamLength * begun, thick);
    }

    /// <summary>Where the stream is after this share of the round, from the dish's middle.</summary>
    private static Vector3 Round(float part)
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau + Start * MathF.PI / 180);
        float far = Radius * Ease.InOutSine.At(part / OnTheWay) * Ease.InOutSine.At((1 - part) / OnTheWay);
        return new(-far * cos, 0, -far * sin);
    }

    /// <summary>The share of the round after which sauce lies on this place of the dish.</summary>
    public static float ComesTo(Vector3 place)
    {
        float turns = MathF.Atan2(-place.Z, -place.X) / MathF.Tau - Start / 360;
        return Math.Max(turns - MathF.Floor(turns) - Ahead, 0);
    }
}
