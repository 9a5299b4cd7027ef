using System.Runtime.CompilerServices;

namespace Tests.Restaurant;

/// <summary>
/// The restaurant in the middle of a busy evening: ./shot tests/evening [--coins 500] [--known all] [--counter
/// quqi,doufu,shaokao,chunjuan,shousi].
/// </summary>
public static class Evening
{
    internal static readonly string[] Lessons = ["FirstVeg", "Recipe", "Finsh"];

#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register()
    {
        Scenes.Add(
            "tests/evening",
            100,
            scene =>
            {
                scene.Add(new SceneObject("before")).Add<Before>();
                RestaurantScene.Build(scene);
            }
        );
        Scenes.Add(
            "tests/return",
            101,
            scene =>
            {
                scene.Add(new SceneObject("before")).Add(new Before { Returns = "ChaoFan" });
                RestaurantScene.Build(scene);
            }
        );
    }

    /// <summary>A full book whose prices stay as they are, whatever the real ones become.</summary>
    public static readonly Menu Twenty = new(
        new(
            RecipeCategory.ChineseFood,
            new Menu.Entry(DishesType.chaodan, 0, 10, 3),
            new(DishesType.ChaoFan, 30, 15, 4),
            new(DishesType.shaokao, 60, 20, 4),
            new(DishesType.TangCuPaiGu, 100, 30, 5)
        ),
        new(
            RecipeCategory.ChineseFood,
            new Menu.Entry(DishesType.doufu, 80, 22, 3),
            new(DishesType.dunfentiao, 90, 24, 4),
            new(DishesType.chunjuan, 100, 26, 5)
        ),
        new(
            RecipeCategory.ChineseFood,
            new Menu.Entry(DishesType.YaoGuoXiaRen, 110, 28, 4),
            new(DishesType.SuanNiBaiRou, 120, 30, 3),
            new(DishesType.BeiJingKaoYa, 150, 40, 5)
        ),
        new(
            RecipeCategory.WesternFood,
            new Menu.Entry(DishesType.shousi, 0, 12, 5),
            new(DishesType.yidalimian, 70, 20, 4),
            new(DishesType.YuMiPian, 80, 22, 3)
        ),
        new(
            RecipeCategory.WesternFood,
            new Menu.Entry(DishesType.SanMingZhi, 90, 24, 4),
            new(DishesType.yancongtan, 100, 26, 3),
            new(DishesType.HeiJiaoNiuPai, 160, 42, 5)
        ),
        new(
            RecipeCategory.Dessert,
            new Menu.Entry(DishesType.quqi, 0, 12, 5),
            new(DishesType.TianTianQuan, 70, 20, 5),
            new(DishesType.yerongqiu, 110, 30, 4),
            new(DishesType.MangGuoMuSi, 130, 34, 5)
        )
    );

    /// <summary>What the child has done so far.</summary>
    internal sealed class Before : Component
    {
        public string? Returns { get; init; }

        protected override void Created()
        {
            foreach (string lesson in Lessons)
                Saved.Set(lesson, 1);
            Saved.Set("money", int.Parse(Game.Setting("coins") ?? "128"));
            if (Game.Setting("known") != null)
                foreach (string dish in Enum.GetNames<DishesType>())
                    Saved.Set("dish-" + dish, 1);
            if (Game.Setting("counter") is { } dishes)
                for (int area = 0; area < Room.Plates; area++)
                    Stand(area, dishes.Split(',')[area], 3);
            else
            {
                Stand(1, "chaodan", 3);
                Stand(2, "ChaoFan", 2);
                Stand(3, "chaodan", 3);
            }
            if (Returns != null)
                (StaticManager.vegName, StaticManager.flyId) = (Returns, 3);
        }

        private static void Stand(int area, string dish, int portions)
        {
            Saved.Set($"{area}{dish}", 0);
            for (int i = 0; i < 3; i++)
                Saved.Set($"{area}{dish}{i}", i < portions ? i : -1);
        }
    }
}
