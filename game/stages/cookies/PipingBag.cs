using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Cookies;

/// <summary>It stands open while it is filled. Then it is tied, and a finger squeezes the dough out.</summary>
internal static class PipingBag
{
    // what it does
    public const string TiedUp = "扎紧";
    public const string Squeezed = "挤奶油";
    public const string LetGo = "挤出";

    // the dough in it: its height, and its size in the open mouth
    public const string Dough = "dough";
    public const float DoughHeight = 0.312f;
    public const float WideMouth = 0.47f;

    private const float FillingSize = 0.74f;
    private const float AllSqueezed = 0.16f; // a pull that is long enough goes hardly farther

    // seconds
    private const float TieTime = 0.5f;
    private const float SqueezeTime = 1;

    private static readonly Pose filling = new(new(-0.22f, 0.045f, 0.16f), World.Turn(new(6, 0, 0)), new(FillingSize));

    public static SceneObject Create(SceneObject stage)
    {
        var bag = stage.Add(new SceneObject("bag") { Pose = filling });
        var model = bag.Add(Art.Model("stations/cookies/cookies_bag"));
        var skin = model.Get<Renderer>()!;
        skin.SetShape("open", 100);
        bag.Add(new BoxCollider { Size = new(0.2f, 0.36f, 0.2f), Middle = new(0, 0.17f, 0) });
        var dough = bag.Add(Art.Place("cocoa_bowl/cocoa_bowl_dough"));
        (dough.Name, dough.At, dough.Scale) = (Dough, new(0, DoughHeight, 0), default);
        bag.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("waits")
                    .Add(
                        TiedUp,
                        TieTime,
                        part => Show(open: 100 * (1 - part), squeezed: 30 * MathF.Sin(part * MathF.PI))
                    )
                    .Add(Squeezed, SqueezeTime, part => Show(open: 0, squeezed: 100 * Math.Min(part / AllSqueezed, 1)))
                    .Add(LetGo, TieTime, part => Show(open: 0, squeezed: 50 * (1 - part) * (1 - part))),
            }
        );
        bag.Add<CManager>();
        bag.Add(new Wobble { Answer = Sounds.Take, Look = model });
        return bag;

        void Show(float open, float squeezed) // in percent
        {
            skin.SetShape("open", open);
            dough.Scale = new(WideMouth * open / 100);
            skin.SetShape("squeeze", squeezed);
        }
    }
}
