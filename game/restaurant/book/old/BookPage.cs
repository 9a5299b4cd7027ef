namespace Kitchen.Restaurant.Book;

/// <summary>The pages of the flat menu.</summary>
public enum BookPage
{
    第一页 = 1,
    第二页 = 2,
}
