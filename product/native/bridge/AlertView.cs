namespace Kelvo.Product;

/// <summary>A message with one or two buttons, shown by the native program.</summary>
public static class AlertView
{
    /// <summary>Takes the number of the button: 0 is `okButton`, 1 `cancelButton`.</summary>
    public delegate void AlertViewDelegate(int buttonIndex);

    /// <summary>An empty button text leaves that button out.</summary>
    public static void ShowAlert(
        string title,
        string message,
        string okButton,
        string cancelButton,
        AlertViewDelegate? callback = null
    ) =>
        Host.Registered?.Call(
            "PluginAlertDialog",
            "showAlertDialog",
            [title, message, okButton, cancelButton, new OnClickListener(callback)]
        );

    /// <summary>What the native program calls, on any thread.</summary>
    public sealed class OnClickListener(AlertViewDelegate? alertViewDelegate)
    {
        public void onClick(int buttonIndex) => alertViewDelegate?.Invoke(buttonIndex);
    }
}
