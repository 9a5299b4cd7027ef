using Kitchen.Dishes;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>Seconds that a quick and a calm child take in the kitchen: ./bench road times measures them anew.</summary>
public static class CookingTimes
{
    private static readonly (DishesType Dish, int Quick, int Calm)[] measured =
    [
        (DishesType.chaodan, 94, 158),
        (DishesType.ChaoFan, 128, 292),
        (DishesType.shaokao, 117, 245),
        (DishesType.chunjuan, 134, 315),
        (DishesType.quqi, 103, 202),
        (DishesType.TianTianQuan, 148, 221),
        (DishesType.MangGuoMuSi, 144, 241),
        (DishesType.yerongqiu, 83, 167),
        (DishesType.yidalimian, 119, 211),
        (DishesType.YuMiPian, 102, 213),
        (DishesType.shousi, 121, 233),
        (DishesType.SuanNiBaiRou, 138, 281),
        (DishesType.dunfentiao, 113, 209),
        (DishesType.YaoGuoXiaRen, 119, 356),
        (DishesType.SanMingZhi, 121, 283),
        (DishesType.yancongtan, 119, 224),
        (DishesType.HeiJiaoNiuPai, 124, 222),
        (DishesType.doufu, 128, 261),
        (DishesType.TangCuPaiGu, 91, 154),
        (DishesType.BeiJingKaoYa, 143, 271),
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
