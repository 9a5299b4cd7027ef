using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>A spoon that drops bean paste into the pan, in three portions. Its movement "PutDown" calls `OnDoubanjiangDrop`.</summary>
public sealed class DragCondiment4 : WokCondiment
{
    private const float FlyTime = 0.35f;
    private const float Larger = 1.3f;

    // seconds
    private const float Pause = 4 / 15f;
    private const float LastPause = 1;
    private const int Portions = 3;

    public required SceneObject doubanjiang { get; init; } // its children are the blobs

    private Animator? anim;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        anim = Object.Get<Animator>();
        doubanjiang.IsOn = false;
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        if (!isDragOver)
            anim.Alive()?.Trigger("Play");
    }

    protected override void PutBack()
    {
        anim.Alive()?.Play("Restart");
        base.PutBack();
    }

    protected override Routine Over()
    {
        Object.ScaleTo(Object.Scale.X * Larger, FlyTime);
        yield return Object.MoveTo(pourPos, FlyTime);
        Pour();
        anim.Alive()?.Trigger("PutDown");
    }

    public void OnDoubanjiangDrop() => Run(Drop());

    private Routine Drop()
    {
        doubanjiang.Shuffle();
        doubanjiang.SetLayer(Standing, below: true);
        doubanjiang.MoveUnder(foodIndex.foodParent);
        doubanjiang.Pose = Pose.None; // however large the spoon has become
        int each = doubanjiang.Children.Count / Portions;
        yield return Wait.Seconds(Pause);
        for (int portion = 1; portion <= Portions; portion++)
        {
            bool isLast = portion == Portions;
            for (int left = isLast ? doubanjiang.Children.Count : each; left > 0; left--)
            {
                var blob = doubanjiang.Children[0];
                blob.MoveUnder(foodIndex.foodParent.Parent);
                blob.IsOn = true;
            }
            AudioManager.Play(Sfx.Plop, AudioPlayMode.Multiple);
            yield return Wait.Seconds(isLast ? LastPause : Pause);
        }
        if (Object.Parent is { Children: [_, var jar, ..] })
            jar.MoveTo(jar.WorldAt - Vector3.UnitX, RiseTime);
        yield return Run(Rise());
    }
}
