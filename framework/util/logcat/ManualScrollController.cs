namespace Kelvo.Zanbo.LogCat;

/// <summary>Which way a finger moves the list.</summary>
public enum ItemState
{
    None = 0,
    MoveUp = 1,
    MoveDown = 2,
}

/// <summary>From the first drag on the finger decides what the list shows; new entries only fill free rows.</summary>
public sealed class ManualScrollController : Component
{
    public AutoScrollController AutoScrollController => field ??= Object.Get<AutoScrollController>()!;
    public bool IsManualMove { get; set; }

    public void AddLog(AutoLog log)
    {
        if (AutoScrollController.Alive() is { IsActive: true, HasFreeRow: true })
            AutoScrollController.SetItemText(log);
    }

    public void ManualMoveItem(float distance)
    {
        var state = distance > 0 ? ItemState.MoveUp : ItemState.MoveDown;
        MoveWhole(distance, state);
        MoveSingleItem(state);
    }

    public void MoveToBottom() => AutoScrollController.MoveToBottom(autoMove: false);

    public void MoveToTop() => AutoScrollController.MoveToTop();

    private void MoveWhole(float distance, ItemState state)
    {
        if (state == ItemState.MoveUp ? !AutoScrollController.CantoBottom : !AutoScrollController.CanToTop)
            AutoScrollController.MoveAllChild(distance);
    }

    /// <summary>The next entry comes in where the list has an end.</summary>
    private void MoveSingleItem(ItemState state)
    {
        if (state == ItemState.MoveUp)
            AutoScrollController.CheckItemPosition(autoMove: false);
        else if (AutoScrollController.CanToTop && AutoScrollController.CurrentIndex >= AutoScrollController.Rows.Count)
            MoveToTop();
    }
}

/// <summary>A row under the finger: up and down it takes the list along, sideways it shows the rest of a long line.</summary>
public sealed class AutoItemController : Component
{
    private const float Firmly = 8; // units in one step
    private const float Margin = 20; // behind the end of a line

    private Vector2 _curMPPosition;

    public AutoScrollController AutoScrollController => field ??= Object.GetAbove<AutoScrollController>()!;
    public ManualScrollController ManualScrollController => field ??= Object.GetAbove<ManualScrollController>()!;

    public void OnItemPointDown(Touch touch) => _curMPPosition = touch.At;

    public void OnItemDrag(Touch touch)
    {
        var way = (touch.At - _curMPPosition) / Object.GetAbove<Canvas>()!.Scale;
        _curMPPosition = touch.At;
        if (Math.Abs(way.X) > Math.Abs(way.Y))
            SlideItem(way.X);
        else
            MoveItem(way.Y);
    }

    private void SlideItem(float distance)
    {
        var row = this.GetRectTransform()!;
        float rest = AutoScrollController.DefaultItemX;
        if (distance < 0 ? row.Place.X >= rest - ComputeItemX(row) : row.Place.X <= rest)
            row.SetAnchoredX(row.Place.X + distance);
    }

    private void MoveItem(float distance)
    {
        if (Math.Abs(distance) > Firmly)
            AutoScrollController.SetAllItemDefaultX();
        ManualScrollController.IsManualMove = true;
        ManualScrollController.ManualMoveItem(distance);
    }

    /// <summary>So far a row may go to the left.</summary>
    private static float ComputeItemX(Element row) => row.Object["Text"].Get<Element>()!.Size.X - row.Size.X + Margin;
}
