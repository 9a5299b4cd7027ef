using Kitchen.Blocks.Food;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>The egg sheet is pushed about the pan. It tears three times, each time pieces come off, and at last nothing is left of it.</summary>
public sealed class EggTearing : BaseDrag, IstirFryInterface
{
    private const float MoreRoom = 0.03f; // the smaller the sheet, the farther it goes

    public required SceneObject guide { get; init; }
    public required SceneObject eggShardContainer { get; init; }
    public float guideReappearTime { get; init; } = 3;
    public float dragGap { get; set; } = 0.1f;
    public int stageCount { get; set; } = 3;
    public float stageDuration { get; init; } = 2; // seconds of moving

    public float dragTime { get; private set; }
    public int curStage { get; private set; }

    private InvisibleBounds bounds = null!;
    private Action? completeAction;
    private Vector3 lastPosi,
        originScale;
    private int numShardsPerStage;
    private float guideTime;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        stageCount = Math.Max(stageCount, 1);
        numShardsPerStage = eggShardContainer.Children.Count / stageCount;
        FFU.Shuffle(eggShardContainer);
        IsOn = false;
    }

    public void StartSteps(Action OnComplete)
    {
        IsOn = true;
        completeAction = OnComplete;
        bounds = Scene.First<InvisibleBounds>()!;
        originScale = Object.Scale;
        (guide.IsOn, guideTime) = (true, 0);
        Object.Add(new HeldStill { Voice = Lines.MixItUp });
        Pointer.BeginAnew(); // some stir already
    }

    protected override void Update()
    {
        base.Update();
        if (isDrag || guideTime >= guideReappearTime)
            return;
        guideTime += Time.Delta;
        if (guideTime >= guideReappearTime)
            guide.IsOn = true;
    }

    protected override void DragBegin(SceneObject obj)
    {
        (guide.IsOn, guideTime) = (false, 0);
        Sounds.Take();
    }

    protected override void OnDraging(Vector3 posi)
    {
        posi = bounds.Clamp(AtOwnHeight(posi + offset), dragGap); // to the finger, wherever that took hold of it
        if (posi.IsNear(lastPosi))
            return;
        dragTime += Time.Delta;
        Object.WorldAt = lastPosi = posi;
        CheckDragStages();
    }

    public void CheckDragStages()
    {
        if (dragTime < (curStage + 1) * stageDuration)
            return;
        curStage++;
        bool isLast = curStage == stageCount;
        Release(
            isLast ? eggShardContainer.Children.Count : Math.Min(numShardsPerStage, eggShardContainer.Children.Count)
        );
        Object.Scale = originScale * (stageCount - curStage) / stageCount;
        dragGap -= MoreRoom;
        AudioManager.Play(Sfx.EggTears, AudioPlayMode.Multiple);
        if (!isLast)
            return;
        completeAction?.Invoke();
        dragTarget.Destroy(); // else it would lie over what comes next
        Object.Destroy();
    }

    private void Release(int pieces)
    {
        var pan = Object.GetAbove<StirFryEggControl>()!.foodParent;
        for (; pieces > 0; pieces--)
            eggShardContainer.Children[0].DropInto(pan);
    }
}
