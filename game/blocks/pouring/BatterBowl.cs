namespace Kitchen.Blocks.Pouring;

/// <summary>It leans until its batter reaches the lip, and pours from there. The batter in it stays level.</summary>
internal sealed class BatterBowl
{
    private const float Size = 1.05f;

    // inside it is a part of a ball
    private const float Radius = 0.084f;
    private const float Surface = 0.079f; // radius of the batter's model
    private const float Full = 0.022f; // so far the batter stands below the ball's middle
    private const float Empty = 0.07f;
    private const float Over = 9; // degrees that it leans farther, or nothing would run over the lip
    private static readonly Vector3 middle = new Vector3(0, 0.09f, 0) * Size,
        lip = new Vector3(0.094f, 0.083f, 0) * Size,
        pouringLip = new(0.125f, 0.05f, 0);

    private const float StreamWidth = 1.3f;
    private const float Splashes = 0.375f; // so far below the lip, if a whole stream falls

    public required Colour Batter { get; init; }
    public required float Facing { get; init; } // degrees: 0 pours to the child's left, -90 towards the child
    public required float Falls { get; init; } // length of the stream, as a share of its model
    public int Times { get; init; } = 1; // then the last of the batter has gone

    // seconds; batter flows in between
    public required float Flows { get; init; }
    public required float Ends { get; init; }
    public required float PourTime { get; init; } // all in all

    private int done;
    private SceneObject vessel = null!,
        batter = null!,
        tongue = null!,
        stream = null!,
        splash = null!;

    /// <summary>`below`: is on while batter falls there.</summary>
    public void Place(SceneObject bowl, SceneObject below)
    {
        var facing = bowl.Add(new SceneObject("facing") { Turn = World.Turn(new(0, Facing, 0)) });
        vessel = facing.Add("vessel");
        var model = vessel.Add(Art.Place("batter_bowl"));
        model.Pose = new(default, World.Turn(new(0, 180, 0)), new(Size));
        batter = facing.Add(model["batter_bowl_batter"]);
        tongue = model.Add(Art.Place("batter_tongue"));
        stream = facing.Add(Art.Place("saucepan/saucepan_stream"));
        stream.Get<Renderer>()!.Material.Colour = Batter;
        (stream.At, stream.Turn) = (pouringLip, World.Turn(new(0, 180, 0)));
        splash = facing.Add(below);
        splash.At = pouringLip - new Vector3(0, Falls * Splashes, 0);
        Show(0);
    }

    /// <summary>It pours. `time`: seconds since it began to lean.</summary>
    public Clip Pour(string name) => new(name, PourTime, (_, time) => Show(time));

    /// <summary>What it has poured is gone.</summary>
    public void HasPoured() => done++;

    private void Show(float time)
    {
        float gone = (done + Math.Clamp((time - Flows) / (Ends - Flows), 0, 1)) / Times,
            depth = float.Lerp(Full, Empty, gone),
            tipped = Ease.InOutSine.At(time / Flows) - Ease.InOutSine.At((time - Ends) / (PourTime - Ends)),
            lean = float.RadiansToDegrees(MathF.Asin(depth / Radius)) + Over;

        vessel.Turn = World.Turn(new(0, 0, -lean * tipped));
        vessel.At = Vector3.Lerp(lip, pouringLip, tipped) - Vector3.Transform(lip, vessel.Turn);
        batter.At = vessel.At + Vector3.Transform(middle, vessel.Turn) - new Vector3(0, depth * Size, 0);
        float wide = MathF.Sqrt(Radius * Radius - depth * depth) / Surface * Size;
        batter.Scale = new(wide, 1, wide);

        splash.IsOn = time >= Flows;
        float thick = StreamWidth * Math.Clamp(Math.Min((time - Flows) / 0.15f, (Ends - time) / 0.2f), 0, 1);
        tongue.Scale = new(1, 1, Math.Min(thick, 1));
        tongue.IsOn = thick > 0;
        stream.Scale = new(thick, Falls * Math.Clamp((time - Flows) / 0.2f, 0, 1), thick);
    }
}
