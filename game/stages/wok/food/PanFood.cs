namespace Kitchen.Stages.Wok;

/// <summary>Loose food for the pan: so many pieces, each shown by the next of its models. `Kind` is what other food may take in.</summary>
public sealed record PanFood(string Kind, int Count, params string[] Models)
{
    public float Size { get; init; } = 1;

    /// <summary>Its tint at first. Such food turns into its other tint, all else browns.</summary>
    public Colour? Raw { get; init; }
    public Colour Done { get; init; } = Colour.White;

    public bool Browns { get; init; } = true; // what swims in a sauce doesn't
    public bool CooksThrough { get; init; } // cut faces change, too
    public bool IsLong { get; init; } // it lies side by side
    public bool IsFlat { get; init; } // it lies down, where its face is seen
    public Colour? Crust { get; init; } // covers it bit by bit, where toasted spots would leave it pink
    public Colour? Fried { get; init; } // it comes in this colour from the stage before
    public Colour? Glazed { get; init; } // and gets this one under the spatula, and shines

    /// <summary>Its pieces are cut from the whole vegetable, as on the board.</summary>
    public Slices? Cut { get; init; }
    public int Wholes { get; init; } = 1; // so many of them

    /// <summary>Reads the models and cuts what has to be cut: later nobody waits for it.</summary>
    internal void Prepare(CutAhead cuts)
    {
        if (Cut != null)
            cuts.Cut(Cut, Count, Wholes);
        else
            foreach (string model in Models)
                Art.Place(Path(model));
    }

    /// <summary>New pieces below a thing that is in the scene.</summary>
    internal List<SceneObject> Make(SceneObject parent)
    {
        var pieces =
            Cut?.Take(Count, Wholes, parent)
            ?? [.. Enumerable.Range(0, Count).Select(i => parent.Add(Art.Place(Path(Models[i % Models.Length]))))];
        foreach (var piece in pieces)
        {
            piece.Pose = Pose.None with { Scale = new(Size) };
            piece.AsFood(Kind);
            var look = piece.Get<Renderer>()!.Material;
            if (!Browns || Raw != null)
                look.Set(LookValue.Coat1, Colour.Clear); // instead of toasted spots
            if (Crust is { } crust)
                look.Set(LookValue.Coat1, crust);
            look.Colour = Raw ?? Done;
            if (Fried is { } brown)
            {
                look.Set(LookValue.Coat1, brown);
                look.Set(LookValue.Degree, 1f);
                piece.Add(new StirFryFoodColorChange { IsOn = false }); // nor does it start anew
                if (Glazed is { } glaze)
                    piece.Add(new Glaze { Fried = brown, Done = glaze });
            }
            if (CooksThrough)
                piece.Add<CooksThrough>();
            if (IsFlat)
                piece.Add<FallsFlat>();
            if (Raw is { } raw)
                piece.Add(new Blush { Raw = raw, Done = Done });
        }
        return pieces;
    }

    /// <summary>Most files hold just the one thing that they are named after.</summary>
    private static string Path(string model) => model.Contains('/') ? model : $"{model}/{model}";
}

internal static class FoodPieces
{
    // a thing that is this much longer than wide doesn't roll
    private const float Longish = 1.5f;
    private const float Snug = 0.92f; // of its size counts when pieces meet

    /// <summary>It can be cooked, and hops about. Round things roll, flat and long ones lie.</summary>
    public static SceneObject AsFood(this SceneObject piece, string kind)
    {
        var seen = piece.Get<Renderer>()!;
        seen.SetLook(Material.Food);
        var (middle, size) = (seen.Mesh.Bounds.Middle, seen.Mesh.Bounds.Size);
        float longest = Math.Max(size.X, Math.Max(size.Y, size.Z)),
            shortest = Math.Min(size.X, Math.Min(size.Y, size.Z));
        if (longest < shortest * Longish)
            piece.Add(new BallCollider { Middle = middle, Radius = (longest + shortest) / 4 * Snug });
        else
            piece.Add(new BoxCollider { Middle = middle, Size = size * Snug });
        piece.Add(new StirFrySpecialTag { tags = [kind] });
        return piece;
    }
}

/// <summary>Food that has another colour when it is raw, such as grey shrimps, and loses it as it cooks.</summary>
internal sealed class Blush : Component
{
    private const float Ready = 0.99f;

    public required Colour Raw { get; init; }
    public required Colour Done { get; init; }

    private Material look = null!;
    private float shown = -1;

    protected override void Created() => look = Object.Get<Renderer>()!.Material;

    protected override void Update()
    {
        float degree = look.GetNumber(LookValue.Degree);
        if (degree == shown || shown >= Ready)
            return;
        shown = degree;
        look.Colour = Colour.Blend(Raw, Done, degree / Ready);
    }
}
