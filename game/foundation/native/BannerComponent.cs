using System.Xml.Linq;
using Kelvo.GoogleBannerLimit;
using Kelvo.Product;
using Kitchen.Foundation.Stage;

namespace Kitchen.Foundation.Native;

/// <summary>
/// Shows the native program's banner where there is one, and keeps food from lying below it. Half sizes are in units of a
/// screen that is 768 high.
/// </summary>
public static class BannerComponent
{
    private static readonly PerGame<bool> closeLimit = new();

    private static readonly (string Name, Vector2 Half)[] redpanel =
    [
        ("yan", new(60, 120)),
        ("jiangyou", new(100, 140)),
        ("jijing", new(90, 110)),
        ("huanggua", new(80, 65)),
        ("xiangchang", new(80, 65)),
        ("chuncai", new(170, 140)),
        ("egg", new(140, 120)),
        ("tusipian", new(180, 270)),
        ("tusipian2", new(150, 140)),
        ("yumipian", new(140, 250)),
        ("cai", new(110, 70)),
        ("heiganlan", new(55, 40)),
        ("zhishi", new(110, 135)),
        ("nailao", new(70, 50)),
    ];

    private static Vector2? caipinDic(DishesType dish) =>
        dish switch
        {
            DishesType.chaodan => new(50, 90),
            DishesType.shaokao => new(70, 65),
            DishesType.quqi => new(90, 82),
            DishesType.doufu => new(68, 95),
            DishesType.chunjuan => new(60, 80),
            DishesType.ChaoFan => new(60, 105),
            DishesType.dunfentiao => new(65, 115),
            DishesType.TianTianQuan => new(93, 100),
            DishesType.yerongqiu => new(100, 125),
            DishesType.MangGuoMuSi => new(80, 100),
            DishesType.yancongtan => new(80, 110),
            DishesType.shousi => new(80, 100),
            DishesType.SanMingZhi => new(95, 100),
            DishesType.YaoGuoXiaRen => new(60, 90),
            DishesType.yidalimian => new(65, 95),
            DishesType.SuanNiBaiRou => new(60, 95),
            DishesType.YuMiPian => new(105, 100),
            DishesType.HeiJiaoNiuPai => new(100, 100),
            DishesType.TangCuPaiGu => new(65, 80),
            DishesType.BeiJingKaoYa => new(65, 90),
            _ => null,
        };

    // ---- the banner itself

    public static bool IsGoogle() => BasicEntry.Ins.Channel() == TikoChannel.A005;

    public static void ShowBanner(bool isShow = true)
    {
        if (!IsGoogle())
            return;
        if (isShow)
            BannerAD.Show(ADPosition.TOP_CENTER);
        else
            BannerAD.Hide();
    }

    public static void DelayShowBanner(float delay) => Tweens.Call(delay, () => ShowBanner());

    // ---- what keeps clear of it

    public static void AddGoogleBanner(SceneObject transform, float x, float y, float z = 0)
    {
        if (closeLimit.Value)
            return;
        var limit = transform.Get<LimitLateUpdate>() ?? transform.Add<LimitLateUpdate>();
        (limit.ScreenX, limit.ScreenY) = (x, y);
    }

    public static void AddBannerComponentVector3(SceneObject transform, Vector3 half) =>
        AddGoogleBanner(transform, half.X, half.Y);

    /// <summary>As far as the step says how large the thing is.</summary>
    public static void AddBannerComponent(XElement node, SceneObject? transform)
    {
        if (transform != null && node.Attribute("offset") is { } offset)
            AddBannerComponentVector3(transform, CommonFunctions.ParseToVector3(offset.Value));
    }

    public static void AddChildsComponent(SceneObject parent, Vector3 half)
    {
        foreach (var child in parent.Children)
            AddBannerComponentVector3(child, half);
    }

    /// <summary>A dish that isn't listed above may lie below the banner.</summary>
    public static void AddCaiPinComponet(string dish, SceneObject parent)
    {
        if (caipinDic(Enum.Parse<DishesType>(dish)) is { } half)
            AddChildsComponent(parent, new(half, 0));
    }

    /// <summary>By the thing's name. Of several that fit the last one counts.</summary>
    public static void SetRedPanel(SceneObject transform)
    {
        foreach (var (name, half) in redpanel)
        {
            if (!transform.Name.Contains(name))
                continue;
            Log.Error($"Add Name : {transform.Name}");
            AddGoogleBanner(transform, half.X, half.Y);
        }
    }

    public static void RemoveLimit(SceneObject transform) => transform.Get<LimitLateUpdate>()?.IsOn = false;

    public static void RemoveTransformAllBannerLimiT(SceneObject parent)
    {
        foreach (var limit in parent.AllBelow<LimitLateUpdate>())
            limit.IsOn = false;
    }

    public static void CloseLimitControl(bool close = true) => closeLimit.Value = close;
}
