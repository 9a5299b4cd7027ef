using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Freeze;

/// <summary>They open on the glass one after the other, from its edge inwards, and leave the middle clear.</summary>
public sealed class FrostFlowers : Component
{
    private const int Count = 18;
    private const float Opening = 0.2f; // of the progress, for each
    private const float Smallest = 0.055f;
    private const float Larger = 0.02f; // each next kind

    private static readonly Vector2 glass = new(0.205f, 0.19f); // half of it

    public required Freezer Freezer { get; init; }

    private float shown = -1;

    protected override void Created()
    {
        for (int i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            float toEdge = 1 / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)) * (1 - 0.16f * (i % 2));
            var flower = Object.Add("flower", new(cos * toEdge * glass.X, 0, sin * toEdge * glass.Y));
            flower.Add(FlatPicture.Create("icons/fx/snowflake", turned: i));
        }
    }

    protected override void Update()
    {
        if (shown == Freezer.Progress)
            return;
        shown = Freezer.Progress;
        for (int i = 0; i < Count; i++)
        {
            float begins = i * 7 % Count * (1 - Opening) / Count;
            float open = Ease.OutBack.At(Math.Clamp((shown - begins) / Opening, 0, 1));
            Object.Children[i].Scale = new(open * (Smallest + Larger * (i % 3)));
            Object.Children[i].IsOn = open > 0;
        }
    }
}
