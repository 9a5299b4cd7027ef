using System.Globalization;
using System.Xml.Linq;

namespace Kitchen.Foundation.Stage;

/// <summary>What a step's element in the procedure file says. Whatever a step can't do without is asked for plainly.</summary>
public static class StepElement
{
    extension(XElement step)
    {
        public bool Has(string name) => step.Attribute(name) != null;

        public string Text(string name) =>
            step.Attribute(name)?.Value ?? throw new FormatException($"A step needs \"{name}\": {step}");

        public float Number(string name) => float.Parse(step.Text(name), CultureInfo.InvariantCulture);

        public int Whole(string name) => int.Parse(step.Text(name), CultureInfo.InvariantCulture);

        public bool Flag(string name) => bool.Parse(step.Text(name));

        public Vector2 Pair(string name) => CommonFunctions.ParseToVector2(step.Text(name));

        public Vector3 Vector(string name) => CommonFunctions.ParseToVector3(step.Text(name));

        /// <summary>Its elements "Part0", "Part1" and so on.</summary>
        public IEnumerable<XElement> Numbered(string name)
        {
            for (int i = 0; step.Element(name + i) is { } part; i++)
                yield return part;
        }

        public Vector3 Vector(string name, Vector3 otherwise) => step.Has(name) ? step.Vector(name) : otherwise;
    }
}
