namespace Kitchen.Blocks.Acting;

/// <summary>
/// What a message says, `triggerName`, and what a <see cref="PropAnimator"/> then does. The game's props are told
/// directly.
/// </summary>
public sealed record AnimationTriggers(string triggerName, string stateFullName);
