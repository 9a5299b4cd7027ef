namespace Kelvo.Zanbo.Tests;

public class VisualTests
{
    [Theory]
    [InlineData(ColorUtil.Format.RGBA, 0xFF800040)]
    [InlineData(ColorUtil.Format.ARGB, 0x40FF8000)]
    [InlineData(ColorUtil.Format.RGB, 0x00FF8000)]
    public void AColourIsANumber(ColorUtil.Format format, uint number)
    {
        var colour = new Colour(1, 128 / 255f, 0, 64 / 255f);
        Assert.Equal(number, ColorUtil.Color2Uint(colour, format));
        Assert.Equal(
            format == ColorUtil.Format.RGB ? colour.WithAlpha(1) : colour,
            ColorUtil.String2Color($"0x{number:x8}", format)
        );
    }

    [Theory]
    [InlineData(0x000000, 0x0A0A0A, 8, true)]
    [InlineData(0x000000, 0x0B0B0B, 8, false)]
    [InlineData(0x000000, 0x0000FF, 1, true)]
    public void SomeColoursLookAlike(uint a, uint b, byte tolerance, bool alike)
    {
        Assert.Equal(alike, ColorUtil.UintColorSimilar(a, b, tolerance: tolerance));
        Assert.Equal(alike, ColorUtil.UintColorSimilar(b, a, tolerance: tolerance));
        Assert.Throws<ArgumentException>(() => ColorUtil.String2Color("orange"));
    }

    /// <summary>Left half red, right half clear.</summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(8, 2)]
    public void APictureIsStretched(int width, int height)
    {
        byte[] pixels = new byte[4 * 4 * 4];
        for (int i = 0; i < 16; i++)
            if (i % 4 < 2)
                (pixels[4 * i], pixels[4 * i + 3]) = (255, 255);
        var small = ImageResizeHD.Process(new Image("half", 4, 4, pixels), width, height);
        Assert.Equal((width, height, width * height * 4), (small.Width, small.Height, small.Pixels!.Length));
        Assert.Equal([255, 0, 0, 255], small.Pixels[..4]);
        Assert.Equal([0, 0, 0, 0], small.Pixels[^4..]);
    }

    /// <summary>Where something is, seen from the head, and how far the head turns: yaw and pitch.</summary>
    [Theory]
    [InlineData(1, 0, 10, 6, 0)]
    [InlineData(10, 0, 1, 30, 0)]
    [InlineData(-10, 0, 1, 330, 0)]
    [InlineData(0, 10, 1, 0, 330)]
    public void AHeadTurnsAsFarAsItCan(float x, float y, float z, float yaw, float pitch)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add<Camera>();
        var head = SceneObject.Create("head");
        var fly = SceneObject.Create("fly");
        fly.At = new(x, y, z);
        head.Add(
            new GameObjectLookAt
            {
                pivot = head,
                target = fly,
                turnSpeed = 1,
            }
        );
        play.Step();
        Assert.Equal((yaw, pitch), (MathF.Round(head.Angles.Y), MathF.Round(head.Angles.X)));
    }

    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void SparksSwitchThemselvesOff(bool autoHide, bool hide, bool isOn)
    {
        using var play = new Playthrough();
        var sparks = SceneObject.Create("sparks");
        sparks.Add(new Particles { Loops = false, Duration = 0.2f });
        var fx = sparks.Add(new SmartParticleFx { AutoHide = autoHide });
        fx.Play();
        play.Wait(0.1f);
        if (hide)
            fx.Hide();
        Assert.True(sparks.IsOn);
        play.Wait(2);
        Assert.Equal(isOn, sparks.IsOn);
    }

    private static SceneObject Figure(string name, string bone)
    {
        var figure = SceneObject.Create(name);
        var arm = SceneObject.Create(bone, figure);
        var mesh = new Mesh(new Vertex[3], [0, 1, 2])
        {
            Skin = new(new byte[12], new Vector4[3], [Matrix4x4.Identity]),
        };
        SceneObject.Create("mesh", figure).Add(new Renderer { Mesh = mesh, Bones = [arm] });
        return figure;
    }

    [Fact]
    public void ClothesNeedTheBodysBones()
    {
        using var play = new Playthrough();
        var body = Figure("bear", "arm");
        TransformUtil.ChangeCloth(body, [Figure("coat", "arm"), null, Figure("hat", "arm")]);
        var worn = body.Get<Renderer>()!;
        Assert.Equal((6, 2), (worn.Mesh.Vertices.Length, worn.Mesh.Corners.Length));
        Assert.Equal([3, 4, 5], worn.Mesh.Corners[1]);
        Assert.All(worn.Bones, bone => Assert.Same(body["arm"], bone));

        Assert.Throws<ArgumentException>(() => TransformUtil.ChangeCloth(body, [Figure("wings", "wing")]));
        Assert.Equal(6, worn.Mesh.Vertices.Length);
    }
}
