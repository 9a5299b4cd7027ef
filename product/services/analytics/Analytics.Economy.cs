namespace Kelvo.Product;

/// <summary>Where a present came from.</summary>
public enum BonusSource
{
    玩家赠送 = 1,
    Source2,
    Source3,
    Source4,
    Source5,
    Source6,
    Source7,
    Source8,
    Source9,
    Source10,
}

/// <summary>Money, things and levels.</summary>
public static partial class Analytics
{
    public static void Pay(float cash, PaySource source, float coin) => Pay(cash, (int)source, coin);

    public static void Pay(float cash, int source, float coin) => Send("ugPay", cash, coin, source);

    public static void Buy(string item, int amount, float price) => Send("ugBuy", item, amount, price);

    public static void Buy(string item, int amount, double price) => Buy(item, amount, (float)price);

    public static void Use(string item, int amount, float price) => Send("ugUse", item, amount, price);

    public static void Use(string item, int amount, double price) => Use(item, amount, (float)price);

    public static void Bonus(float coin, BonusSource source) => Send("ugBonus", coin, (int)source);

    public static void Bonus(double coin, BonusSource source) => Bonus((float)coin, source);

    public static void Bonus(string item, int amount, float price, BonusSource source) =>
        Send("ugBonus", item, amount, price, (int)source);

    public static void Bonus(string item, int amount, double price, BonusSource source) =>
        Bonus(item, amount, (float)price, source);

    public static void StartLevel(string level) => Send("ugStartLevel", level);

    public static void FinishLevel(string level) => Send("ugFinishLevel", level);

    public static void FailLevel(string level) => Send("ugFailLevel", level);

    public static void SetUserLevel(int level) => Send("ugSetPlayerLevel", level);
}
