namespace Kitchen.Restaurant;

/// <summary>The numbers of the room's tweens. By them `NpcRule` holds the guests still.</summary>
internal static class TweenIds
{
    public const int CoinTumbles = 4;
    public const int GuestWalks = 10;
    public const int BubbleFlies = -10;

    /// <summary>What stands still with the guests: each seat's mood and bubble, and how long its guest stays.</summary>
    public static readonly int[] Patience = [0, 1, 2, 3, 6, 7, 8];

    /// <summary>A guest's mood and the bar in its bubble, which end together. Seats count from 1.</summary>
    public static int Mood(int seat) => seat;

    /// <summary>How long the guest stays.</summary>
    public static int Stay(int seat) => seat + 5;
}
