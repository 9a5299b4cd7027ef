namespace Engine;

/// <summary>One of several choices.</summary>
public sealed class DropDown : Component
{
    public List<string> Choices { get; set; } = [];
    public int Chosen { get; set; }
    public event Action<int>? Changed;
    public void Choose(int choice) => Game.Tell(Changed, Chosen = choice);
}
