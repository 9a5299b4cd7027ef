using Kitchen.Dishes;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>Seconds that a quick and a calm child take in the kitchen: ./bench road times measures them anew.</summary>
public static class CookingTimes
{
    private static readonly (DishesType Dish, int Quick, int Calm)[] measured =
    [
        (DishesType.chaodan, 107, 178),
        (DishesType.ChaoFan, 139, 322),
        (DishesType.shaokao, 117, 261),
        (DishesType.chunjuan, 134, 332),
        (DishesType.quqi, 103, 211),
        (DishesType.TianTianQuan, 146, 213),
        (DishesType.MangGuoMuSi, 144, 248),
        (DishesType.yerongqiu, 83, 172),
        (DishesType.yidalimian, 121, 220),
        (DishesType.YuMiPian, 102, 207),
        (DishesType.shousi, 122, 244),
        (DishesType.SuanNiBaiRou, 140, 289),
        (DishesType.dunfentiao, 114, 205),
        (DishesType.YaoGuoXiaRen, 122, 347),
        (DishesType.SanMingZhi, 120, 284),
        (DishesType.yancongtan, 124, 218),
        (DishesType.HeiJiaoNiuPai, 128, 265),
        (DishesType.doufu, 132, 264),
        (DishesType.TangCuPaiGu, 95, 160),
        (DishesType.BeiJingKaoYa, 144, 284),
    ];

    public static float Middling(DishesType dish)
    {
        var (_, quick, calm) = Array.Find(measured, one => one.Dish == dish);
        return (quick + calm) / 2f;
    }

    /// <summary>Writes the lines that belong above.</summary>
    internal static void Measure(float frame, TextWriter lines)
    {
        foreach (var dish in AllDishes.InTheBook.Select(one => one.Name))
            lines.WriteLine($"        (DishesType.{dish}, {Cook(dish, true)}, {Cook(dish, false)}),");

        int Cook(DishesType dish, bool isQuick)
        {
            using var game = new Game(DishTrial.Options(null));
            var trial = SceneObject.Create("trial").Add(new DishTrial { Dish = dish, IsQuick = isQuick });
            while (!trial.IsOver)
                game.Frame(frame);
            return (int)game.Time.Now;
        }
    }
}
