using Kitchen.Dishes;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Book;

/// <summary>Tells which recipes are tapped, by the dishes' Chinese names.</summary>
public static class TotalRecord
{
    private const int FirstEvent = 31;

    public static void RecordStatics(DishesType dish)
    {
        if (AllDishes.Find(dish)?.Title is { } title)
            KAnalysis.CollectByAge(title, FirstEvent);
    }
}
