using Kitchen.DishRun.Card;
using Kitchen.Foundation;
using Kitchen.Foundation.Screen;
using Kitchen.Restaurant.Money;

namespace Kitchen.Restaurant.Book;

/// <summary>
/// What a recipe costs: its lock springs open with the tap, and coin after coin flies out of the purse into its card, until
/// that lights up. The sound of the unlocking rings in the same beat.
/// </summary>
public sealed class Payment : Component
{
    // seconds
    private const float Beat = 0.06f;
    private const float FlightTime = 0.48f;
    private const float PaidAfter = 0.96f;
    private const float FadeTime = 0.35f;
    private const float GlowTime = 0.7f;
    private const float Gone = 2;

    private const float Flash = 0.4f; // of the whole light, with each coin

    // units
    private const int Coins = 8;
    private const float CoinSize = 92;
    private const float Sag = 110; // of their way, which begins at the window's edge
    private static readonly Vector2 locked = new(66, 88); // from a card's middle

    public required RecipeBook Book { get; init; }
    public required RecipeItem Recipe { get; init; }
    public required SceneObject Lock { get; init; }
    public required Picture Glow { get; init; }
    public required Action Opened { get; init; }

    public static void Create(SceneObject canvas, RecipeBook book, RecipeItem recipe, Camera view, Action opened)
    {
        var whole = canvas.Add("payment");
        whole.Add(new Element());
        whole.WorldAt = view.ToScreen(book.GetGuildPos(recipe.DishName)) with { Z = 0 };
        whole.Scale = new(1 / RestaurantScreenAdapt.Growth);
        var glow = whole.Add(Pieces.Icon("icons/fx/glow", new Vector2(460))).Get<Picture>()!;
        glow.Colour = Palette.Cream.WithAlpha(0);
        var padlock = whole.Add(Pieces.Icon("lock", 74));
        padlock.At = new(locked, 0);
        whole.Add(
            new Payment
            {
                Book = book,
                Recipe = recipe,
                Lock = padlock,
                Glow = glow,
                Opened = opened,
            }
        );
    }

    protected override void FirstFrame()
    {
        for (int i = 0; i < Coins; i++)
            Throw(Object.Add(Pieces.Icon("coin", CoinSize)), i);
        SpringOpen();
        Tweens.Call(PaidAfter, LightUp, this);
        Object.Destroy(after: Gone);
    }

    /// <summary>The card is gone as soon as somebody turns the leaf, closes the book or begins to cook.</summary>
    protected override void Update()
    {
        if (!Book.IsReady || !Book.Shows(Recipe.DishName))
            Object.Destroy();
    }

    private void Throw(SceneObject coin, int number)
    {
        var purse = Object.ToLocal(new(CoinsManager.Instance.aimPos.ToScreen(default), 0));
        coin.Scale = Vector3.Zero;
        Tweens
            .Value(0, 1, FlightTime, Fly, Ease.InOutSine, owner: coin)
            .With(delay: Beat * number, ended: () => Land(coin));

        void Fly(float part)
        {
            coin.At =
                Vector3.Lerp(purse, default, part)
                + new Vector3(0, -(Sag + 9 * number) * MathF.Sin(part * MathF.PI), 0);
            coin.Scale = new(Math.Min(1, part * 6) * (1 - 0.35f * part));
        }
    }

    private void Land(SceneObject coin)
    {
        coin.IsOn = false;
        Glow.Colour = Palette.Cream.WithAlpha(Flash);
        Glow.FadeTo(0, 2 * Beat);
    }

    private void SpringOpen()
    {
        Templates.Create(IconAttribute.Sparkle, Lock);
        Lock.ScaleTo(1.9f, FadeTime, Ease.OutQuad);
        Lock.Get<Picture>()!.FadeTo(0, FadeTime);
    }

    private void LightUp()
    {
        Tweens.Stop(Glow);
        Glow.Colour = Palette.Cream;
        Glow.FadeTo(0, GlowTime);
        Glow.Object.ScaleTo(1.3f, GlowTime, Ease.OutQuad);
        Recipe.Rejoice();
        Opened();
    }
}
