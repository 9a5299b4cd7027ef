namespace Kitchen.Foundation.Saving;

/// <summary>Dishes in one text. The game keeps lists of names.</summary>
public sealed class VegList
{
    public string List { get; set; } = "";

    public void SetData() { }
}
