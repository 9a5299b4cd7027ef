using System.Runtime.CompilerServices;
using Kelvo.Product;
using Kelvo.Zanbo;

namespace Tests.Product;

/// <summary>What the desktop shows in the native program's place: ./shot tests/gate, also exit, alert.</summary>
internal static class DialogPages
{
    [ModuleInitializer]
    internal static void Register()
    {
        Add("gate", () => ParentGate.Show(_ => { }));
        Add("exit", () => ExitDialog.Show());
        Add("arabic", Write);
        Add(
            "alert",
            () => AlertDialog.Show("分享", "这里不能分享。\nNothing can be shared from here.", "确定", "取消", null)
        );
    }

    private static void Write()
    {
        Localizer.SetLocalier(new Arabic());
        var thing = SceneObject.Create("arabic");
        thing.Add(new Canvas());
        var card = thing.Add(new SceneObject("card"));
        card.Add(new Panel { Size = new(760, 260), Radius = 56 });
        var label = card.Add(new SceneObject("text"))
            .Add(
                new Label
                {
                    Size = new(640, 200),
                    TextSize = 54,
                    Align = Align.Left,
                }
            );
        label.Object.Add(
            new Kelvo.Product.TikoArabianTextSupport
            {
                fixedStr = "مرحبا بكم في مطبخ Pobbi، هنا نطبخ 20 طبقا (3.5 نجوم)!",
            }
        );
    }

    private sealed class Arabic : ILocalization
    {
        public string GetLanguageString() => "ar";

        public bool IsLanguageSupported(string language) => true;
    }

    private static void Add(string name, Action open) =>
        Templates.Add(
            $"tests/{name}",
            () =>
            {
                var page = new SceneObject(name);
                page.Add(Art.Place("restaurant"));
                page.Add(new Opener { Open = open });
                return page;
            }
        );

    private sealed class Opener : Component
    {
        public required Action Open { get; init; }

        protected override void FirstFrame() => Open();
    }
}
