using Kelvo.Product;

namespace Kitchen;

/// <summary>The dining room by the sea.</summary>
public static class Restaurant
{
    public static void Build(Scene scene)
    {
        var set = Art.Place("restaurant");
        var camera = set["camera_restaurant"].Get<Camera>()!;
        (camera.IsMain, camera.IsOn) = (true, true);
        set.Add(new Daylight { ShadowMiddle = new(0, 0.3f, 0) });
        scene.Add(set);

        scene.Add(new SceneObject("lessons")).Add<TipsControl>();
        var ways = scene.Add(new SceneObject("ways")).Add<SceneLoader>();
        scene.Add(Iris.Create());

        var canvas = scene.Add(new SceneObject("interface"));
        canvas.Add<Canvas>();
        canvas.Add(Pieces.Disc("home", 86, ways.GotoTitle)).Get<Element>()!.PutAt(Align.TopLeft, new(62, -64));
    }
}
