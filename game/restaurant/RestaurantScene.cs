using Kelvo.GoogleBannerLimit;
using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Lesson;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Orders;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant;

/// <summary>The dining room by the sea.</summary>
public static class RestaurantScene
{
    private const float PuffSize = 0.5f;
    private const float TwinkleSize = 0.5f;
    private const float SailWay = 0.07f; // to each side of a window's middle
    private const int Garlands = 3; // more of them, for tall windows

    /// <summary>What guests bring along is found by its path.</summary>
    public static void Register()
    {
        MenuSprite.Register();
        Templates.Add(GuestCast.ControlPath, GuestCast.CreateControl);
        Templates.Add(GuestCast.WalkerPath, GuestCast.CreateWalker);
    }

    public static void Build(Scene scene)
    {
        scene.Add("globals").Add(new GlobalIns());
        scene.Add("voices").Add<NpcData>();
        scene.Add("banner").Add<LimitAD>();
        AddGuests(scene);

        var set = Art.Place("restaurant");
        set.Add(new Daylight { ShadowMiddle = new(0, 0.3f, 0) });
        set.Add(
            new SoundSource
            {
                Clip = Assets.Clip("sound/music/restaurant"),
                Loop = true,
                StartsAlone = true,
            }
        );
        MakeAlive(set);
        scene.Add(set);
        var camera = set["camera_restaurant"].Get<Camera>()!;
        (camera.IsMain, camera.IsOn) = (true, true);
        camera.Layers &= ~Layers.Of(Layers.Carried, Layers.Shown);
        AddLens(camera, Layers.Carried, 1, Vector3.Zero).Casts = true;
        var shift = GDishesManager.Stage - Room.At("show_dish");
        AddLens(camera, Layers.Shown, 3, shift);

        var ways = scene.Add("ways").Add<SceneLoader>();
        var hud = HudCanvas.Create(scene, ways, NewCurtain(scene, camera));
        AddCounter(scene);
        AddTill(scene, hud);
        AddBook(scene, hud, ways);
        scene.Add(Iris.Create());
        AddPresenter(scene, camera, shift);
        scene
            .Add(nameof(SceneType.餐厅))
            .Add(
                new RestaurantScreenAdapt
                {
                    Cameras = [.. scene.All<Camera>(withInactive: true).Where(one => one.HalfHeight == null)],
                }
            );
    }

    /// <summary>Things sway a little, and answer a tap.</summary>
    private static void MakeAlive(SceneObject set)
    {
        set["door"].Add(new RestaurantDoor { Open = set["door_open"].Turn });
        var flags = set["flags"];
        for (int i = 1; i <= Garlands; i++)
            flags.Copy().Pose = new(new(0, i * 0.31f, 0), Quaternion.Identity, new(i % 2 == 0 ? 1 : -1, 1, 1));
        flags.Add(new Drift { Way = new(0, 0, 0.01f), Seconds = 2.6f });
        foreach (string lamp in (string[])["lamp_0", "lamp_1"])
        {
            set[lamp].Add(new Drift { Tilt = new(0, 0, 2), Seconds = 5 });
            set[lamp].Get<Renderer>()!.HasShadow = false; // it would be a blot beside the door
        }
        set["window_0/sail_0"].Add(new Drift { Way = new(SailWay, 0, 0), Seconds = 34 });
        set["window_1/sail_1"].Add(new Drift { Way = new(-SailWay, 0, 0), Seconds = 46 });
        FillTank(set["tank"]);
        set["clock/pendulum"].Add(new Drift { Tilt = new(0, 0, 9), Seconds = 2 });
        foreach (
            string thing in (string[])
                ["till", "door", "shelf", "lamp_0", "lamp_1", "window_0", "window_1", "clock", "plant"]
        )
        {
            set[thing].Add<BoxCollider>();
            set[thing].Add<Wobble>();
        }
        set["till"].Add(new Till { Drawer = set["till/drawer"], Open = set["till/drawer_open"].At });
        foreach (string thing in (string[])["wall", "floor", "panelling", "table", "counter", "doorway", "outside"])
            set[thing].Add<MeshCollider>();
        set.Add(
            new Twinkle
            {
                Sparkles = set.Add(new SceneObject("twinkle") { Scale = new(TwinkleSize) }).Add(Effects.Sparkles()),
            }
        );
    }

    /// <summary>A tap on the glass makes the fish dart off.</summary>
    private static void FillTank(SceneObject tank)
    {
        var fish = tank["fish"].Add(new Circle { Seconds = 9 });
        var small = tank["small_fish"].Add(new Circle { Seconds = 6.5f });
        tank.Add<BoxCollider>();
        tank.Add(
            new Wobble
            {
                Answer = () =>
                {
                    Sounds.Wobble();
                    fish.Startle();
                    small.Startle();
                },
            }
        );
    }

    /// <summary>They stay when the child goes to the kitchen, and so does all that belongs to them.</summary>
    private static void AddGuests(Scene scene)
    {
        var guests = scene.Add("guests");
        guests.Add(
            new NpcRule
            {
                seatPlace = Room.Marks(guests, "seat_", Room.Seats),
                originPos = guests.Add("entrance", Room.Way(1)[^1]),
                endPos = guests.Add(new SceneObject("turning") { Angles = new(0, 175, 0) }),
                charList = GuestCast.All,
            }
        );
        guests.Add<QueueManager>();
    }

    private static void AddCounter(Scene scene)
    {
        var counter = scene.Add("counter");
        var places = Room.Marks(counter, "plate_", Room.Plates);
        counter.Add<ShakeManage>();
        AbstractBase[] areas =
        [
            new CVegArea { _id = 0 },
            new CFVegArea { _id = 1 },
            new CFVegArea { _id = 2 },
            new CFVegArea { _id = 3 },
            new FVegArea { _id = 4 },
        ];

        var rules = scene.Add("orders");
        rules.Add(
            new DropFAareaManage
            {
                foodArea = [.. places.Select((place, i) => new AreaFood(place, i + 1))],
                _script = [.. areas],
            }
        );
        rules.Add(new GPositionManager { _movePos = places });
        rules.Add(new DropPosManager { list = Room.Marks(rules, "table_", Room.Seats) });
        rules.Add(
            new MenuDemand
            {
                vegName = new()
                {
                    vegCommand =
                    [
                        .. areas.Select((area, i) => new VegConmand { Id = i + 1, indexId = area.MenuGroup }),
                    ],
                },
            }
        );
        rules.Add<UiClick>();
        rules.Add<GCameraControl>();
        for (int i = 0; i < areas.Length; i++)
            places[i].Add(areas[i]);
    }

    private static void AddTill(Scene scene, CanvasManager hud)
    {
        var till = scene.Add("coins on the table");
        till.Add(
            new CoinsSpawnManager { coins = CoinTemplate.Create, spawnPosition = Room.Marks(till, "coin_", Room.Seats) }
        );
        till.Add(new CoinsManager { aimPos = hud.txt_Money.Object["coin"].Get<Element>()! });
    }

    private static void AddBook(Scene scene, CanvasManager hud, SceneLoader ways)
    {
        RecipeBook? book = null;
        var (buttons, layer) = BookButtons.Create(scene, () => book!);
        var hall = scene.Add(RecipeBookTemplate.Create(buttons, layer));
        hall.IsOn = false;
        book = hall.GetBelow<RecipeBook>(withInactive: true)!;
        var eye = hall["camera_book"].Get<Camera>()!;
        Lessons.Create(scene, hud.btn_CookBook, eye);
        scene
            .Add("recipes")
            .Add(
                new RecipeManager
                {
                    book = book,
                    bookObject = hall,
                    Ways = ways,
                    BookView = eye,
                    Purse = HudCanvas.NewCanvas(scene, "payments", 12),
                }
            );
    }

    private static void AddPresenter(Scene scene, Camera camera, Vector3 shift)
    {
        var stage = scene.Add("finished dish");
        var confetti = scene
            .Add(new SceneObject("confetti") { At = GDishesManager.Stage, Layer = Layers.Number(Layers.Shown) })
            .Add(Effects.Confetti());
        var behind = new SceneObject("rays") { At = camera.Object.Forward * 0.3f, Layer = confetti.Object.Layer };
        confetti.Object.Add(behind).Add(Effects.Rays(GDishesManager.DimTime));
        var puff = scene.Add(new SceneObject("puff") { Scale = new(PuffSize) }).Add(Effects.Puff());
        stage.Add(
            new GDishesManager
            {
                _foodEffect = confetti,
                _replaceEffect = puff,
                _Canvas = stage.Add(new GCanvasControl { mask = NewCurtain(scene, camera) }),
                CameraShift = shift,
            }
        );
    }

    /// <summary>Draws one layer over the picture so far.</summary>
    private static Camera AddLens(Camera camera, string layer, int order, Vector3 shift)
    {
        var lens = new SceneObject(layer) { Pose = camera.Object.Pose with { At = camera.Object.At + shift } };
        camera.Object.Parent!.Add(lens);
        return lens.Add(
            new Camera
            {
                ViewAngle = camera.ViewAngle,
                Layers = Layers.Of(layer),
                Order = order,
            }
        );
    }

    private static Curtain NewCurtain(Scene scene, Camera camera)
    {
        var curtain = scene.Add(new SceneObject("curtain") { IsOn = false });
        curtain.Add(
            new Canvas
            {
                Kind = CanvasKind.BeforeCamera,
                View = camera,
                Distance = 0.1f,
            }
        );
        var cloth = curtain.Add("cloth").Add(new Picture { Colour = Palette.Dusk.WithAlpha(0) });
        cloth.Cover();
        return curtain.Add(new Curtain { Cloth = cloth });
    }
}
