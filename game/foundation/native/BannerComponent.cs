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
    /// <summary>Where the dishes tell how large a portion is.</summary>
    public const string Portions = "DiningHall/Portions";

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
        Assets.Data<Dictionary<DishesType, Vector2>>(Portions) is { } all && all.TryGetValue(dish, out var half)
            ? half
            : null;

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

    /// <summary>A dish that isn't in the book may lie below the banner.</summary>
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
            Log.Fixed($"Add Name : {transform.Name}");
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
