namespace Kitchen;

/// <summary>
/// What has been rubbed into the rice is seen: first it takes on the egg's colour, then egg sticks out of it, then it comes
/// loose with all its vegetables, at last soy sauce makes it darker.
/// </summary>
public sealed class RiceLook : Component
{
    private const string ComesLoose = "audio/sfx/CJ04_14";
    private const float PopTime = 0.35f, Smaller = 0.8f;
    private static readonly float[] from = [0, 1, 1.45f]; // what has gone in when each model shows
    private const float Soy = 2;
    private static readonly Colour soy = Colour.Hex(0xDDB184);

    public required Renderer Ball { get; init; } // it knows how much has gone in
    public required SceneObject[] Models { get; init; }
    public required Particles Crumbs { get; init; }

    private int shown;

    protected override void AfterUpdate()
    {
        float degree = Ball.Material.GetNumber("_Degree");
        int model = Array.FindLastIndex(from, one => degree >= one);
        if (model > shown) Show(model);
        if (degree <= Soy) return;
        foreach (var material in Models[shown].Get<Renderer>()!.Materials) material.Colour = Colour.Blend(Colour.White, soy, degree - Soy);
    }

    private void Show(int model)
    {
        Models[shown].IsOn = false;
        var rice = Models[shown = model];
        rice.IsOn = true;
        rice.Scale = new(Smaller);
        rice.ScaleTo(1, PopTime, Ease.OutBack);
        Crumbs.Play();
        AudioManager.Play(ComesLoose, AudioPlayMode.Multiple);
    }
}
