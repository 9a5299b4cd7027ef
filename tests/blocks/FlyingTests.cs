using Kitchen.Blocks.Dragging;

namespace Tests.Blocks;

public class FlyingTests
{
    /// <summary>The food is where the finger has it at once; it is seen rising there, a little too far, and coming to rest.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(5)]
    public void WhatIsTakenRisesToTheFinger(int pictures)
    {
        using var play = new Playthrough { FrameTime = 1f / pictures };
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var plate = SceneObject.Create("plate");
        var pieces = new Renderer[3];
        for (int i = 0; i < pieces.Length; i++)
            pieces[i] = plate.Add($"piece {i}").Add(new Renderer { Mesh = Engine.Tests.Shapes.Box(Vector3.One) });
        var hand = new InHand();
        play.Step();

        hand.Take(plate, Scenes.Active.Camera.ToScreen(new(1, 0, 0)).AsVector2());
        Assert.All(pieces, piece => Assert.Equal(0, Seen(piece).Length(), 0.001f));
        Assert.True(plate.WorldAt is { X: > 0.5f, Z: < -0.5f });

        pieces[0].Object.Destroy(); // it was eaten, and another one falls off
        pieces[1].Object.MoveUnder(null);
        var place = pieces[2].Object.WorldAt;
        float nearest = 0;
        for (float since = Time.Now; Time.Now - since < 0.1f; play.Step())
            nearest = Math.Min(nearest, Seen(pieces[2]).Z);
        if (pictures == 60)
            Assert.InRange(nearest, place.Z - 0.5f, place.Z - 0.1f);
        play.Wait(0.4f);
        Assert.Equal((default, default), (pieces[1].Aside, pieces[2].Aside));

        static Vector3 Seen(Renderer piece) => piece.Object.WorldAt + piece.Aside;
    }
}
