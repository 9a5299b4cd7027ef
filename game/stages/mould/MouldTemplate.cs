using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Mould;

/// <summary>The tin with hollows for rings, and the bowl of batter that hangs over them.</summary>
internal static class MouldTemplate
{
    private const float Size = 1.35f; // of the tin
    private const float BowlSize = 1.2f;
    private const float MatHeight = -0.022f; // below the boards that others put there
    private const float Patience = 3; // seconds until the hand comes back: it never shows while batter flows

    // seconds; batter flows in between
    private const float Seconds = 2.1f;
    private const float Tipped = 0.6f;
    private const float Flows = 0.5f;
    private const float Ends = 1.7f;

    private const float Tilt = -72; // degrees
    private const float Lifts = 0.07f; // or the bowl would hide what flows
    private const float Facing = -68; // the lip looks to the child's left and to the child
    private static readonly Vector3 fromTheHollow = new(-0.07f, 0.13f, -0.145f),
        poured = new(0.96f, 0.45f, 0.96f); // of a ring: the oven lets it rise
    private static readonly Colour batter = Colour.Hex(0xF6D88E);

    public static SceneObject Place(SceneObject station)
    {
        var stage = station["dough_middle"].Add("mould stage", new(0, MatHeight, 0.1f));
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
        bowl.Add(new BallCollider { Middle = new(0, 0.05f, 0), Radius = 0.14f });
        var splash = Effects.Splash(batter);
        (splash.Burst, splash.Rate, splash.Duration, splash.Loops) = (0, 20, Ends - Flows, false);
        splash.StartsAlone = true;
        var below = bowl.Add(
            new SceneObject("splash")
            {
                At = new Vector3(0.05f, -0.12f, 0.13f),
                Scale = new(0.5f),
                IsOn = false,
            }
        );
        bowl.Add(new Animator { States = Pouring(bowl, below, rings.Length) });

        var hand = food.Add(
            Prompt.Create(Glove.Swipe(bowl, new(-150, -150), new(0.05f, 0.05f, 0.06f)), Lines.PourTheBatter)
        );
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

    /// <summary>`times`: then the last of the batter has gone.</summary>
    private static AnimatorStates Pouring(SceneObject bowl, SceneObject splash, int times)
    {
        var vessel = bowl.Add(new SceneObject("facing") { Turn = World.Turn(new(0, Facing, 0)) }).Add("tilting");
        var model = vessel.Add(Art.Place("batter_bowl"));
        model.Pose = new(default, World.Turn(new(0, 180, 0)), new(BowlSize));
        var (inside, lip) = (model["batter_bowl_batter"], model["batter_bowl_lip"]);
        var stream = bowl.Add(Art.Place("saucepan/saucepan_stream"));
        stream.Get<Renderer>()!.Material.Colour = batter;
        stream.Scale = Vector3.Zero;
        int done = 0;
        return new AnimatorStates()
            .Still(TianTianQuanMoldFilling.Empty)
            .Add(
                new(TianTianQuanMoldFilling.Pour, new("pour", Seconds, (_, time) => Pour(time))) { Left = () => done++ }
            )
            .Go(TianTianQuanMoldFilling.Pour, TianTianQuanMoldFilling.Empty);

        void Pour(float time)
        {
            float back = Ease.InOutSine.At((time - Ends) / (Seconds - Ends)),
                tipped = Ease.InOutSine.At(time / Tipped) - back;
            (vessel.At, vessel.Turn) = (new(0, Lifts * tipped, 0), World.Turn(new(0, 0, Tilt * tipped)));
            float gone = (done + Math.Clamp((time - Flows) / (Ends - Flows), 0, 1)) / times;
            inside.Scale = new(Math.Max(1 - 0.4f * gone, 0.01f));
            inside.At = new(0, 0.062f - 0.045f * gone, 0);
            splash.IsOn = time >= Flows;
            stream.WorldAt = lip.WorldAt;
            float thick = Math.Clamp(Math.Min((time - Flows) / 0.15f, (Ends - time) / 0.2f), 0, 1);
            stream.Scale = new(1.4f * thick, 0.6f * Math.Clamp((time - Flows) / 0.2f, 0, 1), 1.4f * thick);
        }
    }
}
