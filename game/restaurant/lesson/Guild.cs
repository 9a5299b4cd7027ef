namespace Kitchen.Restaurant.Lesson;

/// <summary>What the child has learnt in the restaurant. It is saved under the name.</summary>
public enum Guild
{
    Finsh = -1,
    FirstVeg = 1,
    Recipe = 3,
    Over = 4,
    HemaId = 5, // the hippo's own: nothing is saved for it
}

/// <summary>The same for the kitchen.</summary>
public enum KitchGuild
{
    Arrow,
}
