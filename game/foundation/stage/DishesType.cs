namespace Kitchen.Foundation.Stage;

/// <summary>All dishes. Their names are the keys of whatever belongs to a dish: recipes, models, saved numbers.</summary>
public enum DishesType
{
    none,
    chaodan,
    shaokao,
    doufu,
    dunfentiao,
    chunjuan,
    yancongtan,
    shousi,
    yidalimian,
    quqi,
    yerongqiu,
    ChaoFan,
    YaoGuoXiaRen,
    SuanNiBaiRou,
    TangCuPaiGu,
    BeiJingKaoYa,
    TianTianQuan,
    MangGuoMuSi,
    YuMiPian,
    SanMingZhi,
    HeiJiaoNiuPai,
}
