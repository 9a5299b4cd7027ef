using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Mould;

/// <summary>The tin with hollows for rings, and the bowl of batter that hangs over them.</summary>
internal static class MouldTemplate
{
    private const float Size = 1.28f; // of the tin
    private const float MatHeight = -0.022f; // below the boards that others put there
    private const float Patience = 3; // seconds until the hand comes back: it never shows while batter flows

    private static readonly Vector3 fromTheHollow = new(-0.095f, 0.09f, -0.12f),
        grip = new(0, 0.05f, 0),
        poured = new(0.96f, 0.45f, 0.96f); // of a ring: the oven lets it rise
    private static readonly Colour batter = Colour.Hex(0xF6D88E);

    public static SceneObject Place(SceneObject station)
    {
        var stage = station["dough_middle"].Add("mould stage", new(0, MatHeight, 0.07f));
        stage.Add(new MoldFillingStageController());
        return stage;
    }

    public static SceneObject Doughnuts()
    {
        var food = new SceneObject("doughnuts");
        var tin = food.Add(Art.Place("ring_mould"));
        tin.Scale = new(Size);
        var rings = new SceneObject[3];
        for (int i = 0; i < rings.Length; i++)
        {
            rings[i] = tin[$"ring_mould_place_{rings.Length - 1 - i}"].Add(Art.Place("doughnut"));
            (rings[i].At, rings[i].Scale) = (new(0, -0.035f, 0), poured);
        }

        var bowl = food.Add("batter bowl", rings[0].Parent!.At * Size + fromTheHollow);
        bowl.Add(new BallCollider { Middle = grip, Radius = 0.14f });
        var splash = Effects.Splash(batter);
        splash.Duration = TianTianQuanMoldFilling.Ends - TianTianQuanMoldFilling.Flows;
        (splash.Burst, splash.Rate) = (0, 20);
        splash.StartsAlone = true;
        var below = new SceneObject("splash") { Scale = new(0.5f), IsOn = false };
        var pouring = new BatterBowl
        {
            Batter = batter,
            Facing = -52,
            Falls = 0.4f,
            Times = rings.Length,
            Flows = TianTianQuanMoldFilling.Flows,
            Ends = TianTianQuanMoldFilling.Ends,
            PourTime = TianTianQuanMoldFilling.PourTime,
        };
        pouring.Place(bowl, below);
        bowl.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still(TianTianQuanMoldFilling.Empty)
                    .Add(new(TianTianQuanMoldFilling.Pour, pouring.Pour("pour")) { Left = pouring.HasPoured })
                    .Go(TianTianQuanMoldFilling.Pour, TianTianQuanMoldFilling.Empty),
            }
        );

        var hand = food.Add(Prompt.Create(Glove.Swipe(bowl, new(-150, -150), grip), Lines.PourTheBatter));
        food.Add(
            new TianTianQuanMoldFilling
            {
                localFillPosition = 0.002f,
                dounuts = rings,
                fillingBowl = bowl,
                pourFx = below.Add(splash),
                tourObj = food.Add(new TourObj { targetObj = hand, activateDelay = Patience }),
            }
        );
        return food;
    }
}
