using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.BowlFilling;

/// <summary>A saucepan that tips over a bowl.</summary>
internal static class Pouring
{
    private const float Tilt = -68; // degrees, to the left
    private const float HandleTurn = 70; // degrees: while it waits, towards the child, for a narrow window shows little to the right
    private static readonly Vector3 handle = new(-0.08f, 0.09f, 0.22f); // its end

    private const float Length = 0.5f; // of the stream: share of the model
    private const float NearTheLip = 0.8f; // there the last of the liquid gathers
    private const float Rim = 0.12f; // also of the tipped pan: above its foot

    // seconds
    private const float Tipped = 0.7f;
    private const float Flows = 0.55f;
    private const float Ends = 2.2f;
    private const float Seconds = 2.6f; // then the pan leaves

    /// <summary>Where a bowl wants the pan to be: the stream then falls into its middle.</summary>
    public static SceneObject Spot(SceneObject bowl, float height) => bowl.Add("pouring", new(-0.1f, height, 0));

    /// <summary>`spot`: over which place of the bowl. `reach`: so far from there the pan itself comes. `from`, `to`: levels. `swims`: what lies on the liquid. `before`: so far before the bowl the finger may be. `isHot`: it comes from the stove.</summary>
    public static SceneObject Pan(
        string line,
        Colour liquid,
        int spot,
        Vector3 reach = default,
        float from = 0,
        float to = 1,
        SceneObject? swims = null,
        float before = 0.24f,
        bool isHot = true
    )
    {
        var pan = new SceneObject("pan") { At = Serving.Beside, Turn = World.Turn(new(0, 35, 0)) };
        var vessel = pan.Add(Art.Place("saucepan/saucepan"));
        vessel.Turn = World.Turn(new(0, HandleTurn, 0));
        vessel.Add(new Overhead { Height = Rim });
        var surface = vessel["saucepan_liquid"];
        surface.Get<Renderer>()!.Material.Colour = liquid;
        if (swims != null)
            surface.Add(swims);
        var full = surface.At;
        var lastDrop = Vector3.Lerp(full, vessel["saucepan_lip"].At with { Y = full.Y }, NearTheLip);
        var stream = pan.Add(Art.Place("saucepan/saucepan_stream"));
        stream.Get<Renderer>()!.Material.Colour = liquid;
        stream.Scale = Vector3.Zero;

        var splash = Effects.Splash(liquid);
        (splash.Burst, splash.Rate, splash.Duration, splash.Loops) = (0, 22, Ends - Flows, false);
        splash.StartsAlone = true;
        var below = pan.Add(
            new SceneObject("splash")
            {
                At = reach + new Vector3(0.08f, -0.2f, 0),
                Scale = new(0.6f),
                IsOn = false,
            }
        );

        pan.Add(new BallCollider { Radius = 0.13f, IsZone = true });
        pan.Add(
            new BallCollider
            {
                Middle = handle,
                Radius = 0.08f,
                IsZone = true,
            }
        );
        pan.Add(new FillingIngredientMoveIn { moveOffset = Serving.Outside, soundKey = line });
        pan.Add(
            new FryingPan
            {
                pourFx = below.Add(splash),
                fillPositionIndex = spot,
                Before = before,
                IsHot = isHot,
                startLevel = from,
                fillLevel = to,
            }
        );
        pan.Add(new NextPiece { Voice = line });
        pan.Add(Serving.Taken());
        pan.Add(
            new Animator
            {
                States = new AnimatorStates().Still("wait").Add(new Clip("pour", Seconds, (_, time) => Pour(time))),
            }
        );
        return pan;

        void Pour(float time)
        {
            float tipped = Ease.InOutSine.At(time / Tipped);
            vessel.At = reach * tipped;
            vessel.Turn = World.Turn(new(0, HandleTurn * (1 - tipped), Tilt * tipped));
            float left = 1 - Math.Clamp((time - Flows) / (Ends - Flows), 0, 1);
            surface.Scale = new(Math.Max(left, 0.01f));
            surface.At = Vector3.Lerp(lastDrop, full, left);
            below.IsOn = time >= Flows;
            stream.WorldAt = vessel["saucepan_lip"].WorldAt;
            float thick = Math.Clamp(Math.Min((time - Flows) / 0.15f, (Ends - time) / 0.2f), 0, 1);
            stream.Scale = new(thick, Length * Math.Clamp((time - Flows) / 0.2f, 0, 1), thick);
        }
    }
}
