using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Cookies;

/// <summary>Tray places, piping bag, the bowl that fills it, and a cookie. All as it stands at the station.</summary>
internal static class CookiesTemplate
{
    // what the bag does
    public const string TiedUp = "扎紧";
    public const string Squeezed = "挤奶油";
    public const string LetGo = "挤出";

    private const string FillTheBag = "30901";
    private const string PullDown = "30902";
    private const int Places = 8;
    private const float Above = 0.2f; // the marks of the places, over the tray
    private const float ToChild = 0.03f;

    // the bag; its tip over the tray
    private const float FillingSize = 0.74f;
    private const float PipingSize = 0.9f;
    private const float TipHeight = 0.075f;

    // the dough in it: its height, and its size in the open mouth
    private const string Dough = "dough";
    private const float DoughHeight = 0.312f;
    private const float WideMouth = 0.47f;

    // seconds
    private const float TieTime = 0.5f;
    private const float SqueezeTime = 1;
    private const float GrowTime = 1.1f;

    private static readonly Vector3 leans = new(-50, 60, 0); // away from the child, who sees the cone and its nozzle
    private static readonly Vector2 outside = new(-1);
    private static readonly Pose filling = new(new(-0.22f, 0.045f, 0.16f), World.Turn(new(6, 0, 0)), new(FillingSize));
    private static readonly Vector3 bowlStands = new(0.17f, 0.036f, 0.06f);
    private static readonly Vector3 bowlPours = new(-0.105f, 0.38f, 0.13f);
    private static readonly Curve grows = Curve.Through((0, 0.001f), (0.12f, 0.45f), (0.6f, 0.95f), (1, 1));

    public static SceneObject Create()
    {
        var stage = new SceneObject("Cookies");
        var places = Enumerable.Range(0, Places).Select(i => Place(stage, i)).ToArray();
        var bag = Bag(stage);
        var pose = stage.Add(
            new SceneObject("piping")
            {
                At = places[0].At + new Vector3(0, TipHeight - Above, -ToChild),
                Turn = World.Turn(leans),
                Scale = new(PipingSize),
            }
        );
        var tied = bag.Add(new SceneObject("tied") { At = new(0, 0.27f, 0), IsOn = false });
        tied.Add(Effects.Sparkles());

        var hand = stage.Add(Prompt.Create(Glove.Swipe(bag, new(0, -170), new(0, 0.16f, 0)), PullDown));
        var way = hand.GetBelow<Gesture>()!.Way;
        hand.IsOn = false;
        stage.Add(new GuildManager { _canvas = hand });
        stage
            .Add("squeeze")
            .Add(
                new Gesture // also while the hand is away
                {
                    Kind = GestureKind.Swipe,
                    Way = part => bag.Get<ClickBiaoHuaqi>() == null ? outside : way(part),
                }
            );
        stage.Add<MoveMakeRobot>();
        Bowl(stage, bag, tied);

        var party = stage.Add(Celebration.Create(isSilent: true));
        party.IsOn = false;
        stage.Add(
            new CookiesQueue
            {
                _List = places,
                _jiNaiQi = bag,
                _bottle = tied,
                _QuqiPrefab = Cookie,
                _effectPrefab = party,
                _Message = pose,
            }
        );
        return stage;
    }

    private static SceneObject Place(SceneObject stage, int i)
    {
        var place = stage.Add(Art.Place($"stations/cookies/cookies_place_{i}"));
        place.At += new Vector3(0, Above, -ToChild);
        return place;
    }

    // ---- the bag

    private static SceneObject Bag(SceneObject stage)
    {
        var bag = stage.Add(new SceneObject("bag") { Pose = filling });
        var model = bag.Add(Art.Model("stations/cookies/cookies_bag"));
        var skin = model.Get<Renderer>()!;
        skin.SetShape("open", 100);
        bag.Add(new BoxCollider { Size = new(0.2f, 0.36f, 0.2f), Middle = new(0, 0.17f, 0) });
        var dough = bag.Add(Art.Place("cocoa_bowl/cocoa_bowl_dough"));
        (dough.Name, dough.At, dough.Scale) = (Dough, new(0, DoughHeight, 0), default);
        bag.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("waits")
                    .Add(
                        TiedUp,
                        TieTime,
                        part => Show(open: 100 * (1 - part), squeezed: 30 * MathF.Sin(part * MathF.PI))
                    )
                    .Add(Squeezed, SqueezeTime, part => Show(open: 0, squeezed: 100 * part))
                    .Add(LetGo, TieTime, part => Show(open: 0, squeezed: 50 * (1 - part) * (1 - part))),
            }
        );
        bag.Add<CManager>();
        bag.Add(new Wobble { Answer = Sounds.Take });
        return bag;

        void Show(float open, float squeezed) // in percent
        {
            skin.SetShape("open", open);
            dough.Scale = new(WideMouth * open / 100);
            skin.SetShape("squeeze", squeezed);
        }
    }

    // ---- what fills it

    private static void Bowl(SceneObject stage, SceneObject bag, SceneObject tied)
    {
        const float Seconds = 3.2f;
        var bowl = stage.Add("bowl", bowlStands);
        bowl.Add("way").Add(BoxCollider.Zone(new(0.18f, 0.1f, 0.18f))); // so far it is pushed
        var model = bowl.Add(Art.Model("cocoa_bowl/cocoa_bowl"));
        model.Add(new BoxCollider { IsZone = true });
        var dough = model["cocoa_bowl_dough"];
        var inside = bag[Dough]; // rises in the bag until that is tied
        var (full, lip) = (dough.At, model["cocoa_bowl_lip"].At);

        var drops = Drops.Of(Colour.Hex(0x9A6240));
        var mouth = bowl.Add(new SceneObject("mouth") { IsOn = false });
        mouth.Add(drops);
        var stream = mouth.Add(Art.Model("cocoa_bowl/cocoa_stream"));
        bowl.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("stands")
                    .Add(new Clip("pours", Seconds, Pour))
                    .Go(null, "pours", trigger: "Play"),
            }
        );
        var hand = stage.Add(Prompt.Create(Glove.Swipe(bowl, new(300, 0), new(-0.15f, 0.08f, 0)), FillTheBag));
        hand.Add(new Beckon { Thing = model });
        bowl.Add(new Wobble { Answer = Sounds.Take });
        bowl.Add(
            new DragCondiment6
            {
                effect = drops,
                pourPos = stage.Add("above the bag", bowlPours),
                _guild = hand,
                fxDelay = 0.4f,
            }
        );

        void Pour(SceneObject thing, float time)
        {
            const float Tilt = 62;
            const float Aside = 30; // the child sees into the bowl
            const float Smaller = 0.22f;
            float part = time / Seconds,
                lean = Ease.InOutSine.At(part / 0.16f) * (1 - Ease.InOutSine.At((part - 0.86f) / 0.14f)),
                flow = Math.Clamp((part - 0.12f) / 0.08f, 0, 1) * Math.Clamp((0.88f - part) / 0.08f, 0, 1);
            model.Turn = World.Turn(new(0, Aside * lean, Tilt * lean));
            model.Scale = new(1 - Smaller * lean);
            mouth.At = Vector3.Transform(lip * model.Scale, model.Turn);
            stream.Scale = new(flow, 0.55f * Math.Clamp((part - 0.12f) / 0.05f, 0, 1), flow);
            stream.IsOn = flow > 0;
            float left = 1 - Math.Clamp((part - 0.15f) / 0.7f, 0, 1);
            dough.At = full * new Vector3(1, 0.25f + 0.75f * left, 1);
            dough.Scale = new(0.45f + 0.55f * left);
            if (tied.IsOn)
                return;
            inside.At = new(0, DoughHeight - 0.026f * left, 0);
            inside.Scale = left < 1 ? new(WideMouth - 0.15f * left) : default;
        }
    }

    // ---- what comes out

    private static SceneObject Cookie()
    {
        var cookie = new SceneObject("cookie");
        var model = cookie.Add(Art.Model("cookie"));
        var animator = cookie.Add(
            new Animator
            {
                States = new AnimatorStates().Add(
                    nameof(Quqi.曲奇),
                    GrowTime,
                    part =>
                    {
                        float grown = grows.At(part);
                        model.Scale = new(grown, MathF.Sqrt(grown), grown);
                        model.Turn = World.Turn(new(0, 200 * grown, 0));
                    }
                ),
            }
        );
        cookie.Add(new Cookies { _QuqiAnimator = animator });
        return cookie;
    }
}
