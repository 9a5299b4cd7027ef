using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Boiling;

/// <summary>The pot with its water. It can be stirred with a spoon.</summary>
public sealed class BoilingPot : Component
{
    public required Collider dropCollider { get; init; }
    public required StirFryWater water { get; init; }
    public required TourObj tour { get; init; }

    public float StirProgress { get; private set; }

    private BoilingPotStirer stirer = null!;

    protected override void FirstFrame() => stirer = Object.Get<BoilingPotStirer>()!;

    public void Stir(SceneObject progressPos)
    {
        StirProgress = 0;
        tour.StartTour();
        stirer.Stir(
            () =>
            {
                StirProgress = 1;
                tour.StopTour();
            },
            progressPos
        );
    }

    protected override void Update()
    {
        if (!stirer.IsStiring)
            return;
        StirProgress = stirer.StirProgress;
        if (Pointer.IsDown)
            tour.Suppress();
    }
}
