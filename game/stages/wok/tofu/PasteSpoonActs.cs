namespace Kitchen.Stages.Wok;

/// <summary>How the spoon with bean paste moves: it takes some out of its jar, and turns over above the pan.</summary>
internal sealed class PasteSpoonActs(SceneObject spoon, SceneObject paste)
{
    // seconds
    private const float ScoopTime = 0.35f;
    private const float DropTime = 2;
    private const float Tips = 0.3f; // from the drop's beginning, until the spoon is tipped
    private const float Angle = 130; // degrees

    private readonly Pose rest = spoon.Pose;

    public AnimatorStates States() =>
        new AnimatorStates()
            .Add(new Clip("Restart", 0.1f, (_, _) => Show(0, 0)))
            .Add("scoop", ScoopTime, part => Show(Ease.OutBack.At(part), 0))
            .Add(new Clip("drop", DropTime, (_, time) => Drop(time)).At(Tips, nameof(DragCondiment4.OnDoubanjiangDrop)))
            .Go(null, "scoop", trigger: "Play")
            .Go(null, "drop", trigger: "PutDown");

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
