namespace Kitchen.Restaurant.Guests;

/// <summary>How long a guest of <see cref="NpcConfigure"/> stays in a mood, in seconds.</summary>
public sealed record NpcStateChar(float durationTime, NpcState state);
