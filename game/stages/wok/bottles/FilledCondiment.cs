using Kitchen.Blocks.Progress;

namespace Kitchen.Stages.Wok;

/// <summary>Loose things lie in it: held while it is carried, free when it pours. Meanwhile the cooking bar rests.</summary>
public abstract class FilledCondiment : WokCondiment
{
    private readonly List<Body> contents = [];

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Object.AllBelow(contents);
    }

    protected override void DragBegin(SceneObject obj)
    {
        if (!isDragOver)
            Hold(true);
        base.DragBegin(obj);
    }

    protected void Release() => Hold(false);

    private void Hold(bool isHeld)
    {
        ProgressBar.Instance?.SetSpeed(isHeld ? 0 : 1);
        foreach (var body in contents)
            body.IsHeld = isHeld;
    }
}
