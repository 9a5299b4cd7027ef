using System.Globalization;
using System.Xml.Linq;
using Kitchen.Foundation.Movement;

namespace Kitchen.Foundation.Stage;

/// <summary>Small things that all stages need, above all to read how a dish is cooked.</summary>
public static class CommonFunctions
{
    /// <summary>What the procedures of the stages call a dish.</summary>
    public static string DishTypeToString(DishesType dish) =>
        dish switch
        {
            DishesType.chaodan => "XiHongShiChaoDan",
            DishesType.shaokao => "ShaoKao",
            DishesType.doufu => "MaPoDouFu",
            DishesType.dunfentiao => "ZhuRouDunFenTiao",
            DishesType.chunjuan => "ChunJuan",
            DishesType.yancongtan => "FaShiYangCongTang",
            DishesType.shousi => "ShouSi",
            DishesType.yidalimian => "NaiYouPeiGenYiMian",
            DishesType.quqi => "KeKeQuQi",
            DishesType.yerongqiu => "HuangJinYeRongQiu",
            _ => dish.ToString(),
        };

    // ---- "0.5,1,-2"

    public static Vector2 ParseToVector2(string text) =>
        Parse(text, 2, nameof(Vector2)) is { } v ? new(v[0], v[1]) : default;

    public static Vector3 ParseToVector3(string text) =>
        Parse(text, 3, nameof(Vector3)) is { } v ? new(v[0], v[1], v[2]) : default;

    public static Vector4 ParseToVector4(string text) =>
        Parse(text, 4, nameof(Vector4)) is { } v ? new(v[0], v[1], v[2], v[3]) : default;

    public static Colour ParseToColor(Vector4 parts) => parts;

    private static float[]? Parse(string text, int count, string kind)
    {
        try
        {
            string[] parts = text.Split(',');
            var numbers = new float[count];
            for (int i = 0; i < count; i++)
                numbers[i] = float.Parse(parts[i], CultureInfo.InvariantCulture);
            return numbers;
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            Log.Error($"Parse{kind} ({text}) error: {error.StackTrace}");
            return null;
        }
    }

    // ---- movements written in a procedure

    /// <summary>Adds what the node describes; answers all movements that the thing has by now.</summary>
    public static QPVMTweenBase[] AddBasicQPVMTweeners(SceneObject go, XElement parentNode, bool autoStart)
    {
        Add<QPVMTweenPosition>();
        Add<QPVMTweenScale>();
        Add<QPVMTweenRotation>();
        return [.. go.Components.OfType<QPVMTweenBase>()];

        void Add<T>()
            where T : QPVMTweenBase, new()
        {
            if (parentNode.Element(typeof(T).Name) is not { } node)
                return;
            go.Add<T>()
                .Init(
                    ParseToVector3(Text("from")),
                    ParseToVector3(Text("to")),
                    Number("time"),
                    Number("delay"),
                    autoStart
                );

            string Text(string name) =>
                node.Attribute(name)?.Value ?? throw new FormatException($"{node} needs \"{name}\".");
            float Number(string name) => float.Parse(Text(name), CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Each movement goes when it has ended.</summary>
    public static QPVMTweenBase[] AddBasicQPVMTweenersAutoDestroyComponent(
        SceneObject go,
        XElement parentNode,
        bool autoStart
    )
    {
        var tweens = AddBasicQPVMTweeners(go, parentNode, autoStart);
        foreach (var tween in tweens)
            tween.tweenEndEvent += () => tween.Destroy();
        return tweens;
    }

    /// <summary>The thing itself goes when the first movement has ended.</summary>
    public static QPVMTweenBase[] AddBasicQPVMTweenersAudoDestroyGO(SceneObject go, XElement parentNode, bool autoStart)
    {
        var tweens = AddBasicQPVMTweeners(go, parentNode, autoStart);
        foreach (var tween in tweens)
            tween.tweenEndEvent += () => go.Destroy();
        return tweens;
    }

    // ---- things below things

    /// <summary>However deep; what belongs to the first child comes before the second.</summary>
    public static SceneObject? FindChildByName(SceneObject rootObj, string name)
    {
        foreach (var child in rootObj.Children)
            if (child.FindBelow(name) is { } found)
                return found;
        return null;
    }

    /// <summary>They are out of the way at once.</summary>
    public static void DestroyAllChildren(SceneObject transform)
    {
        while (transform.Children is [var first, ..])
        {
            first.MoveUnder(null);
            first.Destroy();
        }
    }

    // ---- directions on the screen, in degrees

    /// <summary>Of the way from `end` to `start`, -180 to 180.</summary>
    public static float CalculateAngleBasedOnTwoPoints(Vector2 start, Vector2 end) =>
        MathF.Atan2(start.Y - end.Y, start.X - end.X) * 180 / MathF.PI;

    public static float CalculateDifferenceBetweenTwoAngles(float angle1, float angle2) =>
        MathF.Abs(MathF.IEEERemainder(angle1 - angle2, 360));
}
