using Kitchen;

namespace Kelvo.Product;

/// <summary>Between two places: a dish that hops, on the colour in which the round window has closed.</summary>
public static class LoadingScreen
{
    private const float DishSize = 340, FadeTime = 0.2f;

    private static readonly string[] dishes =
    [
        "chaodan", "shaokao", "doufu", "dunfentiao", "chunjuan", "ChaoFan", "YaoGuoXiaRen", "SuanNiBaiRou", "TangCuPaiGu", "BeiJingKaoYa",
        "yancongtan", "shousi", "yidalimian", "YuMiPian", "SanMingZhi", "HeiJiaoNiuPai", "quqi", "yerongqiu", "TianTianQuan", "MangGuoMuSi",
    ];

    public static void Build(Scene scene)
    {
        var canvas = scene.Add(new SceneObject("loading"));
        canvas.Add(new Canvas { Order = Iris.Order });
        var ground = canvas.Add(new SceneObject("ground")).Add(new Picture { Colour = Palette.Teal });
        ground.Cover();

        canvas.Add(Sunburst.Create(FadeTime, comes: true)).Get<Element>()!.PutAt(Align.Middle);
        var shadow = canvas.Add(new SceneObject("shadow")).Add(new Picture { Image = Assets.Image("icons/fx/glow"), Colour = Colour.White.WithAlpha(0.35f), Size = new(380, 110) });
        shadow.PutAt(Align.Middle, new(0, -180));
        var place = canvas.Add(new SceneObject("place")).Add(new Element { Size = new(DishSize) });
        place.PutAt(Align.Middle, new(0, -30));
        var dish = place.Object.Add(new SceneObject("dish")).Add(new Picture { Size = new(DishSize) });

        canvas.Add<LoadingManager>();
        var show = canvas.Add(new LoadingScene
        {
            vegitable = dish,
            shadow = shadow,
            vegSprites = [.. dishes.Select(name => Assets.Image($"icons/dishes/{name}")!)],
            flyCurve = new(new(0, 0, 0, 4), new(0.5f, 1), new(1, 0, -4, 0)),
        });
        ground.Object.Add(new TouchArea { Pressed = _ => show.Next() });
    }
}
