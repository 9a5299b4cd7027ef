namespace Kitchen.Restaurant.Guests;

/// <summary>A guest of <see cref="NpcConfigure"/> and its moods.</summary>
public sealed record NpcChar(int npcId, string npcName, float lifeTime, List<NpcStateChar> npcStateList);
