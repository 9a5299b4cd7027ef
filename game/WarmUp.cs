using Kitchen.Foundation;
using Kitchen.Restaurant.Guests;

namespace Kitchen;

/// <summary>
/// While the child is still in the harbour: falling and cutting happen once unseen, since .NET compiles them only then, and
/// the restaurant's models are read. The kitchen's are read as soon as the restaurant is open. So nothing stutters when it
/// first happens, and no model lies in memory before its scene is near.
/// </summary>
public static class WarmUp
{
    private const int Frames = 60;
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2); // a window and its first scene come first

    /// <summary>In the game that begins.</summary>
    public static void Begin()
    {
        Aside(Harbour);
        Scenes.Changed += BeginWithTheKitchen;

        static void BeginWithTheKitchen(Scene from, Scene to)
        {
            if (to.Name != nameof(SceneType.餐厅))
                return;
            Scenes.Changed -= BeginWithTheKitchen;
            Aside(Art.ReadAll);
        }
    }

    /// <summary>All at once, for whoever measures single scenes.</summary>
    public static void Everything() =>
        Aside(() =>
        {
            Harbour();
            Art.ReadAll();
        });

    private static void Aside(Action work) =>
        new Thread(() => Run(work))
        {
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
            Name = "warm-up",
        }.Start();

    private static void Run(Action work)
    {
        Thread.Sleep(Pause);
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Warning($"The warm-up broke off: {error.Message}"); // the next scene works all the same
        }
    }

    private static void Harbour()
    {
        using (var game = new Game(new() { IsVirtual = true }))
            CutAndDrop(game);
        Art.Prepare(["restaurant", "recipe_book", .. Enum.GetNames<AnimalsType>()]);
    }

    private static void CutAndDrop(Game game)
    {
        SceneObject.Create("board").Add(new BoxCollider { Size = new(2, 0.1f, 2), Middle = new(0, -0.05f, 0) });
        var tomato = Scenes.Active.Add(Art.Place("tomato/tomato"));
        if (Cutting.Cut(tomato, new(Vector3.UnitX, 0.001f)) is not var (left, right))
            return;
        foreach (var half in new[] { left, right })
        {
            half.At += new Vector3(0, 0.1f, 0);
            half.Add(new Body());
        }
        for (int i = 0; i < Frames; i++)
            game.Frame(GameTime.FixedStep);
    }
}
