using System.Xml.Linq;
using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Food drops onto the board from above, and hops twice.</summary>
public sealed class Landing : Craft
{
    private const string Thud = "CJ03_01";

    // parts of the fall's time, one after the other
    private const float Lands = 0.2f;
    private const float Rests = 0.9f;

    // it touches the board when the thud is heard
    private static readonly Curve falls = new(
        new(0, 0, 0, 4),
        new(Lands, 1, 8, -1.6f),
        new(0.37f, 0.87f),
        new(0.54f, 1, 1.6f, -0.8f),
        new(0.64f, 0.96f),
        new(0.74f, 1, 1)
    );

    public Routine LetFall()
    {
        Board.currentIngredient.Alive()?.Destroy();
        var step = Step;
        string prefab = step.Text("prefab");
        Log.Error($"-----加载原料---{prefab}");
        var food = Board.currentIngredient = CuttingBoardSubController.Load(prefab, Object);
        if (food == null)
        {
            Log.Error("Target ingredient cannot be loaded");
            Board.PassBy();
            yield break;
        }
        food.Name = "CurrentIngredient";
        food.Scale = step.Vector("localScale");
        food.Angles = step.Vector("localRotation");

        if (step.Element("QPVMTweenPosition") is { } way)
        {
            var (from, time) = (way.Vector("from"), way.Number("time"));
            food.At = from;
            food.Add(new QPVMTweenPosition { animationYCurve = falls })
                .InitAutoDestroyComponent(from, way.Vector("to"), time, way.Number("delay"), autoPlay: true);
            yield return Wait.Seconds(Lands * time);
            Board.PlaySound(Thud);
            The<Swiping>().Wobble();
            foreach (var thing in Scene.All<Wobble>())
                thing.Shake(); // all that stands on the same table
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
