using Kitchen.Blocks.Food;
using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>Hot fat, water or sauce leaps up when food lands in it, fresh from a dish or back from the air.</summary>
public sealed class Splutter : Component
{
    // seconds
    private const float FlyTime = 0.5f; // of tossed food
    private const float FallTime = 0.25f; // of food that a finger has let go
    private const float Pause = 0.5f; // pieces often come one by one

    public required SceneObject Food { get; init; }
    public required StirFryWater Water { get; init; }

    private StirFryFireButton knob = null!;
    private Particles drops = null!;
    private Colour fat;
    private int pieces;
    private float last = float.NegativeInfinity;

    protected override void Created() => this.Hear(GNotify.Messages.STF_PAN_ROLL, () => After(FlyTime, Leap));

    protected override void FirstFrame()
    {
        knob = Scene.First<StirFryFireButton>()!;
        drops = Object.Get<Particles>()!;
        fat = drops.From;
    }

    protected override void Update()
    {
        if (Food.Children.Count > pieces)
            After(FallTime, Leap);
        pieces = Food.Children.Count;
    }

    private void Leap()
    {
        if (!knob.IsFireOn || pieces == 0 || Time.Now - last < Pause)
            return;
        last = Time.Now;
        drops.From = drops.To = Water.Drops ?? fat;
        drops.Play();
    }
}
