namespace Kitchen.Stages.Wok;

/// <summary>Food in the pan that changes under the spatula, the farther that is led over it the more. Left alone it takes its time.</summary>
internal sealed class Stroked : Component
{
    private const float Reach = 0.17f; // of the spatula
    private const float Slowness = 0.4f; // seconds until a change is seen
    private const float Noticed = 0.004f;

    public required Action<float> Show { get; init; } // from 0 to 1
    public required float Way { get; init; } // of the spatula, until it is done
    public required float Alone { get; init; } // seconds, without

    private DragPan? finger;
    private Vector3 last;
    private float done,
        seen,
        shown;

    protected override void Created() => Show(0);

    /// <summary>Such a share of it at once, as when food is turned over.</summary>
    public void Add(float share) => done = Math.Min(done + share, 1);

    protected override void Update()
    {
        if (shown == 1 || Object.GetAbove<StirFryFoodCooking>() == null)
            return;
        finger = finger.Alive() ?? Scene.First<DragPan>()!;
        var tool = finger.colliderObj;
        if (tool.IsOn && last != default && Vector3.Distance(tool.WorldAt, Object.WorldAt) < Reach)
            Add(Vector3.Distance(tool.WorldAt, last) / Way);
        last = tool.IsOn ? tool.WorldAt : default;
        Add(Time.Delta / Alone);

        seen = float.Lerp(seen, done, Math.Min(Time.Delta / Slowness, 1));
        if (done == 1 && seen > 1 - Noticed)
            seen = 1;
        if (seen - shown < Noticed && seen < 1)
            return;
        Show(shown = seen);
    }
}
