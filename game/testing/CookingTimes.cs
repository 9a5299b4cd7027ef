using Kitchen.DishRun;
using Kitchen.Foundation.Stage;

namespace Kitchen.Testing;

/// <summary>Seconds that a quick and a calm child take in the kitchen: ./bench road times measures them anew.</summary>
public static class CookingTimes
{
    private static readonly (DishesType Dish, int Quick, int Calm)[] measured =
    [
        (DishesType.BeiJingKaoYa, 145, 294),
        (DishesType.ChaoFan, 143, 427),
        (DishesType.HeiJiaoNiuPai, 130, 281),
        (DishesType.MangGuoMuSi, 147, 281),
        (DishesType.SanMingZhi, 139, 370),
        (DishesType.SuanNiBaiRou, 144, 303),
        (DishesType.TangCuPaiGu, 100, 176),
        (DishesType.TianTianQuan, 151, 234),
        (DishesType.YaoGuoXiaRen, 121, 419),
        (DishesType.YuMiPian, 106, 272),
        (DishesType.chaodan, 113, 210),
        (DishesType.chunjuan, 155, 348),
        (DishesType.doufu, 137, 331),
        (DishesType.dunfentiao, 133, 241),
        (DishesType.quqi, 137, 213),
        (DishesType.shaokao, 115, 280),
        (DishesType.shousi, 124, 282),
        (DishesType.yancongtan, 124, 276),
        (DishesType.yerongqiu, 85, 193),
        (DishesType.yidalimian, 122, 248),
    ];

    public static float Middling(DishesType dish)
    {
        var (_, quick, calm) = Array.Find(measured, one => one.Dish == dish);
        return (quick + calm) / 2f;
    }

    /// <summary>Writes the lines that belong above.</summary>
    internal static void Measure(float frame, TextWriter lines)
    {
        foreach (var (dish, _, _) in measured)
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
