using System.Xml;
using System.Xml.Linq;

namespace Kitchen.Foundation.Stage;

/// <summary>
/// A procedure file: what a kind of stage does, dish by dish. Below its root and "DishProcedure" each dish has an element
/// with its steps "Step0", "Step1" and so on.
/// </summary>
public static class StageProcedure
{
    /// <summary>Makes it known; it is read when somebody asks for it.</summary>
    public static void Register(string path) => Assets.Add(path, () => Read(path)!);

    /// <summary>What a dish does there. Null if the file doesn't know it, or can't be read.</summary>
    public static XElement? Of(string path, string dish) =>
        dish == "" ? null : Assets.Data<XElement>(path)?.Element("DishProcedure")?.Element(dish);

    public static bool Knows(string path, DishesType dish) => Of(path, CommonFunctions.DishTypeToString(dish)) != null;

    private static XElement? Read(string path)
    {
        try
        {
            return XDocument.Parse(Assets.Text(path) ?? "").Root;
        }
        catch (XmlException error)
        {
            Log.Error($"{path}: {error.Message}");
            return null;
        }
    }
}
