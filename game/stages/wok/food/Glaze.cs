using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Wok;

/// <summary>Fried meat gets it in the hot pan: it turns darker and smoother by itself, and now and then it sparkles.</summary>
internal sealed class Glaze : Component
{
    // seconds, as all food
    private const float TotalTime = 9;
    private const float Differs = 1;
    private const int Sparkles = 3; // times, until it is done

    // of a round thing's light
    private const float Plump = 0.8f;
    private const float Ends = 3;

    public required Colour Fried { get; init; }
    public required Colour Done { get; init; }

    private Material look = null!;
    private Particles sparkle = null!;
    private int sparkled;
    private float seconds,
        part;

    protected override void Created()
    {
        var seen = Object.Get<Renderer>()!;
        look = seen.Material;
        Soften(seen.OwnMesh);
        var stars = Effects.Sparkles();
        (stars.Burst, stars.Size) = (5, (0.03f, 0.06f));
        sparkle = Effects.Over(Object, seen.OwnMesh.Bounds.Middle, stars);
        seconds = TotalTime + Chance.Real(-Differs, Differs);
        Show();
    }

    protected override void Update()
    {
        if (part == 1 || Object.GetAbove<StirFryFoodCooking>() == null)
            return;
        part = Math.Min(part + Time.Delta / seconds, 1);
        Show();
    }

    private void Show()
    {
        look.Set(LookValue.Coat1, Colour.Blend(Fried, Done, part));
        look.Set(LookValue.Browned, part);
        if ((int)(part * Sparkles) == sparkled)
            return;
        sparkled++;
        sparkle.Play();
    }

    /// <summary>What was cut straight has drawn itself together: light runs along it as along a round thing.</summary>
    private static void Soften(Mesh mesh)
    {
        var middle = mesh.Bounds.Middle;
        var half = mesh.Bounds.Size / 2;
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            ref var point = ref mesh.Vertices[i];
            var round = (point.At - middle) / (half * half) * new Vector3(1, 1, Ends);
            if (round != Vector3.Zero)
                point.Normal = Vector3.Normalize(Vector3.Lerp(point.Normal, Vector3.Normalize(round), Plump));
        }
        mesh.Changed();
    }
}
