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
        var home = canvas.Add(new SceneObject("home"));
        home.Add(new Picture { Image = Assets.Image("icons/ui/home"), Size = new(96) }).PutAt(Align.TopLeft, new(70, -68));
        home.Add(new Button()).Clicked += ways.GotoTitle;
    }
}
