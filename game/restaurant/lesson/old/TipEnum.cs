namespace Kitchen.Restaurant.Lesson;

/// <summary>What a <see cref="TipDictionary"/> can point at.</summary>
public enum TipEnum
{
    菜谱按钮,
}
