using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>
/// What has been rubbed into the rice is seen: first it takes on the egg's colour, then egg sticks out of it, then it comes
/// loose with all its vegetables, at last soy sauce spreads from grain to grain.
/// </summary>
public sealed class RiceLook : Component
{
    private const float PopTime = 0.35f;
    private const float Smaller = 0.8f;
    private static readonly float[] from = [0, 1, 1.45f]; // what has gone in when each model shows

    // shares that it covers once it is poured, and at last: some grains stay light
    private const float Soy = 2;
    private const float FirstDrops = 0.25f;
    private const float AllIn = 0.78f;
    private static readonly Colour soy = Colour.Hex(0xF7AE2E, 0.5f);

    public required Renderer Ball { get; init; } // it knows how much has gone in
    public required SceneObject[] Models { get; init; }
    public required Particles Crumbs { get; init; }

    private readonly List<Material> grains = []; // of the loose rice; egg and vegetables keep their colours
    private int shown;

    protected override void FirstFrame()
    {
        var loose = Models[^1].Get<Renderer>()!;
        for (int slot = 0; slot < loose.Materials.Count; slot++)
        {
            if (!loose.Materials[slot].Name.StartsWith("soft"))
                continue;
            var grain = new Material("glazed");
            grain.Set(LookValue.Coat1, soy);
            loose.SetMaterial(grain, slot);
            grains.Add(grain);
        }
    }

    protected override void AfterUpdate()
    {
        float degree = Ball.Material.GetNumber(LookValue.Degree);
        int model = Array.FindLastIndex(from, one => degree >= one);
        if (model > shown)
            Show(model);
        if (degree < Soy)
            return;
        foreach (var grain in grains)
            grain.Set(LookValue.Degree, float.Lerp(FirstDrops, AllIn, degree - Soy));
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
