/*
 * Turns presses on the viewer's buttons into changes of the log list, its window and the game's
 * clock. A toggle that names its next action keeps its state in its label: the handler compares
 * the text, acts and writes the next one. The texts must therefore match those that LogViewer
 * gives the buttons at the start. Anything that changes the size or the choice of entries has
 * AutoScroll fill its rows again.
 */
namespace Kelvo.Zanbo.LogCat;

/// <summary>The viewer's buttons. Each label names what the next press does.</summary>
public sealed class LogProcessController : Component
{
    public required Element ViewRectTransform { get; init; }
    public required Element SmallWindow { get; init; }
    public required Element BigWindow { get; init; }
    public required AutoScrollController AutoScroll { get; init; }
    public SceneObject[] ButtonGroup { get; set; } = []; // they come and go with the list
    public DropDown? commandDropdown { get; set; }

    public void FullScreenButton(Label label)
    {
        bool isBig = label.Text == "全屏";
        ViewRectTransform.CopyFrom(isBig ? BigWindow : SmallWindow);
        // Read after CopyFrom, so that the list gets the new size of the view; the call also
        // refills the rows.
        AutoScroll.ReSetRectTransformSize(ViewRectTransform.Area.Size.X, ViewRectTransform.Area.Size.Y);
        label.Text = isBig ? "窗口" : "全屏";
    }

    public void ShowLogConsole(Label label)
    {
        bool isOn = label.Text == "显示";
        ViewRectTransform.Object.IsOn = isOn;
        foreach (var button in ButtonGroup)
            button.IsOn = isOn;
        if (!isOn)
            AutoScroll.RecoveryAutoScroll();
        label.Text = isOn ? "隐藏" : "显示";
    }

    public void PauseOrRecoveryGame(Label label)
    {
        // Only a scale of exactly 1 turns to 0; any other becomes 1.
        Time.Scale = Time.Scale == 1 ? 0 : 1;
        label.Text = Time.Scale == 0 ? "恢复" : "暂停";
    }

    public void CommandDropdown() => Log.Warning("命令这个功能，暂时关闭");

    public void ClearAllLogs()
    {
        AutoScroll.ClearData();
        AutoAddLogMessage.Instance?.Init();
    }

    /// <summary>
    /// Three presses lead round: "友盟" sets Umeng, "错误" sets Error, "全部" takes the default arm and
    /// sets None.
    /// </summary>
    public void ShowUmengLogsOrAllLogs(Label label)
    {
        (AutoScroll.AutoAddLogMessage.LogStyle, label.Text) = label.Text switch
        {
            "友盟" => (LogStyle.Umeng, "错误"),
            "错误" => (LogStyle.Error, "全部"),
            _ => (LogStyle.None, "友盟"),
        };
        AutoScroll.RecoveryAutoScroll();
    }
}

/// <summary>A collector of errors elsewhere; this game sends it none.</summary>
public sealed class AVOSCloud : Component
{
    public void AddLogToAVOSCloud(string text, string stackTrace, int kind) { }
}
