namespace Kitchen.Stages.Wok;

/// <summary>A bowl with loose pieces that slide into the pan: cashews, spring onion.</summary>
public sealed class DragCondiment3 : WokCondiment
{
    private const float FlyTime = 0.3f;
    private const float Angle = -120;

    // seconds
    private const float TiltTime = 1;
    private const float PourTime = 1.5f; // from when the bowl begins to tilt until it stands up
    private const float FirstFalls = 0.35f;
    private const float FallTime = 0.15f;

    public List<SceneObject> foodObjList { get; } = [];

    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (Object.Children is [var bowl, ..] && bowl.Find("food") is { } food)
            foodObjList.AddRange(food.Children);
    }

    protected override void DragBegin(SceneObject obj)
    {
        if (isDragOver)
        {
            isDrag = false;
            return;
        }
        base.DragBegin(obj);
        foreach (var piece in foodObjList)
            piece.Get<Body>()?.IsHeld = true;
    }

    protected override Routine Over()
    {
        yield return Object.MoveTo(pourPos, FlyTime);
        BeginPouring();
        Run(TipOver());
        yield return Wait.Seconds(PourTime);
        yield return Object.TurnWorldTo(startQua, TiltTime);
        yield return Run(Rise());
    }

    private Routine TipOver()
    {
        var falling = Run(LetFall());
        yield return Tilt(Angle, TiltTime);
        yield return falling;
        MoveFood();
    }

    /// <summary>One after the other slips over the rim as the bowl leans further.</summary>
    private Routine LetFall()
    {
        yield return Wait.Seconds(FirstFalls);
        After(FallTime, () => Scene.HearFall());
        float pause = (TiltTime - FirstFalls) / (foodObjList.Count + 1),
            start = Time.Now;
        for (int fallen = 0; fallen < foodObjList.Count; )
        {
            for (; fallen < foodObjList.Count && fallen * pause <= Time.Now - start; fallen++)
            {
                var piece = foodObjList[fallen];
                piece.MoveUnder(null);
                (piece.Get<Body>() ?? piece.Add<Body>()).IsHeld = false;
            }
            yield return null;
        }
    }

    private void MoveFood()
    {
        foreach (var piece in foodObjList)
        {
            piece.SetLayer(Standing, below: true);
            piece.DropInto(foodIndex.foodParent);
        }
    }
}
