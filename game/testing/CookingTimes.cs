using Kitchen.Dishes;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>Seconds that a quick and a calm child take in the kitchen: ./bench road times measures them anew.</summary>
public static class CookingTimes
{
    private static readonly (DishesType Dish, int Quick, int Calm)[] measured =
    [
        (DishesType.chaodan, 107, 176),
        (DishesType.ChaoFan, 139, 315),
        (DishesType.shaokao, 117, 265),
        (DishesType.chunjuan, 134, 331),
        (DishesType.quqi, 103, 211),
        (DishesType.TianTianQuan, 146, 213),
        (DishesType.MangGuoMuSi, 144, 246),
        (DishesType.yerongqiu, 84, 173),
        (DishesType.yidalimian, 121, 218),
        (DishesType.YuMiPian, 102, 202),
        (DishesType.shousi, 122, 241),
        (DishesType.SuanNiBaiRou, 140, 288),
        (DishesType.dunfentiao, 114, 202),
        (DishesType.YaoGuoXiaRen, 122, 340),
        (DishesType.SanMingZhi, 120, 276),
        (DishesType.yancongtan, 124, 212),
        (DishesType.HeiJiaoNiuPai, 128, 265),
        (DishesType.doufu, 132, 258),
        (DishesType.TangCuPaiGu, 95, 157),
        (DishesType.BeiJingKaoYa, 143, 280),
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
