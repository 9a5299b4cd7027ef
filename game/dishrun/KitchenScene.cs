using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Progress;
using Kitchen.Blocks.Transition;
using Kitchen.DishRun.Card;
using Kitchen.DishRun.Pobbi;
using Kitchen.Foundation;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Screen;
using Kitchen.Stages.Egg;

namespace Kitchen.DishRun;

/// <summary>The scene "厨房": a long worktop with a station for each kind of work.</summary>
public static class KitchenScene
{
    // where the child is close to things, and in the whole kitchen
    private const float StarSize = 0.4f;
    private const float HallStarSize = 1.2f;

    /// <summary>The poses that stages ask for, and the cameras of the model that stand there.</summary>
    private static readonly (string Pose, string Camera)[] poses =
    [
        ("面团0", "station_dough/camera_dough"),
        ("面团1", "station_dough/camera_dough"),
        ("切三明治", "station_cut/camera_cut"),
        ("烤箱", "station_oven/camera_oven"),
        ("烤箱1", "station_oven/camera_oven_tray"),
        ("烤箱2", "station_oven/camera_oven_tray"),
        ("冰箱0", "station_freezer/camera_freezer"),
        ("冰箱1", "station_freezer/camera_freezer_crank"),
        ("蒸锅", "station_pot/camera_pot"),
        ("蒸锅1", "station_pot/camera_pot_close"),
        ("蒸锅2", "station_pot/camera_pot"),
        ("炒锅", "station_wok/camera_wok"),
        ("制面机0", "station_noodles/camera_noodles"),
        ("制面机1", "station_noodles/camera_noodles_plate"),
        ("曲奇摄像机", "station_cookies/camera_cookies"),
        ("锤牛肉界面镜头", "station_dough/camera_dough"),
    ];

    /// <summary>All that belongs to the way of a dish through the kitchen.</summary>
    public static void Register()
    {
        Scenes.Add(nameof(SceneType.厨房), 3, Build);
        Assets.Add(GProcessDict.Path + GProcessDict.Used, GProcessDict.Release);
        Templates.Add("Kitchen/PobbiKitchen", Mascot.Create);
        Templates.Add("Kitchen/EggStirStage/SubController", EggStirTemplate.Create);
        Templates.Add("DiningHall/Effects/Caipueffect", Sparkle.Create);
        foreach (var dish in GProcessDict.Release().dishes)
            Templates.Add("DiningHall/VegCanvas/" + dish.dishType, () => DishCard.Create(dish));
    }

    public static void Build(Scene scene)
    {
        var set = Art.Place("kitchen");
        var stations = set.Children.Where(one => one.Name.StartsWith("station_")).ToArray();
        var steps = KitchenStages
            .All.Select(stage => new KitchenStepInfo(stage.Id, stage.Place(set["station_" + stage.Station])))
            .ToArray();
        foreach (var station in stations)
            station.IsOn = station.Name == "station_hall"; // seen until the first stage begins

        var kitchen = scene.Add(new SceneObject("kitchen"));
        kitchen.Add<SceneLoader>();
        var whole = kitchen.Add(new GKitchen { cameraSet = Poses(kitchen, set), Stations = stations });
        kitchen.Add(new KitchenStepCollection { steps = steps });
        scene.Add(MainCamera(set["station_hall/camera_hall"]));
        scene.Add(set).Add<Daylight>();
        MakeAlive(
            set["station_hall"],
            HallStarSize,
            "cooker",
            "fridge",
            "greens",
            "bread",
            "tools",
            "shelf_hall",
            "lamp_hall_0",
            "lamp_hall_1"
        );
        MakeAlive(set["station_cut"], StarSize, "salt_decor", "peas_decor");
        MakeAlive(set["station_egg"], StarSize);
        set.Add(
            new SoundSource
            {
                Clip = Assets.Clip("sound/music/kitchen"),
                Loop = true,
                StartsAlone = true,
            }
        );
        scene.Add(WayHome(whole));
        scene.Add(CookingBar.Create());
        scene.Add(Iris.Create());
        scene.Add(new SceneObject("dish")).Add<GProgressManager>();
    }

    /// <summary>What stands about wobbles when it is tapped; walls and worktops twinkle.</summary>
    private static void MakeAlive(SceneObject station, float starSize, params string[] things)
    {
        foreach (string thing in things)
            Wobble.On(station[thing]);
        foreach (var part in station.Children)
            if (
                part.Name.StartsWith("wall_")
                || part.Name.StartsWith("worktop_")
                || part.Name is "cupboards" or "floor_hall"
            )
                part.Add(new BoxCollider { IsZone = true });
        station.Add(
            new Twinkle
            {
                Sparkles = station.Add(new SceneObject("twinkle") { Scale = new(starSize) }).Add(Effects.Stars()),
            }
        );
    }

    private static SceneObject MainCamera(SceneObject from)
    {
        var camera = new SceneObject("camera") { Pose = from.Place };
        camera.Add(new Camera { IsMain = true, ViewAngle = from.Get<Camera>()!.ViewAngle });
        camera.Add<KitchenScreenAdapt>();
        return camera;
    }

    private static SceneObject WayHome(GKitchen kitchen)
    {
        var canvas = new SceneObject("interface");
        canvas.Add(new Canvas { Order = 50 });
        canvas.Add(Pieces.Disc("home", 86, kitchen.GoToDiningRoom)).Get<Element>()!.PutAt(Align.TopLeft, new(62, -64));
        return canvas;
    }

    private static TransformChildFinder Poses(SceneObject kitchen, SceneObject set)
    {
        var cameras = kitchen.Add(new SceneObject("cameras"));
        foreach (var (name, camera) in poses)
        {
            var from = set[camera];
            cameras
                .Add(new SceneObject(name) { Pose = from.Place })
                .Add(new Camera { ViewAngle = from.Get<Camera>()!.ViewAngle, IsOn = false });
        }
        return cameras.Add<TransformChildFinder>();
    }
}
