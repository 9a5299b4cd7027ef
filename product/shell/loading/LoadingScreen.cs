using Kitchen;

namespace Kelvo.Product;

/// <summary>Between two places: a dish that hops, on the colour in which the round window has closed.</summary>
public static class LoadingScreen
{
    private static readonly string[] dishes =
    [
        "chaodan", "shaokao", "doufu", "dunfentiao", "chunjuan", "ChaoFan", "YaoGuoXiaRen", "SuanNiBaiRou", "TangCuPaiGu", "BeiJingKaoYa",
        "yancongtan", "shousi", "yidalimian", "YuMiPian", "SanMingZhi", "HeiJiaoNiuPai", "quqi", "yerongqiu", "TianTianQuan", "MangGuoMuSi",
    ];

    public static void Build(Scene scene)
    {
        var canvas = scene.Add(new SceneObject("loading"));
        canvas.Add(new Canvas { Order = Iris.Order });
        canvas.Add(new SceneObject("ground")).Add(new Picture { Colour = Palette.Teal }).Cover();

        var light = canvas.Add(new SceneObject("light")).Add(new Picture { Image = Assets.Image("icons/fx/glow"), Colour = Palette.LightTeal, Size = new(900) });
        light.PutAt(Align.Middle);

        var shadow = canvas.Add(new SceneObject("shadow")).Add(new Picture { Image = Assets.Image("icons/fx/glow"), Colour = Colour.White.WithAlpha(0.35f), Size = new(300, 90) });
        shadow.PutAt(Align.Middle, new(0, -150));
        var place = canvas.Add(new SceneObject("place")).Add(new Element { Size = new(256) });
        place.PutAt(Align.Middle, new(0, -30));
        var dish = place.Object.Add(new SceneObject("dish")).Add(new Picture { Size = new(256) });

        canvas.Add<LoadingManager>();
        canvas.Add(new LoadingScene
        {
            vegitable = dish,
            shadow = shadow,
            vegSprites = [.. dishes.Select(name => Assets.Image($"icons/dishes/{name}")!)],
            flyCurve = new(new(0, 0, 0, 4), new(0.5f, 1), new(1, 0, -4, 0)),
        });
    }
}
