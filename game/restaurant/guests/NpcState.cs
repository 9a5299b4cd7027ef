namespace Kitchen.Restaurant.Guests;

/// <summary>What a guest feels and does. The names are those of its animator's triggers.</summary>
public enum NpcState
{
    走路,
    开心,
    皱眉,
    生气,
    摇头,
    吃东西,
    付钱,
    好吃,
}

/// <summary>The guests, named like their models.</summary>
public enum AnimalsType
{
    hedgehog,
    bear,
    nuka,
    nuka_small,
    hippo,
}

/// <summary>How long an animal takes for something, in seconds.</summary>
public sealed record TimeConfigure(
    AnimalsType id,
    float eatTime,
    float happyTime,
    float throwTime,
    float angryTime,
    float payTime
);
