namespace Tests.Testing;

public class CopycatTests
{
    private const float Length = 200; // units of the interface

    /// <summary>Whatever a hand can show, the finger does just that, where the hand shows it.</summary>
    [Theory]
    [InlineData(GestureKind.Tap, 0, 0, 0)]
    [InlineData(GestureKind.Hold, 0, 0, 0)]
    [InlineData(GestureKind.Swipe, 1, 1, 0)]
    [InlineData(GestureKind.Carry, 1, 1, 0)]
    [InlineData(GestureKind.Rub, 1, 0, 0)]
    [InlineData(GestureKind.Shake, 1, 0, 0)]
    [InlineData(GestureKind.Circle, 2, 0, -1)]
    [InlineData(GestureKind.Circle, 2, 0, 1)]
    public void TheFingerDoesWhatTheHandShows(GestureKind kind, float wide, float away, int turns)
    {
        foreach (bool isQuick in new[] { false, true })
        {
            using var play = new Playthrough();
            SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
            var thing = SceneObject.Create("thing");
            var camera = Scenes.Active.Camera;
            var middle = camera.ToScreen(default);
            float unit = Window.Size.Y / Canvas.Height;
            var way = new Vector2(Length, 0);
            Scenes.Active.Add(
                Prompt.Create(
                    kind switch
                    {
                        GestureKind.Tap => Glove.Tap(thing),
                        GestureKind.Hold => Glove.Hold(thing),
                        GestureKind.Swipe => Glove.Swipe(thing, way),
                        GestureKind.Carry => Glove.Carry(
                            thing,
                            camera.FromScreen(middle + new Vector3(Length * unit, 0, 0))
                        ),
                        GestureKind.Rub => Glove.Rub(thing, way),
                        GestureKind.Shake => Glove.Shake(thing, way),
                        _ => Glove.Circle(thing, Length, isAnticlockwise: turns > 0),
                    },
                    ""
                )
            );
            SceneObject.Create("child").Add(new Copycat { IsQuick = isQuick });

            var seen = new List<Vector2>();
            play.Until(() => Pointer.IsDown, atMost: 4);
            for (; Pointer.IsDown; play.Step())
                seen.Add((Pointer.At - new Vector2(middle.X, middle.Y)) / unit / Length);

            Assert.Equal(wide, seen.Max(at => at.X) - seen.Min(at => at.X), 0.1f);
            if (kind is not (GestureKind.Circle or GestureKind.Rub or GestureKind.Shake))
                Assert.Equal(away, seen[^1].X - seen[0].X, 0.1f);
            Assert.Equal(kind == GestureKind.Tap, seen.Count < 5);
            float turned = seen.Zip(seen.Skip(1), (one, next) => one.X * next.Y - one.Y * next.X).Sum();
            Assert.Equal(turns, Math.Sign(MathF.Round(turned)));
        }
    }
}
