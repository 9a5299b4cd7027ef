/*
 * Builds the whole cookie set in code and wires it up. Create makes the eight marks, the bag, the
 * pose that the bag will take, the hand with its gesture and the hidden celebration, then gives
 * them to a CookiesQueue, which runs the step. Cookie is passed on as a factory: the queue calls
 * it anew for each cookie. The places, the pose and the queue's own offsets depend on each other,
 * so change their numbers together.
 */
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Cookies;

/// <summary>Places on the tray, the bag that comes over them, and a cookie. All as it stands at the station.</summary>
internal static class CookiesTemplate
{
    private const int Places = 8;
    private const float Above = 0.2f; // the marks of the places, over the tray
    private const float ToChild = 0.03f;

    private const float BagSize = 0.9f;
    private const float TipHeight = 0.075f; // of the bag, over the tray
    private const float GrowTime = 1.1f; // seconds, of a cookie

    private static readonly Vector3 leans = new(-50, 60, 0); // away from the child, who sees the cone and its nozzle
    private static readonly Vector2 outside = new(-1);
    /// <summary>
    /// Fast at first, then slow: after 12% of the time the cookie has 45% of its width. The start
    /// is just above zero, so the model's scale is never quite nothing.
    /// </summary>
    private static readonly Curve grows = Curve.Through((0, 0.001f), (0.12f, 0.45f), (0.6f, 0.95f), (1, 1));

    public static SceneObject Create()
    {
        var stage = new SceneObject("Cookies");
        var places = Enumerable.Range(0, Places).Select(i => Place(stage, i)).ToArray();
        var bag = PipingBag.Create(stage);
        // Seen from the first mark this takes back the mark's own shift: 0.2 over the tray and
        // 0.075 - 0.2 more make 0.075, and ToChild cancels the -ToChild from Place.
        var pose = stage.Add(
            new SceneObject("piping")
            {
                At = places[0].At + new Vector3(0, TipHeight - Above, ToChild),
                Turn = World.Turn(leans),
                Scale = new(BagSize),
            }
        );
        var tied = bag.Add(new SceneObject("tied") { At = new(0, 0.27f, 0), IsOn = false });
        tied.Add(Effects.Sparkles());

        var hand = stage.Add(Prompt.Create(Glove.Swipe(bag, new(0, -170), new(0, 0.16f, 0)), Lines.PullDown));
        var way = hand.GetBelow<Gesture>()!.Way;
        hand.IsOn = false;
        stage.Add(new GuildManager { _canvas = hand });
        // Borrows the way of the hand's gesture but answers with a point outside as long as the
        // bag has no ClickBiaoHuaqi, so there is nothing to swipe before the bag can be squeezed.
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
        CocoaBowl.Create(stage, bag, tied);

        var party = stage.Add(Celebration.Create(isSilent: true));
        party.IsOn = false;
        // Its Created measures the offset between pose and first place, so both must stand where
        // they belong by then.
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
        // CookiesQueue puts each cookie at (0, -0.2, 0.03) below its mark, which undoes this shift
        // exactly.
        place.At += new Vector3(0, Above, -ToChild);
        return place;
    }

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
                        // The root lets it rise before it spreads: at a width of 0.25 it is
                        // already 0.5 high, and both end at 1.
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
