using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Book;

/// <summary>Tells which recipes are tapped, by the dishes' Chinese names.</summary>
public static class TotalRecord
{
    private const int FirstEvent = 31;

    public static void RecordStatics(DishesType dish)
    {
        string? title = dish switch
        {
            DishesType.chaodan => "西红柿炒鸡蛋",
            DishesType.shaokao => "烧烤",
            DishesType.doufu => "麻婆豆腐",
            DishesType.dunfentiao => "猪肉炖粉条",
            DishesType.chunjuan => "春卷",
            DishesType.yancongtan => "法式洋葱汤",
            DishesType.quqi => "可可曲奇",
            DishesType.yerongqiu => "黄金椰蓉球",
            _ => null,
        };
        if (title != null)
            KAnalysis.CollectByAge(title, FirstEvent);
    }
}
