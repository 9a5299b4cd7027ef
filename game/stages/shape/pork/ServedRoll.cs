namespace Kitchen.Stages.Shape;

/// <summary>A roll that is cut on the plate and stands there as two halves. A little cloud hides the cut.</summary>
internal sealed class ServedRoll : Component
{
    private const string Chop = "audio/sfx/CJ03_02_01";
    private const float Rises = 0.25f; // seconds

    public required Func<int, SceneObject> Halves { get; init; }
    public required Particles Cloud { get; init; }

    public void Serve(int number)
    {
        AudioManager.Play(Chop, AudioPlayMode.Multiple);
        Cloud.Play();
        foreach (var part in Object.Children)
            part.IsOn = part == Cloud.Object;
        Object.Scale = Vector3.One;
        var halves = Object.Add(Halves(number));
        halves.Scale = new(0.6f);
        halves.ScaleTo(1, Rises, Ease.OutBack);
    }
}
