using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Boiling;

/// <summary>The net that hangs in the pot, with what a finger feels of it, and how it moves.</summary>
internal static class NetTemplate
{
    private const float StirTime = 4; // seconds until the noodles are done
    private const float StrokeLength = 240; // units of the screen

    private const float Ring = 0.155f; // of the net, from the pot's foot
    private const float Depth = 0.058f;
    private static readonly Vector3 handle = new(0.49f, 0, 0); // so much farther a finger is felt there

    /// <summary>`up`: the height above the pot where it drips.</summary>
    public static BoilingNet Create(SceneObject stage, SceneObject net, Vector3 foot, float up)
    {
        stage.Add(net);
        var low = net.Pose with { At = foot + new Vector3(0, Ring, 0) };
        net.Pose = low;
        var content = net.Add("content", new(0, -Depth, 0));
        var drips = content.Add("drips").Add(Drips());
        var touch = net.Add(new SceneObject("touch") { Layer = Layers.Number("Water") });
        net.Add(BoilTemplate.SplashAt(stage, foot));
        net.Add(new Animator { States = Acts(net, low, low with { At = foot + new Vector3(0, up, 0) }, drips) });
        return net.Add(
            new BoilingNet
            {
                contentRoot = content,
                dropCollider = content.Add(BoxCollider.Zone(BoilTemplate.Opening, at: new(0, 0.1f, 0))),
                stirCollider = touch.Add(BoxCollider.Zone(BoilTemplate.Generous + handle, at: -handle / 2)),
                stirTime = StirTime,
                tourDisplayTime = 0.5f,
                spinTour = stage.Add(Prompt.Later(Glove.Circle(net, BoilTemplate.HandRadius), Lines.StirTheNoodles)),
                pullUpTour = stage.Add(Prompt.Later(Glove.Swipe(net, new(0, StrokeLength)), Lines.PullTheNetUp)),
            }
        );
    }

    private static AnimatorStates Acts(SceneObject net, Pose low, Pose high, Particles drips)
    {
        const float RoundTime = 0.7f;
        const float UpTime = 1.1f;
        var stirs = new Clip("stirs", RoundTime, (_, time) => Swing(time / RoundTime)).At(
            0,
            nameof(BoilingNet.PlaySound),
            BoilingNet.StirTrigger
        );
        var comesUp = new Clip("comes up", UpTime, (_, time) => Rise(time / UpTime))
            .At(0, nameof(BoilingNet.PlaySound), BoilingNet.PullSound)
            .At(0.1f, _ => drips.Play());
        return new AnimatorStates()
            .Still(BoilingNet.AtRest)
            .Add(stirs)
            .Add(comesUp)
            .Go(BoilingNet.AtRest, stirs.Name, BoilingNet.StirTrigger)
            .Go(stirs.Name, BoilingNet.AtRest)
            .Go(null, comesUp.Name, BoilingNet.UpTrigger);

        void Rise(float part) => net.Pose = Pose.Blend(low, high, Ease.OutBack.At(part));

        void Swing(float part)
        {
            const float Way = 0.008f;
            const float Tilt = 3;
            var (sin, cos) = MathF.SinCos(part * MathF.Tau);
            float strength = MathF.Sin(part * MathF.PI);
            net.At = low.At + new Vector3(sin, 0, cos) * Way * strength;
            net.Turn = World.Turn(new(Tilt * sin * strength, 0, Tilt * cos * strength)) * low.Turn;
        }
    }

    /// <summary>Water runs off, then drops fall.</summary>
    private static Particles Drips()
    {
        var drips = Effects.Splash(Colour.Hex(0xBDEFF2));
        (drips.StartsAlone, drips.Loops, drips.Duration) = (false, false, 2.6f);
        (drips.Burst, drips.Rate, drips.Source) = (40, 60, new(0.13f, 0, 0.13f));
        (drips.Speed, drips.Spread, drips.Life, drips.Size) = ((0, 0.1f), 180, (0.3f, 0.4f), (0.012f, 0.026f));
        return drips;
    }
}
