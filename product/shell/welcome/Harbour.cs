using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Paths;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;

namespace Kelvo.Product;

/// <summary>The welcome scene: Pobbi's restaurant by the sea.</summary>
public static class Harbour
{
    private const float PobbiSize = 0.372f;
    private const float PobbiIndoors = 0.23f;
    private const float GuestSize = 0.25f;
    private const float TwinkleSize = 0.8f;
    private const float TwinkleReach = 3;

    public static void Build(Scene scene)
    {
        var set = Art.Place("harbour");
        var camera = set["camera_welcome"].Get<Camera>()!;
        (camera.IsMain, camera.IsOn) = (true, true);
        camera.Object.Add<HarbourView>();
        set.Add(new Daylight { ShadowMiddle = set["stand"].At });
        MakeAlive(set);
        HangLeaves(set);

        var guest = MakeGuest(set["house/window_guest"]);
        var boat = MakeBoat(set);
        var pobbi = MakePobbi(set, seat: boat.Object["boat/boat_seat"]);
        var button = MakePlayButton(scene, camera, set["house/door/door_window"]);
        var films = button.Object.Parent!.Add(MakeFilmButton());
        var sound = button.Object.Parent!.Add(SoundSwitch.Create());
        sound.Get<Element>()!.PutAt(Align.TopLeft, new(68, -67)); // the restaurant's way home lies at the right: who taps on there mutes nothing
        sound.IsOn = false;
        LetKnock(set["house/door"], button);

        scene.Add("welcome").Add<KVWelcomeScene>();
        scene.Add(set);
        scene.Add(Iris.Create()).Get<ControlUV>()!.Last = set["house/door/door_window"].WorldAt;
        scene.Add("ways").Add<SceneLoader>();
        scene.Add("calendar").Add<GameAnalytics>();
        scene.Add("voices").Add<VoiceDownload>();
        var story = scene
            .Add("story")
            .Add(
                new WelcomeStoryboard
                {
                    boat = boat,
                    pobbi = pobbi,
                    Guest = guest,
                    playBtn = button,
                    mvButton = films,
                    SoundButton = sound,
                    door = set["house/door"].Add(new WelcomeDoor { doorOpenRotation = -set["house/door_open"].Angles }), // inwards: outwards it would stand in his way
                }
            );
        story.Object.Add(new AppInit { welcome = story });
    }

    /// <summary>The model's bow points to its side, so it lies turned in an object that sails ahead.</summary>
    private static WelcomeBoat MakeBoat(SceneObject set)
    {
        var hull = set["boat"];
        var sailing = set.Add(new SceneObject("sailing") { Pose = hull.Pose with { Turn = Quaternion.Identity } });
        sailing.Add(hull);
        hull.Pose = new(Vector3.Zero, World.Turn(new(0, 90, 0)), Vector3.One);
        hull.Add(
            new Drift
            {
                Way = new(0, 0.006f, 0),
                Tilt = new(2.5f, 0, 1.5f),
                Seconds = 3.2f,
            }
        );
        return sailing.Add(
            new WelcomeBoat
            {
                curve = Path(set, "boat_course"),
                moveTime = 4,
                turningSpd = 3,
                Sail = hull["sail"],
                SailOut = 60,
            }
        );
    }

    private static WelcomePobbi MakePobbi(SceneObject set, SceneObject seat)
    {
        var pobbi = seat.Add(Cast.Place("pobbi", names: new Dictionary<string, string> { ["huanying"] = "wave" }));
        pobbi.Scale = new(PobbiSize);
        pobbi
            .Get<Animator>()!
            .States.Go(new("idle", "run") { When = animator => animator.IsSet(WelcomePobbi.Running) })
            .Go(new("run", "idle") { When = animator => !animator.IsSet(WelcomePobbi.Running) });

        var jump = seat.Add(
            new WelcomeJumpCurveMaker
            {
                curve = set.Add("arc").Add<BezierCurve>(),
                landPosition = set["jump_land"],
                height = 0.12f,
            }
        );
        pobbi.Add(
            new CapsuleCollider
            {
                Middle = new(0, 0.5f, 0),
                Radius = 0.35f,
                Height = 1.1f,
            }
        );
        pobbi.Add(new TouchArea { Pressed = _ => pobbi.Get<WelcomePobbi>()!.Cheer() });
        return pobbi.Add(
            new WelcomePobbi
            {
                path = set["door_path_0"].Add(new Waypoints { curve = Path(set, "door_path") }),
                moveSpd = 0.45f,
                turningSpd = 9,
                LeapTurn = 0.02f,
                jumpCurve = jump,
                jumpDuration = 1.2f,
                pobbiJumpCurve = new(new(0, 0), new(0.25f, 0, 0, 2), new(0.71f, 1, 2, 0), new(1, 1)), // off and ashore as the leap is acted
                standPosition = set["stand"],
                moveStandDuration = 0.6f,
                IndoorSize = PobbiIndoors,
                ShrinkTime = 1.9f,
            }
        );
    }

    private static WelcomeGuest MakeGuest(SceneObject place)
    {
        const AnimalsType Animal = AnimalsType.hippo;
        var guest = place.Add(Cast.Place(Animal.ToString()));
        guest.Scale = new(GuestSize);
        guest.Add(
            new CapsuleCollider
            {
                Middle = new(0, 0.55f, 0),
                Radius = 0.42f,
                Height = 1.2f,
            }
        );
        return guest.Add(new WelcomeGuest { Animal = Animal });
    }

    private static WelcomePlayButton MakePlayButton(Scene scene, Camera camera, SceneObject doorWindow)
    {
        var canvas = scene.Add("interface");
        canvas.Add<Canvas>();

        var stars = camera.Object.Add("stars", new(0.16f, -0.16f, 1));
        var button = canvas.Add(Pieces.Disc("play", 220));
        var place = button.Get<Element>()!;
        place.PutAt(Align.Bottom, new(0, 133));
        place.AnchorLow = place.AnchorHigh = new(0.664f, 0); // beside Pobbi, however wide the window
        button.IsOn = false;
        var hint = scene.Add(Prompt.Create(Glove.Tap(button, new(44, -30, 0)), Lines.TapHere, speaks: false));
        hint.IsOn = false;
        var bounce = new Clip(
            "bounce",
            1.4f,
            (thing, time) => thing.Scale = new(1 + 0.05f * MathF.Sin(time / 1.4f * MathF.Tau))
        )
        {
            Loops = true,
        };
        return button.Add(
            new WelcomePlayButton
            {
                Bounce = button.Add(new ClipPlayer { Clip = bounce, StartsAlone = true }),
                doorWindow = doorWindow,
                clickFx = stars.Add(Effects.Stars()),
                Hint = hint,
            }
        );
    }

    /// <summary>The way to the maker's films, for builds that have some.</summary>
    private static SceneObject MakeFilmButton()
    {
        var films = Pieces.Icon("play", 110);
        films.Name = "films";
        films.IsOn = false;
        var place = films.Get<Element>()!;
        place.PutAt(Align.TopRight, new(-68, -172));
        place.TakesFinger = true;
        films.Add(new MVButton());
        films.Add(new GoToTV());
        return films;
    }

    /// <summary>Whoever goes by the picture taps the door.</summary>
    private static void LetKnock(SceneObject door, WelcomePlayButton button)
    {
        door.Add<MeshCollider>();
        door.Add(
            new TouchArea
            {
                Pressed = _ =>
                {
                    if (button.Click())
                        return;
                    Sounds.Wobble();
                    door.Parent!.Get<Wobble>()!.Shake();
                },
            }
        );
    }

    private static void MakeAlive(SceneObject set)
    {
        set.Add(
            new SoundSource
            {
                Clip = Assets.Clip("sound/music/harbour"),
                Loop = true,
                StartsAlone = true,
            }
        );
        set["house"].Add("steam", new(-0.33f, 0.48f, -0.05f)).Add(Effects.Steam());

        set["sea"].Add<MeshCollider>();
        set["sea"].Add<SplashingWater>();
        foreach (string name in new[] { "house", "lighthouse", "cloud_0", "cloud_1", "cloud_2", "cloud_3" })
        {
            set[name].Add<MeshCollider>();
            set[name].Add<Wobble>();
        }

        foreach (string name in new[] { "sky", "hills", "trees", "shore", "pier", "boat" })
            set[name].Add<MeshCollider>();
        set.Add(
            new Twinkle
            {
                Sparkles = set.Add(new SceneObject("twinkle") { Scale = new(TwinkleSize) }).Add(Effects.Sparkles()),
                Reach = TwinkleReach,
            }
        );

        set["foam_0"].Add(new Drift { Way = new(0.05f, 0, 0.02f), Seconds = 7 });
        set["foam_1"]
            .Add(
                new Drift
                {
                    Way = new(0.05f, 0, 0.02f),
                    Seconds = 7,
                    Start = 0.5f,
                }
            );
        for (int i = 0; i < 4; i++)
            set[$"cloud_{i}"]
                .Add(
                    new Drift
                    {
                        Way = new(0.35f, 0.02f, 0),
                        Seconds = 40 + 7 * i,
                        Start = 0.3f * i,
                    }
                );
        foreach (string name in new[] { "flags", "house/door" })
            set[name].Get<Renderer>()!.HasShadow = false; // a thin line's on the pale wall looks like dirt, the knob's on the grass torn
        set["flags"]
            .Add(
                new Drift
                {
                    Way = new(0, 0, 0.01f),
                    Tilt = new(1.5f, 0, 0),
                    Seconds = 2.6f,
                }
            );
    }

    /// <summary>Close before the camera: the picture gets a near corner.</summary>
    private static void HangLeaves(SceneObject set)
    {
        var twig = set["twig"];
        var corner = set.Add("corner", twig.At);
        corner.Add(new WelcomLeafPosition { leafScreenPosition = new(0, 1) });
        corner.Add(twig);
        twig.At = Vector3.Zero;
        twig.Add(new Drift { Tilt = new(1, 0, 1.5f), Seconds = 5 });
        twig.Add<MeshCollider>();
        twig.Add<Wobble>();
    }

    /// <summary>Through the marks name_0, name_1 ...</summary>
    private static BezierCurve Path(SceneObject set, string name)
    {
        var points = new List<Vector3>();
        while (set.Find($"{name}_{points.Count}") is { } mark)
            points.Add(mark.At);
        return set.Add(name).Add(BezierCurve.Through(points));
    }
}
