using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>
/// What has been rubbed into the rice is seen: first it takes on the egg's colour, then egg sticks out of it, then it comes
/// loose with all its vegetables, at last soy sauce spreads from where it falls, and is stirred in.
/// </summary>
public sealed class RiceLook : Component
{
    private const float PopTime = 0.35f;
    private const float Smaller = 0.8f;
    private static readonly float[] from = [0, 1, 1.45f]; // what has gone in when each model shows

    private const float Soy = 2;
    private const float SpreadTime = 2; // seconds
    private const float Noticed = 0.02f;

    public required Renderer Ball { get; init; } // it knows how much has gone in
    public required SceneObject[] Models { get; init; }
    public required Particles Crumbs { get; init; }

    private SoyStain stain = null!;
    private Vector2 stained; // how far it has spread, and how well it is mixed
    private bool isSoaking;
    private float spread;
    private int shown;

    protected override void FirstFrame()
    {
        var loose = Models[^1].Get<Renderer>()!;
        stain = new(
            loose.OwnMesh,
            Enumerable.Range(0, loose.Materials.Count).Where(slot => loose.Materials[slot].Name.StartsWith("soft"))
        );
    }

    /// <summary>Soy sauce has fallen into its middle.</summary>
    public void Soak() => isSoaking = true;

    protected override void AfterUpdate()
    {
        float degree = Ball.Material.GetNumber(LookValue.Degree);
        int model = shown;
        while (model + 1 < from.Length && degree >= from[model + 1])
            model++;
        if (model > shown)
            Show(model);
        if (isSoaking)
            Stain(Math.Clamp(degree - Soy, 0, 1));
    }

    private void Stain(float mixed)
    {
        spread = Math.Min(spread + Time.Delta / SpreadTime, 1);
        var now = new Vector2(spread, mixed);
        if (Vector2.Distance(now, stained) < Noticed)
            return;
        stained = now;
        stain.Show(spread, mixed);
    }

    private void Show(int model)
    {
        Models[shown].IsOn = false;
        var rice = Models[shown = model];
        rice.IsOn = true;
        rice.Scale = new(Smaller);
        rice.ScaleTo(1, PopTime, Ease.OutBack);
        Crumbs.Play();
        AudioManager.Play(Sfx.RiceComesLoose, AudioPlayMode.Multiple);
    }
}
