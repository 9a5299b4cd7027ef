using Kitchen.Blocks.Condiments;

namespace Kitchen.Stages.Barbecue;

/// <summary>What comes out of a bottle stays on the food below its mouth.</summary>
internal sealed class Strews : Component
{
    private const float Pause = 0.08f; // seconds between two grains
    private const float GrainSize = 0.75f;
    private const int Looks = 4; // the nearest of so many pieces gets the next one

    public required Colour Colour { get; init; }
    public required SceneObject Skewers { get; init; }

    private SceneObject mouth = null!;
    private bool pours;
    private float wait;

    protected override void FirstFrame()
    {
        mouth = Object.FindBelow("content")!;
        var bottle = Object.Get<CondimentV2Base>()!;
        bottle.PourState += (_, state) => pours = state.Pour;
        bottle.OnDragEnd += (_, _) => pours = false;
    }

    protected override void Update()
    {
        if (!pours || (wait -= Time.Delta) > 0)
            return;
        wait = Pause;
        Renderer? nearest = null;
        float least = float.MaxValue;
        for (int i = 0; i < Looks && Skewers.Children.Count > 0; i++)
        {
            var piece = Chance.Of(Chance.Of(Skewers.Children).Children);
            float far = Vector3.DistanceSquared(piece.WorldAt, mouth.WorldAt);
            if (far < least)
                (nearest, least) = (piece.Get<Renderer>(), far);
        }
        if (nearest != null)
            Sprinkles.LayOn(nearest, Colour, GrainSize);
    }
}
