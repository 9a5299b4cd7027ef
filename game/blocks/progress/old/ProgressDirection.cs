namespace Kitchen.Blocks.Progress;

/// <summary>
/// Which way the mark of a <see cref="ProgressBarBaseController2"/> goes. The game's <see cref="CookingBar"/> lies flat.
/// </summary>
public enum ProgressDirection
{
    vertical,
    horizontal,
}
