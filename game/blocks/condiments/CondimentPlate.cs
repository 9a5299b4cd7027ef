/*
 * Brings in a set of bottles and reports once they are finished. The first frame creates each
 * bottle in its slot and slides the whole tray in by xOffset; dragging is allowed only when that
 * slide ends. Each bottle's OnComplete raises completeCount, and when that equals the number of
 * bottles the tray calls the callback from StartSteps, slides back and destroys itself. StartSteps
 * must therefore run before the last bottle finishes, or nobody is told.
 */
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>A tray that brings bottles, each into its slot, and leaves when the last of them is done.</summary>
public class CondimentPlate : Component
{
    private const float SlideTime = 0.5f;

    public SceneObject? pourPoint { get; set; }
    public Collider? pourDetectionCollider { get; set; }
    public required Func<SceneObject>[] condimentTemplates { get; init; }
    public required SceneObject[] condimentPositions { get; init; }
    public float xOffset { get; init; } = 0.5f;

    public SceneObject[] condiments { get; private set; } = [];
    public int completeCount { get; private set; }

    private Action? onComplete;

    public virtual void StartSteps(Action OnComplete) => onComplete = OnComplete;

    protected override void FirstFrame()
    {
        if (condimentPositions.Length < condimentTemplates.Length)
        {
            Log.Error("调料瓶数量不能大于调料瓶位置信息数量.");
            return;
        }
        condiments = new SceneObject[condimentTemplates.Length];
        for (int i = 0; i < condiments.Length; i++)
            condiments[i] = Fill(condimentPositions[i], condimentTemplates[i]);

        var rest = Object.WorldAt;
        Object.WorldAt = rest - xOffset * Vector3.UnitX;
        Object
            .MoveTo(rest, SlideTime)
            .With(ended: () =>
            {
                foreach (var bottle in Object.AllBelow<ICondiment>())
                    bottle.CanDrag = true;
            });
        Sounds.Slide();
        // Needed where no event will come: Fill has already counted every bottle, or there are no
        // templates and 0 equals 0.
        if (completeCount == condiments.Length)
            AllPoured();
    }

    private SceneObject Fill(SceneObject slot, Func<SceneObject> template)
    {
        var bottle = Templates.Create(template);
        bottle.MoveUnder(slot, keepPlace: false);
        BannerComponent.SetRedPanel(bottle);
        if (bottle.GetBelow<ICondiment>() is { } condiment)
        {
            condiment.OnComplete += Condiment_OnComplete;
            condiment.CanDrag = false;
        }
        else
        {
            Log.Error($"{bottle.Name} pours nothing.");
            completeCount++; // nobody waits for it
        }
        if (pourDetectionCollider != null)
            bottle.GetBelow<ICondimentDrag>()?.SetPourPosition(pourDetectionCollider);
        if (pourPoint != null)
            bottle.GetBelow<ICondimentPour>()?.SetPourPosition(pourPoint.WorldAt);
        return bottle;
    }

    protected virtual void Condiment_OnComplete(object? sender, EventArgs args)
    {
        // The handler is removed after counting, so a bottle counts once even if it raises the
        // event again. With three bottles, one of them without ICondiment, the count runs 1, 2, 3.
        completeCount++;
        ((ICondiment)sender!).OnComplete -= Condiment_OnComplete;
        if (completeCount == condiments.Length)
            AllPoured();
    }

    private void AllPoured()
    {
        // The callback runs before the slide out starts, so the tray still exists at that moment.
        onComplete?.Invoke();
        Object.MoveTo(Object.WorldAt - xOffset * Vector3.UnitX, SlideTime).With(ended: OnAllComplete);
        Sounds.PutAway();
    }

    protected virtual void OnAllComplete() => Object.Destroy();
}
