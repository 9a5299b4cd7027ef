using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Stage;

namespace Kelvo.Product;

/// <summary>Between two places: a dish that hops, on the colour in which the round window has closed.</summary>
public static class LoadingScreen
{
    private const float DishSize = 430;
    private const float FadeTime = 0.2f;

    // where it lands; how high in its picture the plate begins
    private const float Ground = -150;
    private const float Rim = 0.2f;

    private static readonly Colour shade = Colour.Hex(0x127A76).WithAlpha(0.7f); // of the dish, on the ground

    public static void Build(Scene scene)
    {
        var canvas = scene.Add("loading");
        canvas.Add(new Canvas { Order = Iris.Order });
        var ground = canvas.Add("ground").Add(new Picture { Colour = Palette.Teal });
        ground.Cover();

        canvas.Add(Sunburst.Create(FadeTime, comes: true)).Get<Element>()!.PutAt(Align.Middle);
        var shadow = canvas
            .Add("shadow")
            .Add(
                new Picture
                {
                    Image = Assets.Image("icons/fx/glow"),
                    Colour = shade,
                    Size = new(480, 130),
                }
            );
        shadow.PutAt(Align.Middle, new(0, Ground));
        var place = canvas.Add("place").Add(new Element());
        place.PutAt(Align.Middle, new(0, Ground));
        var dish = place.Object.Add("dish").Add(new Picture { Size = new(DishSize), Pivot = new(0.5f, Rim) });

        canvas.Add<LoadingManager>();
        var show = canvas.Add(
            new LoadingScene
            {
                vegitable = dish,
                shadow = shadow,
                vegSprites =
                [
                    .. Enum.GetValues<DishesType>()
                        .Where(dish => dish != DishesType.none)
                        .Select(dish => Assets.Image($"icons/loading/{dish}")),
                ],
                flyCurve = new(new(0, 0, 0, 4), new(0.5f, 1), new(1, 0, -4, 0)),
            }
        );
        ground.Object.Add(new TouchArea { Pressed = _ => show.Next() });
    }
}
