/*
 * Builds a scene of the cutting station, a light and a camera, and starts the stage in it, for
 * tests as well as from the command line. Create puts a Visit on the stage, whose first frame
 * prepares the dish and the food and then calls StartStage. The callback given there raises
 * Completed, which tests wait for, while Update keeps two markers at the ends of the shown line.
 */
using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Tests.Cutting;

/// <summary>
/// The cutting board without the rest of the kitchen: ./shot tests/board --dish chaodan --do "wait 3; swipe tip end 0.1".
/// "tip" and "end" are the ends of the line that is shown. --food WuHuaRou brings only that, --play 1 a child that follows the hand.
/// </summary>
public static class ProvingBoard
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() => Templates.Add("tests/board", () => Create());

    public static SceneObject Create(DishesType? dish = null)
    {
        var station = Art.Place("stations/cut");
        station.Add(new Daylight());
        station.Add(new SceneObject("eye")).Add(new Camera { IsMain = true });
        CuttingBoardMainController
            .Stage.Place(station)
            .Add(
                new Visit
                {
                    Dish = dish,
                    Tip = station.Add(new SceneObject("tip")),
                    End = station.Add(new SceneObject("end")),
                }
            );
        return station;
    }

    public sealed class Visit : Component
    {
        public DishesType? Dish { get; set; }
        public required SceneObject Tip { get; init; }
        public required SceneObject End { get; init; }
        public int Completed { get; private set; }

        protected override void FirstFrame()
        {
            // A dish given to Create goes before the setting. Enum.Parse heeds upper and lower
            // case and throws on a name it doesn't know.
            var dish = Dish ?? Enum.Parse<DishesType>(Game.Setting("dish") ?? "chaodan");
            // Notes the dish as already visited, before the stage starts: `pass` 2 adds its name
            // twice, 0 adds nothing.
            for (int pass = int.Parse(Game.Setting("pass") ?? "0"); pass > 0; pass--)
                CuttingBoardSubController.dish.Add(CommonFunctions.DishTypeToString(dish));
            if (Game.Setting("food") is { } food)
                ServeOnly(food, dish);
            if (Game.Setting("play") != null)
                Scene
                    .Add(new SceneObject("child"))
                    .Add(new Kitchen.Testing.Copycat { IsQuick = Game.Setting("play") == "quick" });
            Object.Get<CookingStageInterface>()!.StartStage(dish, 0, () => Completed++);
        }

        /// <summary>
        /// Nothing is returned: the change is made in the tree that Assets.Data hands out, so it
        /// has to come before StartStage. ReplaceAll drops the attributes along with the children,
        /// and a dish without an entry ends in an exception.
        /// </summary>
        private static void ServeOnly(string food, DishesType dish) =>
            Assets
                .Data<XElement>(CuttingBoardSubController.ProcedureFile)!
                .Element("DishProcedure")!
                .Element(CommonFunctions.DishTypeToString(dish))!
                .ReplaceAll(new XElement("Ingredient0", new XAttribute("name", food)));

        protected override void Update()
        {
            // While no line is shown, the markers stay where the last one left them.
            if (Scene.First<CutStrip>()?.Object.Get<Element>() is not { } strip)
                return;
            var half = new Vector2(0, strip.Area.Size.Y / 2);
            Tip.WorldAt = Camera.FromScreen(new(strip.ToScreen(half), 1));
            End.WorldAt = Camera.FromScreen(new(strip.ToScreen(-half), 1));
        }
    }
}
