namespace Engine.Tests;

public class BodyTests
{
    private static SceneObject Table(params SceneObject[] things)
    {
        var table = new SceneObject("table");
        table.Add(new SceneObject("board") { At = new(0, -0.05f, 0) }).Add(new BoxCollider { Size = new(2, 0.1f, 2) });
        foreach (var thing in things)
            table.Add(thing);
        return table;
    }

    private static SceneObject Bowl()
    {
        var bowl = new SceneObject("bowl");
        bowl.Add(new MeshCollider { Mesh = Shapes.Bowl(0.2f, 0.15f, 0.01f) });
        return bowl;
    }

    private static Body Piece(SceneObject table, Mesh form, Vector3 at, Vector3 angles = default)
    {
        var piece = table.Add(new SceneObject("piece") { At = at, Angles = angles });
        piece.Add(new MeshCollider { Mesh = form });
        return piece.Add(new Body());
    }

    private static List<Body> Pieces(SceneObject table, int count)
    {
        Mesh[] forms =
        [
            Shapes.Box(new(0.03f, 0.02f, 0.03f)),
            Shapes.Box(new(0.06f, 0.012f, 0.012f)),
            Shapes.Ball(0.014f),
        ];
        return
        [
            .. Enumerable
                .Range(0, count)
                .Select(i =>
                    Piece(
                        table,
                        forms[i % 3],
                        new(i % 5 * 0.045f - 0.09f, 0.2f + i / 25 * 0.05f, i / 5 % 5 * 0.045f - 0.09f),
                        new(i * 37, i * 71, i * 13)
                    )
                ),
        ];
    }

    private static bool Lies(Body piece, SceneObject bowl)
    {
        var at = piece.Object.WorldAt - bowl.WorldAt;
        return at.Y is > 0.01f and < 0.2f && MathF.Sqrt(at.X * at.X + at.Z * at.Z) < 0.2f;
    }

    /// <summary>They don't sink into its wall, lie still for good, and go where it goes.</summary>
    [Theory]
    [InlineData(100, false)]
    [InlineData(15, true)]
    public void PiecesComeToRestInABowlThatThenCarriesThem(int count, bool hasBody)
    {
        var bowl = Bowl();
        if (hasBody)
            bowl.Add(new Body { IsHeld = true });
        var table = Table(bowl);
        var pieces = Pieces(table, count);
        using var play = new Playthrough(table);

        play.Until(() => pieces.TrueForAll(piece => piece.IsResting), atMost: 3);
        var lying = pieces[^1].Object.At;
        play.Wait(1);
        Assert.Equal(lying, pieces[^1].Object.At);

        bowl.MoveTo(new Vector3(0.6f, 0.1f, 0), 0.7f, Ease.InOutSine);
        play.Wait(1);
        Assert.All(pieces, piece => Assert.True(Lies(piece, bowl)));
    }

    [Fact]
    public void FoodBelowAPlateStaysWhereItLies()
    {
        var plate = new SceneObject("plate");
        plate.Add(Bowl());
        var table = Table(plate);
        var pieces = Pieces(plate, 10);
        using var play = new Playthrough(table);
        play.Until(() => pieces.TrueForAll(piece => piece.IsResting), atMost: 3);

        var lying = pieces.ConvertAll(piece => piece.Object.At);
        plate.MoveTo(new Pose(new(0.6f, 0.2f, 0), World.Turn(new(0, 90, 0)), Vector3.One), 0.5f);
        play.Wait(1);
        Assert.All(
            pieces.Zip(lying),
            both => Assert.InRange(Vector3.Distance(both.First.Object.At, both.Second), 0, 0.002f)
        );
    }

    [Fact]
    public void EachPartOfAKnifeFeelsWhatItTouches()
    {
        var lines = new List<string>();
        var knife = new SceneObject("knife") { At = new(0, 0.3f, 0) };
        knife.Add(new BoxCollider { Size = new(0.1f, 0.02f, 0.02f) });
        var blade = knife
            .Add(new SceneObject("blade") { At = new(0, -0.1f, 0) })
            .Add(new BoxCollider { Size = new(0.08f) });
        blade.Entered += other => lines.Add($"blade meets {other.Object}");
        knife.Get<Collider>()!.Entered += other => lines.Add($"handle meets {other.Object}");
        knife.Add(new Body());
        using var play = new Playthrough(Table(knife));
        play.Wait(0.5f);
        Assert.Equal("blade meets board", lines.Distinct().Single());
    }

    [Fact]
    public void AnEggIsCarriedLetGoAndFallsFromTheTray()
    {
        var lines = new List<string>();
        var tray = new SceneObject("tray") { At = new(0, 0.3f, 0) };
        tray.Add(new BoxCollider { Size = new(0.3f, 0.02f, 0.3f) }).Entered += other =>
            lines.Add($"tray meets {other.Object}");
        var steam = new SceneObject("steam") { At = new(0.4f, 0.5f, 0) };
        steam.Add(new BallCollider { Radius = 0.1f, IsZone = true });
        var table = Table(tray, steam);
        var egg = Piece(table, Shapes.Ball(0.03f), new(0.8f, 0.5f, 0));
        egg.IsHeld = true;
        egg.Entered += other => lines.Add($"egg meets {other.Object}");

        using var play = new Playthrough(table);
        play.Run(Story());
        play.Until(() => lines.Contains("end"), atMost: 10);
        Assert.Equal(
            ["egg meets steam", "let go", "tray meets piece", "egg meets tray", "tray gone", "egg meets board", "end"],
            lines
        );

        Routine Story()
        {
            yield return egg.Object.MoveTo(new Vector3(0, 0.5f, 0), 0.5f);
            lines.Add("let go");
            egg.IsHeld = false;
            yield return Wait.Until(() => egg.IsResting);
            Assert.InRange(Vector3.Distance(egg.Object.At, new(0, 0.34f, 0)), 0, 0.005f);
            lines.Add("tray gone");
            tray.IsOn = false;
            yield return Wait.Seconds(1);
            lines.Add("end");
        }
    }

    /// <summary>A bowl that went by while all food was held doesn't sweep it away afterwards.</summary>
    [Fact]
    public void WhatWasMovedBeforePushesNothing()
    {
        var bowl = new SceneObject("bowl") { At = new(-0.1f, 0.06f, 0) };
        bowl.Add(new BoxCollider { Size = new(0.05f) });
        bowl.Add(new Body { IsHeld = true });
        var table = Table(bowl);
        var egg = Piece(table, Shapes.Ball(0.03f), new(0, 0.06f, 0));
        egg.IsHeld = true;
        using var play = new Playthrough(table);
        play.Wait(0.1f);
        bowl.At = new(0.1f, 0.06f, 0);
        play.Wait(0.1f);
        egg.IsHeld = false;
        play.Wait(0.5f);
        Assert.InRange(egg.Object.At.X, -0.01f, 0.01f);
    }

    public static TheoryData<Collider> Forms =>
        [
            new BallCollider { Radius = 0.03f },
            new CapsuleCollider { Radius = 0.02f, Height = 0.06f },
            new BoxCollider { Size = new(0.06f) },
            new MeshCollider { Mesh = Shapes.Ball(0.03f) },
        ];

    [Theory]
    [MemberData(nameof(Forms))]
    public void FoodMayAppearOutOfNothing(Collider form)
    {
        var table = Table();
        var egg = table.Add(new SceneObject("egg") { At = new(0, 0.1f, 0), Scale = Vector3.Zero });
        egg.Add(form);
        egg.Add(new Body());
        using var play = new Playthrough(table);
        egg.ScaleTo(1, 0.5f);
        play.Wait(1.5f);
        Assert.InRange(egg.At.Y, 0.019f, 0.031f);
    }

    /// <summary>With 60 pictures and 50 steps a second every sixth picture would show nothing new.</summary>
    [Fact]
    public void FallingFoodIsDrawnBetweenItsSteps()
    {
        var table = Table();
        var egg = Piece(table, Shapes.Ball(0.03f), new(0, 1, 0));
        using var play = new Playthrough(table);
        play.Wait(0.1f);

        var seen = new List<float>();
        for (int i = 0; i < 12; i++)
        {
            play.Game.Frame(1 / 60f, () => seen.Add(egg.Object.At.Y));
            Assert.True(egg.Object.At.Y <= seen[^1]); // the game knows the newest place
        }
        for (int i = 1; i < 12; i++)
            Assert.InRange(seen[i - 1] - seen[i], 0.01f, 0.06f);
    }

    [Fact]
    public void ARopeHangsFromItsHook()
    {
        var table = Table();
        var last = table.Add(new SceneObject("hook") { At = new(0, 1, 0) });
        last.Add(new Body { IsHeld = true });
        for (int i = 0; i < 10; i++)
        {
            var link = table.Add(new SceneObject($"link {i}") { At = new(0.05f * i + 0.025f, 1, 0) });
            link.Add(new CapsuleCollider { Radius = 0.01f, Height = 0.04f });
            link.Add(new Body { Mass = 0.1f });
            var anchor = new Vector3(-0.025f, 0, 0);
            link.Add(
                i % 2 == 0
                    ? new Hinge
                    {
                        To = last.Get<Body>(),
                        Anchor = anchor,
                        Axis = Vector3.UnitZ,
                    }
                    : (Component)new BallJoint { To = last.Get<Body>(), Anchor = anchor }
            );
            last = link;
        }
        using var play = new Playthrough(table);
        play.Wait(5);
        Assert.InRange(last.At.Y, 0.52f, 0.7f); // half a metre long, and it still swings a little
        Assert.InRange(Vector3.Distance(table["link 0"].At, new(0, 1, 0)), 0.02f, 0.03f);
    }
}
