namespace Kelvo.Zanbo.LogCat;

/// <summary>
/// Shows a long list in a few rows: one that leaves at an end comes back at the other with the next entry. It follows the
/// newest entry. Places count from the view's upper left corner.
/// </summary>
public sealed class AutoScrollController : Component
{
    private const float _leftMargin = 10;
    private const float Slack = 0.1f; // sums of heights aren't exact

    private readonly List<Element> item = [];
    private Element rectTransform = null!;

    public AutoAddLogMessage AutoAddLogMessage => field ??= Object.GetAbove<AutoAddLogMessage>()!;

    /// <summary>Of the entry in the lowest row; -1 without any.</summary>
    public int CurrentIndex { get; private set; } = -1;
    public int CurrentShowCount { get; private set; } // rows in use
    public float DefaultItemX { get; private set; }

    internal IReadOnlyList<Element> Rows => item;
    internal bool HasFreeRow => CurrentShowCount < item.Count;
    internal bool CanToTop => CurrentShowCount == 0 || Top(item[0]) <= Slack;
    internal bool CantoBottom => CurrentShowCount == 0 || Bottom(item[CurrentShowCount - 1]) >= -Height - Slack;
    private float Height => rectTransform.Area.Size.Y;

    protected override void Created()
    {
        rectTransform = this.GetRectTransform()!;
        foreach (var row in Object.Children)
            item.Add(row.Get<Element>()!);
    }

    protected override void SwitchedOn()
    {
        var view = Object.Parent!.Get<Element>()!.Area.Size;
        ReSetRectTransformSize(view.X, view.Y);
    }

    public void AddLog(AutoLog log)
    {
        if (!IsActive)
            return; // whoever opens the list finds it made anew
        if (HasFreeRow)
            SetItemText(log);
        else
        {
            CurrentIndex++;
            MoveToBottom(autoMove: true);
        }
        CheckMoveAllChild();
    }

    public void ClearData()
    {
        AutoAddLogMessage.ManualScrollController.IsManualMove = false;
        (CurrentShowCount, CurrentIndex) = (0, -1);
        foreach (var row in item)
            row.Object.IsOn = false;
    }

    /// <summary>From the beginning, with the newest entries.</summary>
    public void RecoveryAutoScroll()
    {
        ClearData();
        var all = AutoAddLogMessage.GetAllLogs;
        int first = Math.Max(all.Count - item.Count, 0);
        CurrentIndex = first - 1;
        for (int i = first; i < all.Count; i++)
            AddLog(all[i]);
    }

    public void ReSetRectTransformSize(float width, float height)
    {
        rectTransform.Size = new(width, height);
        foreach (var row in item)
            (row.Size, row.Place) = (new(width, row.Size.Y), new(width / 2, row.Place.Y));
        DefaultItemX = width / 2;
        RecoveryAutoScroll();
    }

    public void SetAllItemDefaultX()
    {
        foreach (var row in item)
            row.Place = new(DefaultItemX, row.Place.Y);
    }

    public void CheckItemPosition(bool autoMove)
    {
        if (IsCanToMoveBottom())
            MoveToBottom(autoMove);
    }

    /// <summary>The topmost row goes below the others. `autoMove`: the index has moved on already.</summary>
    public void MoveToBottom(bool autoMove)
    {
        var (row, last) = (item[0], item[^1]);
        if (!autoMove)
            CurrentIndex++;
        ScrollReSetText(CurrentIndex, row);
        row.Place = new(row.Place.X, Bottom(last) - row.Size.Y / 2);
        item.RemoveAt(0);
        item.Add(row);
        HideWhatSticksOut();
    }

    /// <summary>The lowest row goes above the others.</summary>
    public void MoveToTop()
    {
        var (row, first) = (item[^1], item[0]);
        CurrentIndex--;
        ScrollReSetText(CurrentIndex - item.Count + 1, row);
        row.Place = new(row.Place.X, Top(first) + row.Size.Y / 2);
        item.RemoveAt(item.Count - 1);
        item.Insert(0, row);
        HideWhatSticksOut();
    }

    /// <summary>Fills the next free row.</summary>
    internal void SetItemText(AutoLog log)
    {
        var row = item[CurrentShowCount];
        row.Object.IsOn = true;
        ResetTransformSize(row, SetTextForItemChild(++CurrentIndex, log, row));
        CurrentShowCount++;
        HideWhatSticksOut();
    }

    /// <summary>The list goes up until its last entry is seen whole.</summary>
    private void CheckMoveAllChild()
    {
        if (!CantoBottom)
            MoveAllChild(-Height - Bottom(item[CurrentShowCount - 1]));
    }

    internal void MoveAllChild(float distance)
    {
        foreach (var row in item)
            row.Place += new Vector2(0, distance);
        HideWhatSticksOut();
    }

    private bool IsCanToMoveBottom() =>
        !HasFreeRow && CantoBottom && CurrentIndex < AutoAddLogMessage.GetAllLogs.Count - 1;

    private void ScrollReSetText(int index, Element row)
    {
        if (AutoAddLogMessage.GetAllLogs is var all && index >= 0 && index < all.Count)
            ResetTransformSize(row, SetTextForItemChild(index, all[index], row));
    }

    /// <summary>Answers how high the text is.</summary>
    private float SetTextForItemChild(int index, AutoLog log, Element row)
    {
        var text = row.Object["Text"].Get<Label>()!;
        (text.Text, text.Colour) = (Shorten($"No.{index + 1}  {log}", text.TextSize), log.color);
        text.Size = text.WishedSize;
        text.Place = new(_leftMargin + text.Size.X / 2, -text.Size.Y / 2);
        return text.Size.Y;
    }

    /// <summary>Below the rows in use.</summary>
    private void ResetTransformSize(Element row, float height)
    {
        row.Size = new(rectTransform.Area.Size.X, height);
        row.Place = new(DefaultItemX, (CurrentShowCount == 0 ? 0 : Bottom(item[CurrentShowCount - 1])) - height / 2);
    }

    /// <summary>
    /// Above the view is the screen's edge, below it nothing cuts a row off: it shows when it fits. Only its text goes, since a
    /// finger may hold the row.
    /// </summary>
    private void HideWhatSticksOut()
    {
        foreach (var row in item)
            row.TakesFinger = row.Object["Text"].IsOn = Bottom(row) >= -Height - Slack && Bottom(row) < 0;
    }

    /// <summary>No entry is higher than the view: the end of a long trace says least.</summary>
    private string Shorten(string text, float textSize)
    {
        int lines = (int)(Height / (textSize * Label.LineHeight));
        for (int end = text.IndexOf('\n'); end >= 0; end = text.IndexOf('\n', end + 1))
            if (--lines <= 0)
                return text[..end];
        return text;
    }

    private static float Top(Element row) => row.Place.Y + row.Size.Y / 2;

    private static float Bottom(Element row) => row.Place.Y - row.Size.Y / 2;
}
