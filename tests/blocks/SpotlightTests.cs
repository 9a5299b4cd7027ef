namespace Tests.Blocks;

public class SpotlightTests
{
    /// <summary>Whatever the light is anchored to, its middle lies where the child sees the thing.</summary>
    [Theory]
    [InlineData(Align.Middle)]
    [InlineData(Align.BottomLeft)]
    public void ItFindsAThingOfTheWorld(Align anchors)
    {
        using var play = new Playthrough();
        var camera = SceneObject.Create("camera").Add(new Camera { IsMain = true });
        var canvas = SceneObject.Create("canvas");
        canvas.Add<Canvas>();
        var light = canvas.Add(new SceneObject("light"));
        light.Add(new Element()).PutAt(anchors, new(7, 9));
        light.Add(new SceneObject("Mask") { IsOn = false }).Add<Picture>();
        var spot = light.Add(new UMaskControl { cameras = camera });

        var thing = new Vector3(0.5f, -0.3f, 4);
        spot.MaskVector3Pos(thing, 0.4f);

        var seen = camera.ToScreen(thing);
        Assert.Equal(0, Vector2.Distance(new(seen.X, seen.Y), light.Get<Element>()!.ToScreen(Vector2.Zero)), 0.01f);
        Assert.Equal(0.4f, light["Mask"].Scale.X);

        spot.SetAlpha(2);
        Assert.Equal(1, light["Mask"].Get<Picture>()!.Colour.A);
        spot.HideMask();
        Assert.False(light["Mask"].IsOn);
        play.Wait(0.5f);
        Assert.Single(light.Children); // its last picture has faded
    }
}
