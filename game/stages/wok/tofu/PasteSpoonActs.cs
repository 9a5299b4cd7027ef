namespace Kitchen.Stages.Wok;

/// <summary>How the spoon with bean paste moves: it takes some out of its jar, and turns over above the pan.</summary>
internal sealed class PasteSpoonActs(SceneObject spoon, SceneObject paste)
{
    // seconds; the paste falls in three portions
    private const float ScoopTime = 0.35f;
    private const float DropTime = 2;
    private const float Tips = 0.3f;
    private const float Angle = 130;

    private readonly Pose rest = spoon.Pose;

    public AnimatorStates States() =>
        new AnimatorStates()
            .Add(new("Restart", new("rest", 0.1f, (_, _) => Show(0, 0))))
            .Add(new("scoop", new("scoop", ScoopTime, (_, time) => Show(Ease.OutBack.At(time / ScoopTime), 0))))
            .Add(
                new(
                    "drop",
                    new Clip("drop", DropTime, (_, time) => Drop(time)).At(
                        Tips,
                        nameof(DragCondiment4.OnDoubanjiangDrop)
                    )
                )
            )
            .Go(new(null, "scoop") { Trigger = "Play", Fade = 0 })
            .Go(new(null, "drop") { Trigger = "PutDown", Fade = 0 });

    private void Show(float load, float angle)
    {
        paste.Scale = new(load);
        spoon.Turn = World.Turn(new(0, 0, angle)) * rest.Turn;
    }

    private void Drop(float time)
    {
        float tip = Ease.InOutSine.At(time / Tips) - Ease.InOutSine.At((time - 1.5f) / 0.4f);
        Show(1 - Ease.InQuad.At((time - Tips) / 0.9f), -Angle * tip);
    }
}
