/*
 * Spoils the procedures of one dish in a different way for each case, then plays it to its end.
 * The constructor of Child hands over the XML before play begins, the expected complaint decides
 * which element is damaged, and afterwards the log and the number of full bowls are compared.
 * Three bowls mean that nothing was lost, two that the spoilt ingredient was left out, and none
 * that the dish had no procedure.
 */
using System.Xml.Linq;

namespace Tests.Cutting;

/// <summary>A mistake in a procedure or a model stands in the log by name, and the child plays on.</summary>
public class BadDataTests
{
    private const string Folder = CuttingBoardSubController.resourcesParentDirPath;

    /// <summary>
    /// Runs once before the first test, since a procedure can name the model only after it is
    /// registered.
    /// </summary>
    static BadDataTests() =>
        Templates.Add(
            $"{Folder}/TestHole",
            () =>
            {
                var food = Templates.Create($"{Folder}/XiangChang")!;
                food.MoveUnder(null);
                var mesh = food.Get<Renderer>()!.OwnMesh;
                // Three corners make a triangle, so leaving out the first three opens the hole the
                // complaint speaks of.
                mesh.Corners = [mesh.Corners[0][3..]];
                return food;
            }
        );

    [Theory]
    [InlineData("Type is not supported: Juggle", 3)]
    [InlineData("Target ingredient cannot be loaded", 2)]
    [InlineData("Could not load ingredient data: DaXiang", 2)]
    [InlineData("TestHole has a hole: its slices will have one, too. Close the model.", 3)]
    [InlineData("DishProcedureData cannot be null", 0)]
    public void TheChildPlaysOn(string complaint, int bowls)
    {
        using var child = new Child(
            DishesType.ChaoFan,
            procedures =>
            {
                var sausage = procedures.Element("Ingredients")!.Element("XiangChang")!;
                if (complaint.EndsWith("Juggle"))
                    Insert(sausage, "Juggle");
                else if (complaint.StartsWith("Target"))
                    sausage.Element("Step0")!.SetAttributeValue("prefab", "DaXiang");
                else if (complaint.StartsWith("Could"))
                    sausage.Name = "XiangChangs";
                else if (complaint.StartsWith("TestHole"))
                    sausage.Element("Step0")!.SetAttributeValue("prefab", "TestHole");
                else
                    procedures.Element("DishProcedure")!.Element("ChaoFan")!.Remove();
                // The dish must ask for the unknown name itself, or the complaint would name
                // another ingredient.
                if (complaint.StartsWith("Could"))
                    procedures
                        .Element("DishProcedure")!
                        .Element("ChaoFan")!
                        .Element("Ingredient1")!
                        .SetAttributeValue("name", "DaXiang");
            }
        );
        // DoNext returns false when nothing is left to do. The limit turns an endless procedure
        // into a failure.
        for (int i = 0; child.DoNext(); i++)
            Assert.True(i < 200, "It never ends.");
        Assert.Contains(complaint, child.Complaints);
        Assert.Equal(bowls, child.FullBowls.Count);
    }

    /// <summary>As the step after the first one.</summary>
    private static void Insert(XElement ingredient, string type)
    {
        // From the back, so that no two steps share a name. Going forward, Step1 would become
        // Step2, be found again as Step2, and end as Step4.
        for (int i = 3; i >= 1; i--)
            ingredient.Element($"Step{i}")!.Name = $"Step{i + 1}";
        ingredient.Add(new XElement("Step1", new XAttribute("type", type)));
    }
}
