using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Bake.Dishes;

/// <summary>An empty tin, and beside it the bowl with the batter.</summary>
internal static class SpongeTemplate
{
    private const float Size = 1.1f;
    private const float TinBeside = 0.09f; // to the left, so that the bowl has room
    private const float Waits = -0.28f; // the bowl, from the tin's middle
    private const float StrokeLength = 200; // units of the screen

    private static readonly Vector3 higher = new(-0.06f, 0.03f, 0); // so the stream falls into the tin's middle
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

        var bowl = tin.Add("batter bowl", new(Waits, 0, 0));
        bowl.Add(new BallCollider { Middle = new(0, 0.04f, 0), Radius = 0.11f });
        var below = new SceneObject("splash") { Scale = new(0.5f), IsOn = false };
        var pouring = new BatterBowl
        {
            Batter = batter,
            Facing = -25,
            Falls = 0.55f,
            Flows = MangGuoMuSiPreBake.Tipping,
            Ends = MangGuoMuSiPreBake.Tipping + MangGuoMuSiPreBake.Pouring,
            PourTime = MangGuoMuSiPreBake.Tipping + MangGuoMuSiPreBake.Pouring + MangGuoMuSiPreBake.LastDrops,
        };
        pouring.Place(bowl, below);
        var hand = food.Add(Prompt.Later(Glove.Swipe(bowl, new(-StrokeLength, 0)), Lines.PourItIn));
        food.Add(
            new MangGuoMuSiPreBake
            {
                bowl = bowl.Add(
                    new Animator
                    {
                        States = new AnimatorStates()
                            .Still("waits")
                            .Add(pouring.Pour("pours"))
                            .Go("waits", "pours", trigger: MangGuoMuSiPreBake.Tip),
                    }
                ),
                pourFx = below.Add(Splash()),
                pourPosition = tin.Add("above the tin", higher).Add("pour position"),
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

    private static Particles Splash()
    {
        var splash = Effects.Splash(batter);
        (splash.Burst, splash.Rate, splash.Duration) = (0, 20, MangGuoMuSiPreBake.Pouring);
        return splash;
    }
}
