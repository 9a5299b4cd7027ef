using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>How much room the things of a step need beside a banner, by their names. Of several that fit the last one counts.</summary>
internal static class StepSizes
{
    private const string Toast = "tusipian";
    private static readonly Vector3 onThePlate = new(150, 140, 0);

    // half their size on the screen
    public static Dictionary<string, Vector3> Create() =>
        new()
        {
            ["mianbao"] = new(70, 50, 0),
            ["zhishipian"] = new(60, 35, 0),
            ["zhuangshi_yezi"] = new(50, 50, 0),
            ["huanggua"] = new(80, 65, 0),
            ["xiangchang"] = new(80, 65, 0),
            ["chuncai"] = new(170, 140, 0),
            ["egg"] = new(140, 120, 0),
            [Toast] = new(180, 270, 0),
            ["tusipian2"] = onThePlate,
            ["yumipian"] = new(140, 250, 0),
            ["cai"] = new(110, 70, 0),
            ["heiganlan"] = new(55, 40, 0),
            ["zhishi"] = new(110, 135, 0),
            ["nailao"] = new(70, 50, 0),
            ["qiaokeli"] = new(105, 135, 0),
            ["dangao"] = new(135, 140, 0),
            ["zhuangshi"] = new(100, 60, 0),
            ["mangguo_suannai"] = new(105, 135, 0),
            ["niupai"] = new(115, 60, 0),
            ["baicai"] = new(150, 0, 0),
            ["xihongshi"] = new(50, 40, 0),
            ["jiangliao"] = new(110, 130, 0),
            ["huluobo"] = new(80, 30, 0),
            ["jiandan"] = new(100, 60, 0),
        };

    public static void KeepClear(SceneObject step, Dictionary<string, Vector3> sizes, DishesType dish)
    {
        foreach (var (key, half) in sizes)
            if (step.Name.Contains(key))
                KeepClear(step, key, half, dish);
    }

    private static void KeepClear(SceneObject step, string key, Vector3 half, DishesType dish)
    {
        if (key is "qiaokeli" or "jiangliao" or "mangguo_suannai")
        {
            bool needsAll = key switch
            {
                "jiangliao" => dish == DishesType.HeiJiaoNiuPai,
                "qiaokeli" => dish == DishesType.MangGuoMuSi,
                _ => true,
            };
            if (needsAll)
                BannerComponent.ShowBanner(false);
            else
                BannerComponent.AddBannerComponentVector3(step, half);
            return;
        }
        if (key == "cai" && dish is (DishesType.SanMingZhi or DishesType.HeiJiaoNiuPai))
            return;
        Log.Fixed($"Add Name : {step.Name}");
        if (step.Name.Contains(Toast))
        {
            if (step.Name != CutSanMingZhi.Plate)
                return;
            half = onThePlate;
        }
        foreach (var piece in step.AllBelow<SingleFoodDragging>())
            BannerComponent.AddBannerComponentVector3(piece.Object, half);
    }
}
