using Kitchen.Blocks.Transition;
using Kitchen.Foundation;

namespace Kelvo.Product;

/// <summary>
/// A card over everything. The game stands still behind it, and no finger meets anything else. Escape and a change of scene
/// close it, too.
/// </summary>
public sealed class Dialog : Component
{
    private const int Order = Iris.Order + 50;
    private const float Dim = 0.55f;
    private const float ComeTime = 0.25f; // seconds
    private const float GoTime = 0.12f;
    private const float Radius = 56;
    private const float Edge = 40; // free beside the card

    private Group group = null!;
    private bool isClosing;

    public SceneObject Card { get; private set; } = null!;
    public required Vector2 Size { get; init; }

    /// <summary>However it ended, once.</summary>
    public Action? Closed { get; init; }

    public static Dialog Show(string name, Vector2 size, Action? closed = null)
    {
        var thing = SceneObject.Create(name);
        thing.Add(new Canvas { Order = Order });
        return thing.Add(new Dialog { Size = size, Closed = closed });
    }

    public void Close()
    {
        if (isClosing)
            return;
        isClosing = true;
        group.TakesFingers = false;
        group.FadeTo(0, GoTime).With(unscaled: true, ended: () => Object.Destroy());
    }

    protected override void Created()
    {
        group = Object.Add(new Group { Alpha = 0 });
        group.FadeTo(1, ComeTime).With(unscaled: true);
        var ground = Object.Add("ground");
        ground.Add(new Picture { Colour = Palette.Dusk.WithAlpha(Dim) }).Cover();
        ground.Add(new Button { Dips = false }); // the game behind sees no press, either
        Card = Object.Add("card");
        Card.Add(new Panel { Size = Size, Radius = Radius });
        Card.Add(new Button { Dips = false });
        float fitting = Math.Min(1, Object.Get<Canvas>()!.Size.X / (Size.X + 2 * Edge)); // in an upright window
        Card.Scale = new(0.8f * fitting);
        Card.ScaleTo(fitting, ComeTime, Ease.OutBack).With(unscaled: true);
        TikoAndroidEscapeController.CurrentInstance?.AddExtraEscapeWithInterupt(
            this,
            () =>
            {
                Close();
                return true;
            }
        );
    }

    protected override void Update()
    {
        Time.Scale = 0; // also after the window was away
        if (TikoAndroidEscapeController.CurrentInstance == null && Keys.WentDown(Key.Escape))
            Close();
    }

    protected override void Destroyed()
    {
        Time.Scale = 1;
        Closed?.Invoke();
    }
}
