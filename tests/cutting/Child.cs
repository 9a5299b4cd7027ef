using Kitchen;

namespace Tests.Cutting;

/// <summary>Plays at the cutting board as a child does: waits for a line, draws along it, carries what is cut into the bowl.</summary>
internal sealed class Child : IDisposable
{
    public readonly Playthrough Play;
    public readonly List<string> Complaints = []; // of the game, in its log

    public Child(DishesType dish)
    {
        Play = new(ProvingBoard.Create(dish));
        Play.Game.Enter();
        Log.Written += entry => { if (entry.Kind == LogKind.Error) Complaints.Add(entry.Text); };
    }

    public int Completed => Play.Find<ProvingBoard.Visit>().Completed;
    public SceneObject Pieces => Play.Named("IngredientComponentsParent");
    public SceneObject Bowl => Play.Named("IngredientContainer")["IngredientParent"];

    /// <summary>The ends of the line that is shown, in pixels.</summary>
    public (Vector2 Tip, Vector2 End) Line
    {
        get
        {
            var strip = Strip!;
            var half = new Vector2(0, strip.Area.Size.Y / 2);
            return (strip.ToScreen(half), strip.ToScreen(-half));
        }
    }

    private static Element? Strip => Scenes.Active.First<CutStrip>()?.Object.Get<Element>();

    public void WaitForLine(float atMost = 5) => Play.Until(() => Strip != null, atMost);

    public void Cut(float seconds = 0.15f)
    {
        WaitForLine();
        var (tip, end) = Line;
        Play.Swipe(tip, end, seconds);
    }

    public void CutAll()
    {
        for (WaitForLine(); Strip != null; Play.Wait(0.1f)) Cut();
    }

    /// <summary>From wherever the food lies to the bowl.</summary>
    public void CarryToTheBowl()
    {
        Play.Until(() => Scenes.Active.Named("DragUI") != null, 5);
        Play.Wait(0.6f);
        Play.Swipe(Window.Size / 2, "IngredientContainer", 0.5f);
    }

    public void Dispose() => Play.Dispose();
}
