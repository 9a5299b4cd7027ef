using System.Xml.Linq;
using Kitchen.Testing;

namespace Tests.Cutting;

/// <summary>Plays at the cutting board: draws along each line, taps the knife, carries what is cut into the bowl.</summary>
internal sealed class Child : IDisposable
{
    private const float Roundness = 0.016f; // slices lie on their few corners, their round skin reaches a little into the board

    public readonly Playthrough Play = new();
    public readonly List<string> Complaints = []; // errors in the game's log

    /// <summary>`procedures` may be changed before it begins; `earlierVisits`: so often the dish was on the board already.</summary>
    public Child(DishesType dish, Action<XElement>? procedures = null, int earlierVisits = 0)
    {
        Play.Game.Enter();
        for (int visit = 0; visit < earlierVisits; visit++)
            CuttingBoardSubController.dish.Add(CommonFunctions.DishTypeToString(dish) + (visit > 0 ? $"{visit}" : ""));
        Log.Written += entry =>
        {
            if (entry.Kind == LogKind.Error && DishTrial.IsFault(entry))
                Complaints.Add(entry.Text);
        };
        procedures?.Invoke(Assets.Data<XElement>(CuttingBoardSubController.ProcedureFile)!);
        Scenes.Active.Add(ProvingBoard.Create(dish));
    }

    /// <summary>Only this food is on the board.</summary>
    public static Child With(string food, DishesType dish, int earlierVisits = 0)
    {
        string procedure = CommonFunctions.DishTypeToString(dish) + (earlierVisits > 0 ? $"{earlierVisits}" : "");
        return new(
            dish,
            procedures =>
                procedures
                    .Element("DishProcedure")!
                    .Element(procedure)!
                    .ReplaceAll(new XElement("Ingredient0", new XAttribute("name", food))),
            earlierVisits
        );
    }

    /// <summary>To the end, and does nothing else.</summary>
    public void FollowTheHand()
    {
        Scenes.Active.Add(new SceneObject("copycat")).Add(new Copycat { IsQuick = true });
        Play.Until(() => Completed == 1, atMost: 120);
    }

    public int Completed => Play.Find<ProvingBoard.Visit>().Completed;
    public IReadOnlyList<SceneObject> Pieces => Play.Named("IngredientComponentsParent").Children;
    public SceneObject Bowl => Play.Named("IngredientContainer")["IngredientParent"];
    public IReadOnlyList<SceneObject> FullBowls => Play.Named("IngredientResultCacheParent").Children;

    private static Element? Line => Scenes.Active.First<CutStrip>()?.Object.Get<Element>();
    public bool HasKnifeToTap => Scenes.Active.First<CuttingBoardKnifeModelController>() != null;
    public bool HasToCarry => Scenes.Active.Named("DragUI") != null;

    public void WaitForLine() => Play.Until(() => Line != null, 5);

    /// <summary>On the screen: from the line's middle to its right, and along it from 0 at its beginning to 1.</summary>
    public Vector2 At(float aside, float along)
    {
        var size = Line!.Area.Size;
        return Line.ToScreen(new(aside * size.Y, (0.5f - along) * size.Y));
    }

    public void Cut(float seconds = 0.12f) => Play.Swipe(At(0, 0.02f), At(0, 0.98f), seconds);

    public void CarryToTheBowl()
    {
        Play.Until(() => HasToCarry, 5);
        Play.Wait(0.6f);
        Assert.All(Pieces, piece => Assert.InRange(Lowest(piece), -Roundness, 1));
        Play.Swipe(Window.Size / 2, "IngredientContainer", 0.4f);
    }

    /// <summary>Its lowest point, above the board.</summary>
    private float Lowest(SceneObject piece) =>
        piece.Get<Renderer>()!.Mesh.Vertices.Min(vertex => piece.ToWorld(vertex.At).Y)
        - Play.Named("Board").Get<BoxCollider>()!.Bounds.High.Y;

    /// <summary>Whatever comes next.</summary>
    public bool DoNext()
    {
        if (Line != null)
            Cut();
        else if (HasKnifeToTap)
            Play.Swipe(Window.Size / 2, Window.Size / 2, 0);
        else if (HasToCarry)
            CarryToTheBowl();
        Play.Wait(0.25f);
        return Completed == 0;
    }

    public void Dispose() => Play.Dispose();
}
