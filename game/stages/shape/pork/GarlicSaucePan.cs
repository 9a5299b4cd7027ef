using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A small pan of garlic sauce that pours itself out over the dish.</summary>
internal static class GarlicSaucePan
{
    private const float Size = 0.8f;
    private const int Pinches = 9; // of garlic that swim in it
    private const float Tilt = -52; // degrees
    private const float StreamLength = 0.33f;
    private const float Seconds = 1.9f;

    private static readonly Colour sauce = Colour.Hex(0xD23A1E);

    public static DoughIngredientContainer Create(SceneObject course)
    {
        var pan = course.Add("garlic sauce", new(-0.31f, 0, 0.05f));
        var model = pan.Add(Art.Model("saucepan/saucepan", size: Size));
        Fill(model["saucepan_liquid"]);
        var lip = model["saucepan_lip"].At * Size;
        var stream = pan.Add(
            Art.Model("saucepan/saucepan_stream", Vector3.Transform(lip, World.Turn(new(0, 0, Tilt))))
        );
        stream.Get<Renderer>()!.Material.Colour = sauce;
        stream.IsOn = false;
        stream.Add(new SoundSource { Key = Sfx.SaucePours, StartsAlone = true });
        pan.Add(BoxCollider.Zone(new(0.28f, 0.12f, 0.24f), at: new(0, 0.05f, 0)));
        pan.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("stands")
                    .Add("Play", Seconds, part => Pour(model, stream, part))
                    .Go(null, "Play", trigger: "Play"),
            }
        );
        pan.Add<IngredientDragDropArea>();
        pan.Add(
            new SuanNiCondiment
            {
                pourFx = stream,
                pourPositionOffset = new(-0.23f, 0.16f, -0.03f),
                pourFinalOffset = new(-0.05f, 0.16f, 0.03f),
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

    private static void Pour(SceneObject pan, SceneObject stream, float part)
    {
        float lean = Ease.InOutSine.At(part / 0.15f) * (1 - Ease.InOutSine.At((part - 0.85f) / 0.15f)),
            begun = Math.Clamp((part - 0.12f) / 0.08f, 0, 1),
            thick = begun * Math.Clamp((0.88f - part) / 0.06f, 0, 1);
        pan.Turn = World.Turn(new(0, 0, Tilt * lean));
        stream.Scale = new(thick, StreamLength * begun, thick);
    }
}
