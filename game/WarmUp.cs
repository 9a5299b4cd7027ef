namespace Kitchen;

/// <summary>
/// While the child is still in the harbour: falling and cutting happen once unseen, since .NET compiles them only then, and
/// all models are read. So nothing in the kitchen stutters when it first happens.
/// </summary>
public static class WarmUp
{
    private const int Frames = 60;
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2); // the window and its first scene come first

    public static void Begin() =>
        new Thread(Run)
        {
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
            Name = "warm-up",
        }.Start();

    private static void Run()
    {
        Thread.Sleep(Pause);
        try
        {
            using (var game = new Game(new() { IsVirtual = true }))
                CutAndDrop(game);
            Art.ReadAll();
        }
        catch (Exception error)
        {
            Log.Warning($"The warm-up broke off: {error.Message}"); // the kitchen works all the same
        }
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
