namespace Kitchen.Restaurant.Book;

/// <summary>How the leaf of the flat menu lies.</summary>
public enum RePlaceBState
{
    Middle = 0,
    Left = 1,
    Right = Middle,
}
