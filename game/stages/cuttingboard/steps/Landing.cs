using System.Xml.Linq;
using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Food comes hopping onto the board. It sets out while the bowl with the last one still leaves: the board is never empty.</summary>
public sealed class Landing : Craft
{
    // the way to the board: hops to the right
    private const float HopTime = 0.4f;
    private const float HopLength = 0.18f;
    private const float Lean = 7; // degrees to either side

    // parts of the fall's time, one after the other
    private const float Lands = 0.2f;
    private const float Rests = 0.9f;

    // it touches the board when the thud is heard
    private static readonly Curve falls = new(
        new(0, 0),
        new(Lands, 1, 10, -6),
        new(0.37f, 0.6f),
        new(0.54f, 1, 5, -2.4f),
        new(0.64f, 0.88f),
        new(0.74f, 1, 2.4f, 0),
        new(1, 1)
    );
    private static readonly Curve comes = new(new(0, 0, 0, 1 / Lands), new(Lands, 1, 1 / Lands, 0), new(1, 1));

    private SceneObject? coming;
    private readonly List<IndicationUISetController> itsHints = []; // rest until it has landed

    /// <summary>The next food sets out, if there is one. After so many seconds its last hop is at the top, and it may land.</summary>
    public void CallNext(float seconds)
    {
        if (Board.NextLoading is not { } step || step.Element("QPVMTweenPosition") is not { } way)
            return;
        coming = Make(step);
        if (coming == null)
            return;
        coming.AllBelow(itsHints);
        ShowHints(false);
        Run(HopNearer(coming, way.Vector("from"), seconds));
    }

    private Routine HopNearer(SceneObject food, Vector3 to, float seconds)
    {
        food.At = to;
        var (upright, height) = (food.Turn, (food.Around?.Low.Y ?? 0) - Board.cutboardCollider.Bounds.High.Y);
        float top = MathF.Round(seconds / HopTime); // the nearest one, counted from the last
        for (float left = seconds; food == coming; left = Math.Max(left - Time.Delta, 0))
        {
            float hops = left / HopTime;
            if (top != MathF.Round(hops))
                Board.PlaySound(Sfx.FoodHops);
            top = MathF.Round(hops);
            float aside = 2 * (hops - top); // from there: -1 and 1 on the board
            food.At = to - new Vector3(hops * HopLength, aside * aside * height, 0);
            food.Turn = Engine.World.Turn(new(0, 0, Lean * MathF.Sin(hops * MathF.PI))) * upright;
            float sunk = Board.cutboardCollider.Bounds.High.Y - (food.Around?.Low.Y ?? float.PositiveInfinity);
            food.WorldAt += Math.Max(sunk, 0) * Vector3.UnitY; // long food comes down on one end
            yield return null;
        }
    }

    private void ShowHints(bool state)
    {
        foreach (var hint in itsHints)
            hint.Object.IsOn = state;
    }

    private SceneObject? Make(XElement step)
    {
        var food = CuttingBoardSubController.Load(step.Text("prefab"), Object);
        food?.Scale = step.Vector("localScale");
        food?.Angles = step.Vector("localRotation");
        return food;
    }

    public Routine LetFall()
    {
        Board.currentIngredient.Alive()?.Destroy();
        var step = Step;
        string prefab = step.Text("prefab");
        Log.Fixed($"-----加载原料---{prefab}");
        var food = Board.currentIngredient = coming.Alive() ?? Make(step);
        coming = null;
        if (food == null)
        {
            Log.Error("Target ingredient cannot be loaded");
            Board.PassBy();
            yield break;
        }
        food.Name = "CurrentIngredient";
        food.Angles = step.Vector("localRotation");

        if (step.Element("QPVMTweenPosition") is { } way)
        {
            var (from, time) = (way.Vector("from"), way.Number("time"));
            food.At = from;
            food.Add(Fall())
                .InitAutoDestroyComponent(from, way.Vector("to"), time, way.Number("delay"), autoPlay: true);
            yield return Wait.Seconds(Lands * time);
            ShakeTheTable();
            ShowHints(true);
            itsHints.Clear();
            yield return Wait.Seconds(Rests * time);
        }
        if (Board.currentDishName == CuttingBoardSubController.RoastDuck)
        {
            Board.kaoYaPlate = food["panzi01"];
            food = Board.currentIngredient = food["kaoya"];
        }
        if (step.Element("Components") is { } parts)
            MakeCuttable(food, parts, prefab);
        food.MoveUnder(Pieces);
        Board.SayIngredient();
        BannerComponent.AddBannerComponent(step, Pieces);
    }

    /// <summary>What comes so touches the board when its thud is heard, and bounces twice.</summary>
    internal static QPVMTweenPosition Fall() => new() { animationXCurve = comes, animationYCurve = falls };

    private void ShakeTheTable()
    {
        Board.PlaySound(Sfx.Thud);
        The<Swiping>().Wobble();
        foreach (var thing in Scene.All<Wobble>())
            thing.Shake();
    }

    private static void MakeCuttable(SceneObject food, XElement parts, string prefab)
    {
        if (parts.Element("CapRegion") is { } region)
            food.Add(new CapRegion { Start = region.Pair("start"), Size = region.Pair("size") });
        if (parts.Element("MeshCutter") == null)
            return;
        food.Add(new MeshCutter());
        if (food.Get<Renderer>()?.Mesh.IsClosed == false)
            Log.Error($"{prefab} has a hole: its slices will have one, too. Close the model.");
    }
}
