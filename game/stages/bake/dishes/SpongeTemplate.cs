using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>An empty tin, and beside it the bowl with the batter.</summary>
internal static class SpongeTemplate
{
    private const float Size = 1.1f;
    private const float TinBeside = 0.09f; // to the left, so that the bowl has room
    private const float Waits = -0.28f; // the bowl, from the tin's middle
    private const float StrokeLength = 200; // units of the screen

    private const float TipTime = 0.3f; // seconds until the bowl leans
    private const float Tilt = 82; // degrees
    private static readonly Colour batter = Colour.Hex(0xFFE28E),
        sponge = Colour.Hex(0xECBC88);

    public static SceneObject Create()
    {
        var food = new SceneObject("sponge cake") { Scale = new(Size) };
        var tin = food.Add(Art.Place("sponge_tin"));
        tin.At = new(TinBeside, 0, 0);
        var cake = tin["sponge"];
        cake.Browns(sponge);
        var risen = tin.Add("risen");
        cake.IsOn = false;
        tin["sponge_batter"].Add(new Rising { Crust = sponge, With = cake });

        var bowl = tin.Add(Art.Place("batter_bowl"));
        bowl.At = new(Waits, 0, 0);
        bowl.Add(new BallCollider { Middle = new(0, 0.04f, 0), Radius = 0.11f });
        var hand = food.Add(Prompt.Later(Glove.Swipe(bowl, new(-StrokeLength, 0)), Lines.PourItIn));
        food.Add(
            new MangGuoMuSiPreBake
            {
                bowl = bowl.Add(new Animator { States = Pouring(bowl) }),
                pourFx = tin.Add("stream", new(0.035f, 0.13f, 0)).Add(Stream()),
                pourPosition = tin.Add("pour position"),
                Tin = tin,
                fluid = tin["sponge_batter"],
                fluidFinalPos = tin["sponge_batter_full"],
                cake = cake,
                cakeFinal = risen,
                Hand = hand,
            }
        );
        return food;
    }

    private static AnimatorStates Pouring(SceneObject bowl)
    {
        var batter = bowl["batter_bowl_batter"];
        return new AnimatorStates()
            .Add(new Clip("wait", 1, (_, _) => { }))
            .Add(new Clip("pour", 1.3f, Pose))
            .Go("wait", "pour", trigger: MangGuoMuSiPreBake.Tip);

        void Pose(SceneObject thing, float time)
        {
            thing.Turn = World.Turn(new(0, 0, Tilt * -Ease.InOutSine.At(time / TipTime)));
            batter.Scale = new(1 - Ease.InQuad.At(time / 1.3f));
        }
    }

    private static Particles Stream()
    {
        var stream = Effects.Splash(batter);
        (stream.Burst, stream.Rate, stream.Loops) = (0, 90, true);
        (stream.Spread, stream.Speed, stream.Life) = (4, (0, 0.02f), (0.22f, 0.26f));
        (stream.Source, stream.Size) = (new(0.004f, 0, 0.004f), (0.026f, 0.034f));
        return stream;
    }
}
