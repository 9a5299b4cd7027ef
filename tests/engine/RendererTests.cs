namespace Engine.Tests;

public class RendererTests
{
    [Fact]
    public void AChangedLookStaysWithItsThing()
    {
        using var play = new Playthrough();
        using var other = new Playthrough();
        Renderer a = Tomato(play),
            b = Tomato(play),
            elsewhere = Tomato(other);
        play.Game.Enter();

        a.Material.Colour = new(1, 0, 0);
        var copy = a.Object.Copy().Get<Renderer>()!;
        copy.Material.Colour = new(0, 1, 0);
        b.Shared.Colour = new(0, 0, 1);
        var later = Tomato(play);

        Assert.Equal(
            [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(0, 0, 1)],
            [a.Material.Colour, copy.Material.Colour, b.Material.Colour, later.Material.Colour]
        );
        other.Game.Enter();
        Assert.Equal(Colour.White, elsewhere.Material.Colour);

        static Renderer Tomato(Playthrough play)
        {
            play.Game.Enter();
            return Scenes.Active.Add(Art.Place("tomato/tomato")).Get<Renderer>()!;
        }
    }

    [Fact]
    public void WhoComesIntoThePictureIsNoticed()
    {
        using var play = new Playthrough();
        SceneObject.Create("eye").Add(new Camera());
        var tomato = Scenes.Active.Add(Art.Place("tomato/tomato"));
        int times = 0;
        tomato.Get<Renderer>()!.Appeared += () => times++;
        foreach (float z in (float[])[-3, 3, 4, -3, 3]) // behind the camera and before it
        {
            tomato.At = new(0, 0, z);
            play.Step();
        }
        Assert.Equal(2, times);
    }

    /// <summary>The copy, too, follows its own bones.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACharacterIsSeenAsItsBonesStand(bool copied)
    {
        using var play = new Playthrough();
        var bear = Scenes.Active.Add(Art.Place("bear"));
        if (copied)
            bear = bear.Copy();
        var body = bear["bear_body"].Get<Renderer>()!;
        float height = body.Bounds.High.Y;

        bear["root"].At += new Vector3(0, 1, 0);
        Assert.Equal(height + 1, body.Bounds.High.Y, 0.001f);
        bear.At = new(0, 1, 0);
        Assert.Equal(height + 2, body.Bounds.High.Y, 0.001f);
    }
}
