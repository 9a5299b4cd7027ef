namespace Kitchen.Restaurant.Lesson;

/// <summary>Written tips, which nobody sees: the children can't read yet. The game shows and says what to do.</summary>
partial class TipsControl
{
    public List<string> _tips { get; init; } = [];

    public void ShowTips() { }
}
