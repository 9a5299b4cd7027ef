using Kitchen.Foundation.Stage;
using static Kitchen.Foundation.Stage.DishesType;

namespace Kitchen.DishRun;

/// <summary>How each dish is cooked: its stages in order.</summary>
public sealed class GProcessDict
{
    public const string Path = "Kitchen/Data/GProcessDict_";
    public const string Used = "Release";

    public required GProcessInfo[] dishes { get; init; }

    /// <summary>The one that the game uses.</summary>
    public static GProcessDict Release() =>
        new()
        {
            dishes =
            [
                new(chaodan, "cut", "egg", "wok"),
                new(shaokao, "cut", "skewers", "barbecue"),
                new(doufu, "cut", "mixer", "stir", "wok"),
                new(dunfentiao, "cut", "wok"),
                new(chunjuan, "dough", "cut", "mixer", "stir", "wrap", "fryer"),
                new(yancongtan, "cut", "wok", "bowl", "oven"),
                new(shousi, "cut", "sushi"),
                new(yidalimian, "noodles", "pot", "cut", "wok"),
                new(quqi, "mixer", "stir", "cookies", "oven"),
                new(yerongqiu, "mixer", "shape"),
                new(ChaoFan, "cut", "egg", "wok"),
                new(YaoGuoXiaRen, "cut", "wok"),
                new(SuanNiBaiRou, "boil", "cut", "shape"),
                new(TangCuPaiGu, "cut", "fryer", "wok"),
                new(BeiJingKaoYa, "bowl", "oven", "cut", "shape"),
                new(TianTianQuan, "stir", "mould", "oven", "shape"),
                new(MangGuoMuSi, "mixer", "oven", "freezer", "bowl"),
                new(YuMiPian, "cut", "bowl"),
                new(SanMingZhi, "oven", "cut", "bowl"),
                new(HeiJiaoNiuPai, "pounding", "fat", "wok", "bowl"),
            ],
        };

    /// <summary>None for a dish that nobody has planned.</summary>
    public GProcessInfo? Find(DishesType dish) => Array.Find(dishes, one => one.dishType == dish);
}

public sealed class GProcessInfo(DishesType dish, params string[] stages)
{
    public DishesType dishType => dish;
    public string[] stepIdList => stages;
}
