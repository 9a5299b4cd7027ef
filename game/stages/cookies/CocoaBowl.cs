using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Cookies;

/// <summary>The bowl of dough that is pushed to the bag and fills it.</summary>
internal static class CocoaBowl
{
    private const float Seconds = 3.2f; // it pours

    private static readonly Vector3 stands = new(0.17f, 0.036f, 0.06f);
    private static readonly Vector3 pours = new(-0.105f, 0.38f, 0.13f);

    /// <summary>`tied`: is on as soon as the bag is closed.</summary>
    public static void Create(SceneObject stage, SceneObject bag, SceneObject tied)
    {
        var bowl = stage.Add("bowl", stands);
        bowl.Add("way").Add(BoxCollider.Zone(new(0.08f, 0.1f, 0.18f))); // so far it is pushed
        var model = bowl.Add(Art.Model("cocoa_bowl/cocoa_bowl"));
        model.Add(new BoxCollider { IsZone = true });
        var dough = model["cocoa_bowl_dough"];
        var inside = bag[PipingBag.Dough]; // rises in the bag until that is tied
        var (full, lip) = (dough.At, model["cocoa_bowl_lip"].At);
        var belowLip = lip * new Vector3(0.86f, 0.72f, 1);

        var drops = Drops.Of(Colour.Hex(0x9A6137));
        var mouth = bowl.Add(new SceneObject("mouth") { IsOn = false });
        mouth.Add(drops);
        var stream = mouth.Add(Art.Model("cocoa_bowl/cocoa_stream"));
        stream.Add(
            new SoundSource
            {
                Key = Sfx.SauceFlows,
                Loop = true,
                StartsAlone = true,
            }
        );
        bowl.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("stands")
                    .Add(new Clip("pours", Seconds, Pour))
                    .Go(null, "pours", trigger: "Play"),
            }
        );
        var hand = stage.Add(Prompt.Create(Glove.Swipe(bowl, new(300, 0), new(-0.15f, 0.08f, 0)), Lines.FillTheBag));
        hand.Add(new Beckon { Thing = model });
        bowl.Add(new Wobble { Answer = Sounds.Take });
        bowl.Add(
            new DragCondiment6
            {
                effect = drops,
                pourPos = stage.Add("above the bag", pours),
                _guild = hand,
                fxDelay = 0.4f,
            }
        );

        void Pour(SceneObject thing, float time)
        {
            const float Tilt = 62;
            const float Aside = 30; // the child sees into the bowl
            const float Smaller = 0.22f;
            const float Wall = 60; // the slope below the lip, on which the last dough runs out
            float part = time / Seconds,
                lean = Ease.InOutSine.At(part / 0.16f) * (1 - Ease.InOutSine.At((part - 0.86f) / 0.14f)),
                flow = Math.Clamp((part - 0.12f) / 0.08f, 0, 1) * Math.Clamp((0.88f - part) / 0.08f, 0, 1);
            model.Turn = World.Turn(new(0, Aside * lean, Tilt * lean));
            model.Scale = new(1 - Smaller * lean);
            mouth.At = Vector3.Transform(lip * model.Scale, model.Turn);
            stream.Scale = new(flow, 0.55f * Math.Clamp((part - 0.12f) / 0.05f, 0, 1), flow);
            stream.IsOn = flow > 0;
            if (part > 0.5f && flow == 0)
                drops.Stop();
            float left = 1 - Math.Clamp((part - 0.15f) / 0.7f, 0, 1);
            dough.Pose = new(
                Vector3.Lerp(belowLip, full, left),
                World.Turn(new(0, 0, Wall * (left - 1))),
                new(MathF.Sqrt(left))
            );
            dough.IsOn = left > 0;
            if (tied.IsOn)
                return;
            inside.At = new(0, PipingBag.DoughHeight - 0.026f * left, 0);
            inside.Scale = left < 1 ? new(PipingBag.WideMouth - 0.15f * left) : default;
        }
    }
}
